/*
 * Tests the way from the choices of a form to the body that is sent, then the rules on kinds,
 * remaking and the words for a period. The cases spread their own choices over `first`, so a
 * change to firstChoices also reaches the values expected here.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { bodyOf, firstChoices, reportIssues, yearlyBody } from "./reportChoices";
import { kindsFor, kindToRemake, periodWords, type ReportRecord } from "./reports";

const first = firstChoices("2026-08-09", "ar");
const common = { format: "PDF", language: "ar" };

test("a body holds what was chosen, and nothing that was left open", () => {
  expect(bodyOf("PAYMENTS", first)).toEqual({
    ...common,
    period: { type: "MONTH", year: 2026, month: 8 },
    include_waiting: false,
    include_cancelled: false,
  });
  // The date in `first` is in August, and 8 is above 6, hence the second half.
  expect(bodyOf("EXPENSES", { ...first, periodType: "HALF_YEAR" })).toMatchObject({
    period: { type: "HALF_YEAR", year: 2026, half: 2 },
  });
  const unpaid = { ...first, ordering: "building", minimumOwed: "1 250,5", asOf: "" } as const;
  // toEqual passes over keys that are undefined, so building_id and as_of may be there without a
  // value.
  expect(bodyOf("UNPAID_UNITS", unpaid)).toEqual({
    ...common,
    minimum_owed: "1250.50",
    ordering: "reference",
  });
  expect(bodyOf("OWNER_CONTACTS", { ...first, livesAbroad: "false" })).toEqual({
    ...common,
    main_contacts_only: false,
    lives_abroad: false,
  });
  const yearly = { period: "H2", year: 2025, from: "", to: "", includeOwed: true } as const;
  expect(yearlyBody(yearly, "PDF", "ar").period).toEqual({ type: "HALF_YEAR", year: 2025, half: 2 });
});

test.each([
  ["PAYMENTS", { periodType: "RANGE", from: "2026-01-01" }, ["to"]],
  ["UNIT_BALANCES", { periodType: "RANGE" }, []],
  ["UNPAID_UNITS", { minimumOwed: "beaucoup" }, ["minimumOwed"]],
  ["UNPAID_UNITS", { minimumOwed: "  " }, []],
] as const)("%s with %j has the issues %j", (kind, choices, issues) => {
  // String gives back the message key itself, which is text enough to mark a field as wrong.
  expect(wrongFields(reportIssues({ kind, ...first, ...choices }, String))).toEqual(issues);
});

test("the yearly accounts are for those who work in all buildings", () => {
  // One right alone, so that the second argument decides only on the yearly accounts.
  const can = (rule: unknown) => rule === "expenses.see";
  expect(kindsFor(can, true)).toEqual(["EXPENSES", "YEARLY_ACCOUNTS"]);
  expect(kindsFor(can, false)).toEqual(["EXPENSES"]);
});

// READY without a file counts as having come to nothing. The last two give null for their kind,
// not for their status.
test.each([
  ["PAYMENTS", "FAILED", null, "PAYMENTS"],
  ["PAYMENTS", "READY", null, "PAYMENTS"],
  ["PAYMENTS", "READY", "file-1", null],
  ["PAYMENTS", "RUNNING", null, null],
  ["UNIT_STATEMENT", "FAILED", null, null],
  ["SOMETHING_NEW", "EXPIRED", null, null],
])("a report of %s that is %s with the file %s is made again as %s", (kind, status, file_id, again) => {
  expect(kindToRemake({ kind, status, file_id } as ReportRecord)).toBe(again);
});

// The days are plain letters that come back unchanged, so only the choice of phrase is tested. An
// end without a start comes before as_of.
test.each([
  [{ period: { from: "a", to: "b" } }, "a-b"],
  [{ period: { from: "a", to: "a" } }, "a"],
  [{ period: { to: "b" }, as_of: "c" }, "<b"],
  [{ period: null, as_of: "c" }, "=c"],
  [{}, "—"],
])("the period of %j reads %s", (parameters, words) => {
  const phrases = {
    range: (from: string, to: string) => `${from}-${to}`,
    upTo: (day: string) => `<${day}`,
    asOf: (day: string) => `=${day}`,
  };
  expect(periodWords({ parameters }, (day) => day, phrases)).toBe(words);
});
