import { useMe, useToday } from "@/shell/me";

/** The year that the books are in, and whether it is still to be charged: the residence has not started then. */
export function useBooks() {
  const { data: me } = useMe();
  const year = useToday().slice(0, 4);
  const waits = me?.syndic?.residence_started === false;
  return { year, waits, latestYear: Number(year) - (waits ? 1 : 0) };
}
