/*
 * Checks sums of amounts kept as decimal text and steps between calendar days, each against a
 * fixed result. The functions are called directly with plain values, so no setup is needed.
 */
import { add, compare, isNegative, isPositive, subtract } from "./amounts";
import { addDays, addMonths, daysBetween, monthTitle } from "./days";

test("amounts add up to the cent", () => {
  expect(add("0.10", "0.20", "-1000000000000000.05")).toBe("-999999999999999.75");
  expect(add()).toBe("0.00");
  expect(subtract("0.05", "0.10")).toBe("-0.05");
  expect(["10", "9.50", "-3"].sort(compare)).toEqual(["-3", "9.50", "10"]);
  expect(["0.01", "0.00", "-5.00", null].map(isPositive)).toEqual([true, false, false, false]);
  expect(["-0.01", "-0.00", "12.00", null].map(isNegative)).toEqual([true, false, false, false]);
  expect(() => add("1.005")).toThrow("Not an amount: 1.005");
});

// 2029-08-31 plus six months asks for 31 February 2030, which is cut to the last day of that
// month, the 28th.
test.each([
  ["2020-01-31", 1, "2020-02-29"],
  ["2026-05-31", 1, "2026-06-30"],
  ["2029-08-31", 6, "2030-02-28"],
  ["2032-02-29", 48, "2036-02-29"],
  ["2020-12-31", 60, "2025-12-31"],
])("%s and %d months later is %s", (day, months, later) => {
  expect(addMonths(day, months)).toBe(later);
});

test("days are counted on the calendar, whatever the clocks do", () => {
  expect(addDays("2024-02-28", 2)).toBe("2024-03-01");
  expect(addDays("2025-01-01", -1)).toBe("2024-12-31");
  expect(daysBetween("2025-01-31", "2025-01-01")).toBe(-30);
  // Only the first ten characters of a day count, so eight o'clock adds nothing to the 31 days.
  expect(daysBetween("2025-03-01", "2025-04-01T08:00:00Z")).toBe(31);
  expect([monthTitle("2025-03", "fr"), monthTitle("2025-03", "ar")]).toEqual(["Mars 2025", "مارس 2025"]);
});
