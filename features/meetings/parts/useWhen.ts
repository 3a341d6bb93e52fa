/*
 * Words for the date of an assembly: one hook says how far off it is or that it was held, the
 * other gives day and hour. Both return a function, so one call of the hook can serve a whole
 * list.
 */
import { daysBetween } from "@/core/format/days";
import { useDate, useT, ZONE } from "@/core/messages";
import { useDayIn } from "@/shell/me";
import { type Assembly, hourOf } from "../data/assemblies";

/** How far away an assembly is, or that it was held. */
export function useWhen() {
  const t = useT("syndics.assemblies.badges");
  const date = useDate();
  const today = useDayIn(ZONE);
  return ({ date: day, is_past }: Assembly): string => {
    const days = daysBetween(today, day);
    // `is_past` is asked before the count, so an assembly already over today reads as held and not
    // as "today". A count of -1 gives the same words even where the flag is still false.
    if (is_past || days < 0) return t("heldOn", { date: date(day) });
    // Zero gets words of its own, and 3 gives "in days" with 3 both as the count and as the number
    // shown.
    return days === 0 ? t("today") : t("inDays", { count: days, n: days });
  };
}

/** Its day and hour. */
export function useDayAndHour() {
  const t = useT("mobile.assemblies");
  const date = useDate();
  return ({ date: day, time }: Assembly, mode: "weekday" | "long"): string =>
    t("when", { date: date(day, mode), time: hourOf(time) });
}
