import { useMe, useToday } from "@/shell/me";
import { waitingOf } from "./start";

/** The year that the books are in, and whether it is still to be charged: the residence has not started then. */
export function useBooks() {
  const { data: me } = useMe();
  const year = useToday().slice(0, 4);
  const waits = waitingOf(me);
  return { year, waits, latestYear: Number(year) - (waits ? 1 : 0) };
}
