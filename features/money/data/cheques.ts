import type { IsoDay } from "@/core/format";
import { addDays } from "@/core/format/days";
import { sectionsOf } from "@/shell/kits/list/sections";
import type { WaitingCheque } from "./payments";

/** A cheque dated up to so many days from today is one of this week's. */
const WEEK_DAYS = 6;

/** Cheques in the order of their dates: this week's with all that are overdue, then month by month. */
export function groupCheques(
  cheques: readonly WaitingCheque[],
  today: IsoDay,
  thisWeek: string,
  titleOfMonth: (month: string) => string,
) {
  const weekEnd = addDays(today, WEEK_DAYS);
  return sectionsOf(cheques, ({ cheque_date: day }) =>
    day <= weekEnd ? thisWeek : titleOfMonth(day.slice(0, 7)),
  );
}
