/*
 * Checks how the filters of the activity log become a query and an export period, and how the two
 * forms of changes become one list.
 */
import { changesOf } from "./activity";
import { activityQuery, exportPeriod, NO_FILTERS, setCount } from "./activityFilters";

// An open first day falls 30 days before the last: 2026-03-01 gives 2026-01-30, across the 28 days
// of February. An open last day becomes the given today.
test.each([
  ["no day", {}, "2026-01-30", "2026-03-01"],
  ["only a first day", { occurred_after: "2025-06-01" }, "2025-06-01", "2026-03-01"],
  ["only a last day", { occurred_before: "2025-06-30" }, "2025-05-31", "2025-06-30"],
])("an export with %s", (_case, days, after, before) => {
  expect(exportPeriod({ ...NO_FILTERS, ...days }, "2026-03-01")).toEqual({ after, before });
});

test("a staff member is asked for as staff, and counts beside the kind that was chosen", () => {
  // The two fields disagree on purpose: the chosen person wins over OWNER in the query, yet both
  // are counted.
  const filters = { ...NO_FILTERS, actor_type: "OWNER", actor: "staff-2" };
  expect(activityQuery(filters)).toEqual({ actor_type: "SYNDIC_STAFF", actor: "staff-2" });
  expect(setCount(filters)).toBe(2);
  expect(activityQuery(NO_FILTERS)).toEqual({});
});

test("changes are read from a list and from an object by field", () => {
  // The first entry says it changed but gives no values, so it is hidden. The last two have no
  // label and are dropped.
  const list = [
    { label: "Téléphone", changed: true },
    { label: "Nom", before: null, after: "Ali" },
    null,
    {},
  ];
  expect(changesOf(list)).toEqual([
    { label: "Téléphone", before: null, after: null, hidden: true },
    { label: "Nom", before: null, after: "Ali", hidden: false },
  ]);
  // Numbers and false become texts, so false is not mistaken for a missing value.
  expect(changesOf({ floor: { before: 1, after: 2 }, paid: { label: "Payé", after: false } })).toEqual([
    { label: "floor", before: "1", after: "2", hidden: false },
    { label: "Payé", before: null, after: "false", hidden: false },
  ]);
  // `flatMap` also passes an index, which `changesOf` does not take.
  expect([null, "x", 3].flatMap(changesOf)).toEqual([]);
});
