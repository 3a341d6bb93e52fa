/*
 * Works out the first and last day, both included, of the period that a report is asked for.
 * daysOf computes them from the type and its fields, or gives null; readPeriod then tests the
 * result and hands any fault to check under "period".
 */
import { dayNumber, dayOf, type IsoDay, isDay } from "../world/days";
import { today } from "../world/world";
import type { Call } from "./call";
import type { Body } from "./input";
import { check } from "./refusal";

/**
 * Guards the default branch of daysOf, which would read an unknown type as a RANGE.
 */
const TYPES = ["DAY", "WEEK", "MONTH", "HALF_YEAR", "YEAR", "RANGE"];

export const NOT_BEGUN = { fr: "Cette période n’a pas encore commencé.", ar: "هذه الفترة لم تبدأ بعد." };

/** The first and the last day of the period that a body asks for. Of one that lies ahead there is nothing to report. */
export function readPeriod({ world, body }: Call<string, "period">): { from: IsoDay; to: IsoDay } {
  const period = body.part("period");
  const found = TYPES.includes(period.text("type")) ? daysOf(period) : null;
  // DAY and RANGE hand back their texts untested, so both ends are tested here.
  const isValid = found && isDay(found.from) && isDay(found.to) && found.from <= found.to;
  // Only the first day is held against today: a month that has begun may be asked for before it
  // ends.
  check({
    period: !isValid
      ? { fr: "Cette période n’est pas valable.", ar: "هذه الفترة غير صالحة." }
      : found.from > today(world) && NOT_BEGUN,
  });
  return found ?? { from: "", to: "" };
}

function daysOf(period: Body): { from: IsoDay; to: IsoDay } | null {
  const date = period.text("date");
  // A missing field reads as 0 and gives null, as do fractions and anything above the most.
  const number = (name: string, most: number) => {
    const value = Number(period.text(name));
    return Number.isInteger(value) && value >= 1 && value <= most ? value : null;
  };
  const asked = number("year", 2999);
  const year = asked && asked > 1900 ? asked : null;
  // The end is the day before the month that follows: February 2024 runs from 2024-02-01 to the
  // day before 2024-03-01, which is 2024-02-29.
  const months = (first: number | null, count: number) =>
    year && first
      ? { from: firstOf(year, first), to: dayOf(dayNumber(firstOf(year, first + count)) - 1) }
      : null;
  switch (period.text("type")) {
    case "DAY":
      return { from: date, to: date };
    case "WEEK": {
      if (!isDay(date)) return null;
      // Day 4 since 1970 was the first Monday.
      const monday = dayNumber(date) - ((dayNumber(date) + 3) % 7);
      // For day 10 the remainder is 13 % 7 = 6, so the week runs from day 4 to day 10.
      return { from: dayOf(monday), to: dayOf(monday + 6) };
    }
    case "MONTH":
      return months(number("month", 12), 1);
    case "HALF_YEAR": {
      const half = number("half", 2);
      // Half 1 starts at month 1, and half 2 at 2 * 6 - 5 = 7.
      return months(half && half * 6 - 5, 6);
    }
    case "YEAR":
      return months(1, 12);
    default:
      return { from: period.text("from"), to: period.text("to") };
  }
}

/** The first day of a month; the thirteenth is the next January. */
const firstOf = (year: number, month: number): IsoDay =>
  new Date(Date.UTC(year, month - 1)).toISOString().slice(0, 10);
