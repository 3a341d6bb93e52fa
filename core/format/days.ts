import { formatDate } from "./dates";
import type { IsoDay, Language } from "./types";

const DAY = 86_400_000;

/** Midnight UTC of a day, or of the day that a date-time text begins with. */
function timeOf(day: IsoDay): number {
  const [year = 1970, month = 1, date = 1] = day.slice(0, 10).split("-").map(Number);
  return Date.UTC(year, month - 1, date);
}

const dayOf = (time: number): IsoDay => new Date(time).toISOString().slice(0, 10);

export const addDays = (day: IsoDay, count: number): IsoDay => dayOf(timeOf(day) + count * DAY);

/** The same day some months later, or the last day of a month that is too short for it. */
export function addMonths(day: IsoDay, count: number): IsoDay {
  const start = new Date(timeOf(day));
  const month = start.getUTCMonth() + count;
  const lastDay = new Date(Date.UTC(start.getUTCFullYear(), month + 1, 0)).getUTCDate();
  return dayOf(Date.UTC(start.getUTCFullYear(), month, Math.min(start.getUTCDate(), lastDay)));
}

/** Below zero when the second day is the earlier one. */
export const daysBetween = (from: IsoDay, to: IsoDay): number =>
  Math.round((timeOf(to) - timeOf(from)) / DAY);

/** "Mars 2025", for the head of a month's rows. */
export function monthTitle(month: string, language: Language): string {
  const title = formatDate(month, language, "month");
  return title.charAt(0).toUpperCase() + title.slice(1);
}
