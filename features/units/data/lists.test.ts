/*
 * Covers the helpers behind the lists of units and account lines: filters, rows, sections and the
 * length of a reason. The filters live in one store shared by the whole module, so the test that
 * changes them also puts them back through the resets.
 */
import { runResets } from "@/core/session/resets";
import { isReason } from "@/shell/kits/form/fields";
import { groupByYear } from "./account";
import { filterCount, filterQuery, NO_FILTERS, useUnitFilters } from "./filters";
import { fromBalance, fromUnit, groupByBuilding, type UnitListItem } from "./unitRows";

const filters = { building: "b1", unitType: "t1", owes: "OWES" } as const;

test("each address gets the filters under its own names", () => {
  expect(filterQuery(filters, "unit-balances")).toEqual({
    building_id: "b1",
    unit_type_id: "t1",
    state: "OWES",
  });
  // `owes` is dropped here, because the list of units has no such filter.
  expect(filterQuery(filters, "units")).toEqual({ building: "b1", unit_type: "t1" });
  expect(filterQuery(NO_FILTERS, "unit-balances")).toEqual({});
  expect([filterCount(filters), filterCount(NO_FILTERS)]).toEqual([3, 0]);
});

// `filters.ts` registers its reset when it is imported, so running the resets is enough to empty
// the store.
test("filters are forgotten with the residence", () => {
  useUnitFilters.getState().set("balances", filters);
  runResets();
  expect(useUnitFilters.getState().balances).toEqual(NO_FILTERS);
});

const unit = {
  id: "u1",
  reference: "A1",
  is_active: true,
  building: null,
  unit_type: { id: "t1", name: "Appartement" },
  floor: "2",
};
const standing = {
  main_contact_id: "o1",
  main_contact_name: "Nadia",
  main_contact_phone: null,
  balance: "-10.00",
  amount_this_year: null,
};

// One address puts the unit's fields at the top level, the other nests them under `unit`; both
// must come to the same item.
test("a unit reads the same from both addresses", () => {
  expect(fromUnit({ ...unit, ...standing })).toEqual(fromBalance({ unit, ...standing }));
  expect(fromUnit({ ...unit, ...standing })).toMatchObject({
    building: null,
    type: "Appartement",
    yearAmount: null,
  });
});

// A section is a run of neighbouring rows, not all rows of a building: A, A, B, A gives three
// sections. The position in the key keeps the second run of A apart from the first, and a row
// without a building takes the given title.
test("sections follow the order of the rows", () => {
  const row = (building: string | null) => ({ building }) as UnitListItem;
  const sections = groupByBuilding([row("A"), row("A"), row("B"), row("A"), row(null)], "Hors immeuble");
  expect(sections.map(({ key, data }) => [key, data.length])).toEqual([
    ["0-A", 2],
    ["1-B", 1],
    ["2-A", 1],
    ["3-Hors immeuble", 1],
  ]);
});

// The last date is out of order on purpose: 2025 comes back after 2024 as a section of its own,
// since rows are neither sorted nor merged.
test("an account is read year by year", () => {
  const line = (date: string) => ({ date }) as Parameters<typeof groupByYear>[0][number];
  const years = groupByYear([line("2025-03-01"), line("2025-01-01"), line("2024-12-31"), line("2025-01-01")]);
  expect(years.map(({ title, data }) => [title, data.length])).toEqual([
    ["2025", 2],
    ["2024", 1],
    ["2025", 1],
  ]);
});

// Spaces around the text don't count: "  ab  " is six characters long but holds only two. 500 is
// the last length that passes.
test.each([
  ["  ab  ", false],
  ["abc", true],
  ["x".repeat(500), true],
  ["x".repeat(501), false],
])("a reason of the right length", (reason, expected) => {
  expect(isReason(reason)).toBe(expected);
});
