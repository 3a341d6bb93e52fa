import { addDays } from "@/core/days";
import type { IsoDay } from "@/core/format";
import type { WaitingCheque } from "./payments";

/** A cheque dated up to so many days from today is one of this week's. */
export const WEEK_DAYS = 6;

export type ChequeGroup = { key: string; title: string; data: WaitingCheque[] };

/** Cheques in the order of their dates: this week's with all that are overdue, then month by month. */
export function groupCheques(
  cheques: readonly WaitingCheque[],
  today: IsoDay,
  thisWeek: string,
  titleOfMonth: (month: string) => string,
): ChequeGroup[] {
  const weekEnd = addDays(today, WEEK_DAYS);
  const groups: ChequeGroup[] = [];
  for (const cheque of cheques) {
    const key = cheque.cheque_date <= weekEnd ? "week" : cheque.cheque_date.slice(0, 7);
    const last = groups.at(-1);
    if (last?.key === key) last.data.push(cheque);
    else groups.push({ key, title: key === "week" ? thisWeek : titleOfMonth(key), data: [cheque] });
  }
  return groups;
}
