/*
 * Covers how the opening of a unit's account is typed, added up and sent. The helper below makes a
 * charge of 100 for 2024 by default, so each case spells out only what differs.
 */
import { historyBalance, historyBody, newHistoryRow, type OpeningRowDraft, startingValueOf } from "./opening";

const row = (fields: Partial<OpeningRowDraft>): OpeningRowDraft => ({
  key: "k",
  kind: "CHARGE",
  year: "2024",
  date: "",
  amount: "100",
  note: "",
  ...fields,
});

// Owing turns the sign, except for zero, which stays "0.00" and never becomes "-0.00". An empty,
// negative or unreadable amount gives null.
test.each([
  ["owes", "1 250,5", "-1250.50"],
  ["owes", "0", "0.00"],
  ["owes", "", null],
  ["advance", "1250", "1250.00"],
  ["advance", "-3", null],
  ["advance", "douze", null],
] as const)("a unit that %s %p starts at %p", (side, amount, value) => {
  expect(startingValueOf(side, amount)).toBe(value);
});

// The last charge counts even with a payment after it: 2022 gives 2023. A charge for 2025 would
// give 2026, which is capped at the latest year, and "22" has no four digits, so the latest year
// is used.
test.each([
  ["no charge yet", [], "2025"],
  ["the year after the last charge", [row({ year: "2022" }), row({ kind: "PAYMENT", year: "" })], "2023"],
  ["never a year that has not begun", [row({ year: "2025" })], "2025"],
  ["a year that can't be read", [row({ year: "22" })], "2025"],
])("a new charge: %s", (_case, rows, year) => {
  expect(newHistoryRow(rows, "CHARGE", 2025).year).toBe(year);
});

test("new rows keep apart, and a payment has no year", () => {
  const first = newHistoryRow([], "PAYMENT", 2025);
  expect(first.year).toBe("");
  expect(newHistoryRow([], "PAYMENT", 2025).key).not.toBe(first.key);
});

// 0.00 less 1000.00 plus 250.50 is -749.50. In the second sum "-5" and "x" are skipped, which
// leaves only the 0.07.
test("the past comes to its payments less its charges, to the cent", () => {
  const paid = row({ kind: "PAYMENT", amount: "250,5" });
  expect(historyBalance([row({ amount: "1 000" }), paid])).toBe("-749.50");
  expect(historyBalance([row({ amount: "0,07" }), row({ amount: "-5" }), row({ amount: "x" })])).toBe(
    "-0.07",
  );
  expect(historyBalance([])).toBe("0.00");
});

// "24" is no full year and goes out as null, while "12,345" can't be read as money and goes out as
// typed. `toEqual` passes over undefined fields, so the year of a payment and the date of a charge
// need not be listed.
test("rows are sent with what belongs to their kind", () => {
  expect(
    historyBody([
      row({ amount: " 1 000 ", note: " solde " }),
      row({ year: "24" }),
      row({ kind: "PAYMENT", date: "2024-03-01", amount: "12,345" }),
      row({ kind: "PAYMENT" }),
    ]),
  ).toEqual([
    { kind: "CHARGE", amount: "1000.00", year: 2024, note: "solde" },
    { kind: "CHARGE", amount: "100.00", year: null },
    { kind: "PAYMENT", amount: "12,345", date: "2024-03-01" },
    { kind: "PAYMENT", amount: "100.00", date: null },
  ]);
});
