import { type QueryKey, useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { isGone } from "@/core/api";
import type { Refresh } from "../refresh";
import { POLL_MS, poll } from "./poll";
import type { Read } from "./read";

type Listed<Row> = { state: { data?: { results: readonly Row[] }; error: unknown } };

/**
 * The `refetchInterval` of a short list: it is read again while the server works on one of its rows. Without it a row
 * would say so long after the work has ended.
 */
export const whileWorking =
  <Row,>(isWorking: (row: Row) => boolean, every = POLL_MS) =>
  ({ state: { data, error } }: Listed<Row>): number | false =>
    !isGone(error) && !!data?.results.some(isWorking) && every;

type Options<T> = {
  /** Whether the server is still at it; asked before the first answer too. */
  isWorking: (answer: T | undefined) => boolean;
  enabled?: boolean;
};

export type Followed<T> = Read<T> & { working: boolean };

/** A record that is read on while the server works on it, as long as its screen is open. */
export function useFollowed<T>(
  queryKey: QueryKey,
  queryFn: () => Promise<T>,
  { isWorking, enabled = true }: Options<T>,
): Followed<T> {
  const { data, error, refetch } = useQuery({
    queryKey,
    queryFn,
    enabled,
    refetchInterval: ({ state }) => !isGone(state.error) && isWorking(state.data) && POLL_MS,
  });
  return { data, error, refetch, working: enabled && !isGone(error) && isWorking(data) };
}

/**
 * Reads again what the server's work changes as soon as that has ended, also for whoever left its screen before. There is
 * none as long as `work` names none; `goesOn` asks after it.
 */
export function useOnceDone(
  work: string | false | undefined,
  goesOn: (work: string) => Promise<boolean>,
  refresh: Refresh,
): void {
  const client = useQueryClient();
  useEffect(() => {
    if (!work) return;
    return () =>
      void poll(
        () => goesOn(work),
        (isGoingOn) => !isGoingOn,
        { first: 0 },
      )
        .then(() => refresh(client))
        .catch(() => undefined);
  }, [work, goesOn, refresh, client]);
}

/**
 * The same for work that a list in sight is seen to end. Whoever left its own screen before that was read has nobody else
 * to follow it.
 */
export function useEndInSight(isWorking: boolean | undefined, isShown: boolean, refresh: Refresh): void {
  const client = useQueryClient();
  const wasWorking = useRef(false);
  useEffect(() => {
    if (isShown && wasWorking.current && !isWorking) void refresh(client);
    wasWorking.current = isShown && !!isWorking;
  }, [isWorking, isShown, refresh, client]);
}
