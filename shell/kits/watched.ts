import { type QueryKey, useQuery } from "@tanstack/react-query";
import { useSession } from "@/core/session";

const NOTIFICATION_POLL_MS = 60_000;

/** What the app keeps an eye on while somebody is signed in: unread counts and the vendor's messages. */
export function useWatched<Answer>(
  queryKey: QueryKey,
  queryFn: () => Promise<Answer>,
  select: (answer: Answer) => Answer,
) {
  const signedIn = useSession((session) => session.status === "signedIn");
  return useQuery({
    queryKey,
    queryFn,
    select,
    enabled: signedIn,
    refetchInterval: NOTIFICATION_POLL_MS,
  });
}
