import { hashKey, type QueryKey, useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { isUnanswered, useErrorText } from "@/core/api";
import { useT } from "@/core/messages";
import { Row, toneTint, useTheme } from "@/ui";
import type { Refresh } from "../refresh";
import { POLL_MS, poll, tookTooLong, WAIT_MS } from "./poll";
import { isGone, type Read } from "./read";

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

export type Followed<T> = Read<T> & {
  working: boolean;
  /** The server takes too long: nothing is read any more until the user goes on. */
  late: boolean;
  goOn: () => void;
};

/** A record that is read on while the server works on it. It stops with the screen, and after a while by itself. */
export function useFollowed<T>(
  queryKey: QueryKey,
  queryFn: () => Promise<T>,
  { isWorking, enabled = true }: Options<T>,
): Followed<T> {
  const name = hashKey(queryKey);
  const [lateWith, setLateWith] = useState("");
  const late = lateWith === name;
  const { data, error, refetch } = useQuery({
    queryKey,
    queryFn,
    enabled,
    refetchInterval: ({ state }) => !late && !isGone(state.error) && isWorking(state.data) && POLL_MS,
  });
  const working = enabled && !isGone(error) && isWorking(data);
  useEffect(() => {
    if (!working || late) return;
    const timer = setTimeout(() => setLateWith(name), WAIT_MS);
    return () => clearTimeout(timer);
  }, [working, late, name]);
  return {
    data,
    error,
    refetch,
    working: working && !late,
    late: working && late,
    goOn: () => {
      setLateWith("");
      void refetch();
    },
  };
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
    const end = async () => {
      const ask = () =>
        goesOn(work).catch((error) => {
          // A line that is gone for a moment says nothing of the work.
          if (isUnanswered(error)) return true;
          throw error;
        });
      if (await ask()) await poll(ask, (isGoingOn) => !isGoingOn);
      await refresh(client);
    };
    return () => void end().catch(() => undefined);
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

/** Says that the server takes too long, and offers to wait on. Nothing as long as it doesn't. */
export function LateRow({ work: { late, goOn } }: { work: Pick<Followed<unknown>, "late" | "goOn"> }) {
  const t = useT("mobile.states");
  const errorText = useErrorText();
  const { colors } = useTheme();
  if (!late) return null;
  return (
    <Row
      icon="warning"
      {...toneTint(colors, "warning")}
      title={errorText(tookTooLong())}
      value={t("retry")}
      valueTone="brand"
      ltrValue={false}
      onPress={goOn}
      testID="late"
    />
  );
}
