import { type IsoDay, type IsoInstant, todayIn } from "@/core/format";

export { addDays, daysBetween } from "@/core/format/days";
export type { IsoDay, IsoInstant };

const DAY = 86_400_000;

const ZONE = "Africa/Casablanca";

export const dayNumber = (day: IsoDay) => Math.round(Date.parse(`${day}T00:00:00Z`) / DAY);

export const dayOf = (number: number): IsoDay => new Date(number * DAY).toISOString().slice(0, 10);

export const yearOf = (day: IsoDay) => Number(day.slice(0, 4));

export const isDay = (text: string) =>
  /^\d{4}-\d{2}-\d{2}$/.test(text) &&
  !Number.isNaN(Date.parse(`${text}T00:00:00Z`)) &&
  dayOf(dayNumber(text)) === text;

/** The day it is in Morocco at an instant. */
export const dayAt = (instant: number): IsoDay => todayIn(ZONE, new Date(instant));

/** An instant during office hours of a day, the same for the same day and minute. */
export const officeHour = (day: IsoDay, minute: number): IsoInstant =>
  new Date(dayNumber(day) * DAY + (9 * 60 + (minute % 480)) * 60_000).toISOString();

export const minutesAfter = (at: IsoInstant, minutes: number): IsoInstant =>
  new Date(Date.parse(at) + minutes * 60_000).toISOString();

export const minutesBefore = (at: IsoInstant, minutes: number): IsoInstant => minutesAfter(at, -minutes);
