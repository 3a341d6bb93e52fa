/*
 * Checks the pure helpers behind the budget screen: reading a year, listing years, sizing a bar
 * and judging the pace.
 */
import { type BudgetLine, isAheadOfPace, shareOf, yearFrom, yearsOf } from "./budget";

test.each([
  ["2000", 2000],
  ["1999", 2026],
  ["2025.5", 2026],
  ["soon", 2026],
  ["", 2026],
])("the address's year %p shows %p", (text, year) => expect(yearFrom(text, 2026)).toBe(year));

test("this year can be chosen even if the server doesn't list it", () => {
  // This year joins the listed ones before sorting, so 2026 comes first.
  expect(yearsOf({ years: [{ year: 2024 }, { year: 2025 }] }, 2026)).toEqual([2026, 2025, 2024]);
  expect(yearsOf(undefined, 2026)).toEqual([2026]);
});

test("a percentage that can't be read leaves the bar empty", () => {
  expect(["85", 120, null, "?"].map(shareOf)).toEqual([0.85, 1.2, 0, 0]);
});

// In centimes the two amounts are 2^53 + 1 and 2^53, which a plain number can't tell apart.
test("the pace is compared to the centime, and only told of a line within its plan", () => {
  const line: BudgetLine = {
    category: { id: "c", name: "Jardin", is_active: true },
    planned: "99999999999999999.00",
    spent: "90071992547409.93",
    left: "1.00",
    used_percent: 50,
    planned_to_date: "90071992547409.92",
    state: "ON_TRACK",
  };
  expect(isAheadOfPace(line)).toBe(true);
  // Spending exactly the pace isn't ahead of it.
  expect(isAheadOfPace({ ...line, planned_to_date: line.spent })).toBe(false);
  expect(isAheadOfPace({ ...line, state: "NEAR" })).toBe(false);
});
