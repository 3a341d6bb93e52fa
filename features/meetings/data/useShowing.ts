/*
 * Turns an announcement's state and dates into one translated phrase for its remaining or past
 * showing.
 */
import { daysBetween } from "@/core/format/days";
import { useDate, useMoment, useT, ZONE } from "@/core/messages";
import { useDayIn } from "@/shell/me";
import { type Announcement, stateOf } from "./announcements";

/** Tells for how long an announcement is shown, or since when it no longer is. */
export function useShowing() {
  const t = useT("syndics.announcements.showing");
  const date = useDate();
  const moment = useMoment();
  const today = useDayIn(ZONE);
  return (announcement: Announcement): string => {
    const { withdrawn_at: withdrawnAt, show_until: until } = announcement;
    // The order of the checks matters: a withdrawn announcement may still carry an end date, and
    // must be told as withdrawn.
    const state = stateOf(announcement);
    if (state === "DRAFT") return t("notPublished");
    if (state === "WITHDRAWN")
      return withdrawnAt ? t("withdrawnOn", { date: date(moment.day(withdrawnAt), "long") }) : "";
    if (!until) return t("noEnd");
    if (state === "ENDED") return t("until", { date: date(until, "long") });
    // Ending two days from today gives 2 and "days left"; ending today gives 0, the last day.
    const count = daysBetween(today, until);
    return count > 0 ? t("daysLeft", { count, n: count }) : t("lastDay");
  };
}
