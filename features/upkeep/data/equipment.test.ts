/*
 * Checks the plain functions behind the equipment screens: the list's query and counts, the moves
 * a machine offers, the checks and bodies of its form, and the body of a visit. Drafts are made by
 * spreading an empty one and changing only the fields a case is about. Nothing here renders or
 * sends a request.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import type { Equipment } from "./equipment";
import {
  emptyEquipment,
  equipmentBody,
  equipmentChanges,
  equipmentIssues,
  offeredNext,
} from "./equipmentDraft";
import { type EquipmentFilters, equipmentQuery, viewCount } from "./equipmentFilters";
import { equipmentMoves } from "./equipmentMoves";
import { chosenNext, emptyVisit, visitBody, visitChanges } from "./visitDraft";

/** As it goes out: what is undefined is not sent. */
const sent = (value: object) => JSON.parse(JSON.stringify(value));

/**
 * Nothing is narrowed here; a case spreads it and changes what it asks for.
 */
const ALL: EquipmentFilters = { view: "all", search: "", kind: null, building: null, active: null };

test("the list asks for what is chosen and nothing else", () => {
  expect(sent(equipmentQuery(ALL))).toEqual({});
  // "none" and "false" are words, not empty values, so both must reach the query.
  expect(sent(equipmentQuery({ ...ALL, view: "OVERDUE", building: "none", active: "false" }))).toEqual({
    maintenance_state: "OVERDUE",
    building: "none",
    is_active: "false",
  });
});

test("the view of all counts those in service, and nothing is counted before it is known", () => {
  // The states add up to 6 while 9 are active, so an answer of 9 can't come from summing them.
  const summary = { active: 9, count_by_state: { OVERDUE: 1, DUE_SOON: 2, OK: 3, UNSCHEDULED: 0 } };
  expect(viewCount("all", summary)).toBe(9);
  expect(viewCount("DUE_SOON", summary)).toBe(2);
  expect(viewCount("OK", undefined)).toBeNull();
});

test("what is switched off can only come back or go", () => {
  const everything = () => true;
  // The order is checked too, since `toEqual` compares arrays place by place.
  expect(equipmentMoves({ is_active: false }, everything)).toEqual(["on", "delete"]);
  const inService = ["visit", "next", "problem", "edit", "off", "delete"];
  expect(equipmentMoves({ is_active: true }, everything)).toEqual(inService);
  expect(equipmentMoves({ is_active: true }, (rule) => rule === "repairs.create")).toEqual(["problem"]);
});

test.each([
  ["", [], null],
  [" 6", [], 6],
  ["0", ["interval"], null],
  ["61", ["interval"], null],
  ["6a", ["interval"], null],
])("an interval of %p months", (interval, issues, months) => {
  // The name is filled so that only the interval can be wrong. `String` stands in for the
  // translator: it gives back the key, which is enough to mark a field.
  const draft = { ...emptyEquipment(), name: "Ascenseur", interval };
  expect(wrongFields(equipmentIssues(draft, String, true))).toEqual(issues);
  // A refused interval gives null just as a blank one does, so the body alone can't tell them
  // apart; the issues must be looked at first.
  expect(equipmentBody(draft).service_interval_months).toBe(months);
});

test("staff of some buildings must name one, and an edit sends what differs", () => {
  const opened = { ...emptyEquipment(), name: "Portail" };
  // An empty draft stands for the whole residence, which is refused when the account doesn't have
  // all buildings.
  expect(wrongFields(equipmentIssues(opened, String, false))).toEqual(["building"]);
  // The blank after "Portail" is trimmed before comparing, so the name isn't sent.
  expect(equipmentChanges(opened, { ...opened, name: "Portail ", note: "Graissé" })).toEqual({
    note: "Graissé",
  });
});

test("a new interval offers a day, counted from the last visit", () => {
  const machine: Pick<Equipment, "last_serviced_on"> = { last_serviced_on: "2020-01-31" };
  const opened = { ...emptyEquipment(), interval: "12" };
  const monthly = { ...opened, interval: "1" };
  // One month after 31 January would be 31 February, so the day falls back to the last of the
  // month, the 29th in 2020.
  expect(offeredNext(machine, opened, monthly)).toBe("2020-02-29");
  expect(offeredNext(machine, opened, { ...monthly, next: "2020-02-29" })).toBeNull();
  expect(offeredNext(machine, opened, opened)).toBeNull();
  expect(offeredNext({ last_serviced_on: null }, opened, monthly)).toBeNull();
});

const VISIT = emptyVisit("2026-03-10", { id: "p1", name: "Ascenseurs" });

// A missing key and null mean different things: null goes out only when a day had been proposed
// and was cleared.
test.each([
  ["the day proposed", "2026-09-10", "2026-09-10", true, {}],
  ["another day", "2026-10-01", "2026-09-10", true, { next_service_on: "2026-10-01" }],
  ["cleared", "", "2026-09-10", true, { next_service_on: null }],
  ["cleared where none is proposed", "", null, true, {}],
  ["cleared before there was an answer", "", undefined, true, {}],
  ["chosen for an earlier visit", "2026-10-01", "2026-09-10", false, {}],
])("the next visit, %s", (_, day, proposed, isLatest, extra) => {
  expect(visitBody({ ...VISIT, next: chosenNext(day, proposed) }, isLatest)).toEqual({
    serviced_on: "2026-03-10",
    performed_by_payee_id: "p1",
    ...extra,
  });
});

test("a correction says what was taken away, and leaves the next visit alone", () => {
  const opened = { ...VISIT, name: "Karim" };
  // The draft's next day was changed as well, yet it must not show up among the changes.
  expect(visitChanges(opened, { ...opened, performer: null, name: " ", next: "2027-01-01" })).toEqual({
    performed_by_payee_id: null,
    performed_by_name: "",
  });
  expect(visitChanges(opened, { ...opened, note: " " })).toEqual({});
});
