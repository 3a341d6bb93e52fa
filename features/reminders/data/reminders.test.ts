/*
 * Tests the pure functions behind the reminder screens: queries, form checks, request bodies, the
 * reminder rule, take-back actions and the reading of job results. Bodies and queries mostly pass
 * through `sent` first, because a key set to undefined vanishes in JSON and would not reach the
 * server. Form checks get `String` as their translator, so a problem is simply a non-empty text
 * and `wrongFields` gives the names of the fields.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { arrearsQuery, owes } from "./arrears";
import { skippedKey } from "./bulk";
import { letterBatchBody, letterErrorKey, letterResult } from "./letters";
import { earliestGivenOn, historyQuery, reminderBody, reminderProblems } from "./reminders";
import { type RuleDraft, ruleBody, ruleChanged, ruleIssues, stepInterval } from "./rule";
import { entryAction } from "./timeline";

/** As it goes out: what is undefined is not sent. */
const sent = (value: object) => JSON.parse(JSON.stringify(value));

// " a " is one letter once trimmed, below the minimum of two, so no search is sent; "ab" just
// reaches it.
test.each([
  ["today", " a ", { ordering: "-debt" }],
  ["all", "", { ordering: "-debt", view: "all" }],
  ["covered", "ab", { ordering: "-debt", view: "all", covered_by_waiting_cheques: "true", search: "ab" }],
] as const)("the view %s with the search %j", (view, search, query) => {
  expect(sent(arrearsQuery(view, search))).toEqual(query);
});

test("the export asks for what the list shows, also with a search of one letter", () => {
  expect(sent(historyQuery("CANCELLED", "b"))).toEqual({ ordering: "-given_on", status: "CANCELLED" });
});

test.each([
  ["0.00", false],
  ["-12.00", false],
  ["0", false],
  ["0.01", true],
  ["1500.00", true],
])("a debt of %s is owed: %s", (debt, owed) => {
  expect(owes(debt)).toBe(owed);
});

// The reach is 366 days. From 1 March 2025, 365 days lead to 1 March 2024 and one more to 29
// February; from the end of a leap year, 366 days are exactly one year.
test("a reminder can be dated back a year and a day", () => {
  expect(earliestGivenOn("2025-03-01")).toBe("2024-02-29");
  expect(earliestGivenOn("2024-12-31")).toBe("2023-12-31");
});

test("only another way needs a note, and blanks are none", () => {
  const draft = { method: "OTHER", givenOn: "2025-03-01", note: "  " } as const;
  expect(wrongFields(reminderProblems(draft, String))).toEqual(["note"]);
  // An empty note is fine for WHATSAPP, so only the missing day is left as a problem.
  expect(wrongFields(reminderProblems({ ...draft, givenOn: "", method: "WHATSAPP" }, String))).toEqual([
    "givenOn",
  ]);
  expect(sent(reminderBody(draft))).toEqual({ method: "OTHER", given_on: "2025-03-01" });
  expect(reminderBody({ ...draft, note: " a " }).note).toBe("a");
});

// Text that is no whole number counts as 30, so "" steps down to 29 and "12.5" up to 31. The
// limits apply after the step: 500 - 1 = 499 becomes 180, and 0 + 1 = 1 becomes 7. Arabic digits
// are read as well.
test.each([
  ["30", 1, "31"],
  ["", -1, "29"],
  ["12.5", 1, "31"],
  ["٢٠", 1, "21"],
  ["180", 1, "180"],
  ["7", -1, "7"],
  ["500", -1, "180"],
  ["0", 1, "7"],
] as const)("the interval %j with a step of %d is %s", (text, step, next) => {
  expect(stepInterval(text, step)).toBe(next);
});

// Both limits are allowed values: 7 and 180 days, 0 and 100 000. One day or one cent beyond them
// is refused.
test.each<[RuleDraft, (keyof RuleDraft)[]]>([
  [{ interval: "7", minimum: "0" }, []],
  [{ interval: "180", minimum: "100 000" }, []],
  [{ interval: "6", minimum: "100 000,01" }, ["interval", "minimum"]],
  [{ interval: "12.5", minimum: "-1" }, ["interval", "minimum"]],
  [{ interval: " ", minimum: "mille" }, ["interval", "minimum"]],
])("what is wrong with the rule %j", (draft, issues) => {
  expect(wrongFields(ruleIssues(draft, String))).toEqual(issues);
});

// "030" reads as 30 and "1 500" equals "1500.00", so neither counts as a change.
test("a rule is changed by its values, not by the way they are typed", () => {
  const stored = { interval_days: 30, minimum_debt: "1500.00" };
  expect(ruleChanged(stored, { interval: "030", minimum: "1 500" })).toBe(false);
  expect(ruleChanged(stored, { interval: "31", minimum: "1 500" })).toBe(true);
  expect(ruleChanged(stored, { interval: "30", minimum: "1 500,5" })).toBe(true);
  expect(ruleBody({ interval: "030", minimum: "150,5" })).toEqual({
    interval_days: 30,
    minimum_debt: "150.50",
  });
});

// The kind, the record's status and the permission must all agree; a REMINDER entry without its
// reminder offers nothing.
test("only what stands can be taken back, by those who may correct", () => {
  // The cast stands in for a whole record, as `entryAction` reads nothing of it but the status.
  const reminder = { status: "RECORDED" } as Parameters<typeof entryAction>[0]["reminder"];
  const note = { status: "ACTIVE" } as Parameters<typeof entryAction>[0]["note"];
  expect(entryAction({ kind: "REMINDER", reminder, note: null }, true)).toBe("cancel");
  expect(entryAction({ kind: "REMINDER", reminder, note: null }, false)).toBeNull();
  expect(entryAction({ kind: "REMINDER", reminder: null, note: null }, true)).toBeNull();
  expect(entryAction({ kind: "NOTE", reminder: null, note }, true)).toBe("withdraw");
  expect(entryAction({ kind: "PAPER", reminder: null, note: null }, true)).toBeNull();
});

test("the outcome of a batch of letters is believed only where it is sound", () => {
  const nothing = { fileId: null, produced: 0, skipped: [] };
  expect(letterResult(undefined)).toEqual(nothing);
  // Each field falls back by itself: an empty file id to null, a count given as text to 0, a list
  // that is no array to an empty one.
  expect(letterResult({ file_id: "", produced: "3", skipped: "none" })).toEqual(nothing);
  const unit = { unit_id: "unit-1", reference: "", code: "UNIT_OWES_NOTHING" };
  // The null among the skipped units is dropped, while the unit beside it is kept.
  expect(letterResult({ file_id: "f", produced: 2, skipped: [unit, null] })).toEqual({
    fileId: "f",
    produced: 2,
    skipped: [unit],
  });
});

test("a code that nobody knows still has words", () => {
  expect(skippedKey("ANYTHING")).toBe("refused.notFound");
  expect(letterErrorKey("ANYTHING")).toBeNull();
  expect(letterErrorKey("NOTHING_TO_PRINT")).toBe("errors.nothing");
});

test("a message of blanks is not printed", () => {
  const draft = { selection: "ALL", language: "ar", order: "DEBT", message: " \n" } as const;
  expect(sent(letterBatchBody(draft))).toEqual({ selection: "ALL", language: "ar", order: "DEBT" });
});
