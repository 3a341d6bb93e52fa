import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { isGone } from "@/core/api";
import { keys } from "@/core/api/keys";
import {
  type AccountNotice,
  markNoticesRead,
  unreadNotices,
  useAccountNotices,
} from "@/features/vendor/data/notices";
import { useMe } from "@/shell/me";

/**
 * The account notices that were unread when the screen opened: they stay on it, though seeing them marks them read.
 * The vendor's own support sees none, and marks none in the residence's place.
 */
export function useTakenNotices() {
  const cache = useQueryClient();
  const { data: me } = useMe();
  const { data: notices, error, refetch } = useAccountNotices();
  const isTheirs = me?.is_support_session === false;
  const [taken, setTaken] = useState<readonly AccountNotice[]>();
  if (!taken && notices && isTheirs) setTaken(unreadNotices(notices.results));

  useEffect(() => {
    if (taken?.length) void markSeen(cache, taken);
  }, [cache, taken]);
  return {
    notices: taken ?? [],
    /** Why there may be some that nobody sees. */
    error: isTheirs && !notices && !isGone(error) ? error : null,
    refetch,
  };
}

async function markSeen(cache: QueryClient, notices: readonly AccountNotice[]) {
  try {
    const answer = await markNoticesRead(notices.map(({ key }) => key));
    // A read that began before would bring them back as unread.
    await cache.cancelQueries({ queryKey: keys.subscription.notices() });
    cache.setQueryData(keys.subscription.notices(), answer);
  } catch {
    // They stay unread and are marked at the next visit.
  }
}
