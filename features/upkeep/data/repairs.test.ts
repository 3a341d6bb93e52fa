/*
 * Checks the plain functions behind the repairs screens: the counts of the views, the moves of a
 * state, the name of a repairer, and the bodies sent when a problem is reported or a repair
 * corrected. The last two share one rule: who repaired it, and when, is sent only for what is
 * done.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { emptyProblem, problemBody, problemIssues } from "./problemDraft";
import { editChanges, editOf } from "./repairEdit";
import { viewCounts } from "./repairFilters";
import type { Repair } from "./repairs";
import { movesOf, repairerName } from "./repairs";

test("nothing is counted before the server has, and a missing state counts for none", () => {
  expect(viewCounts(undefined, 2)).toEqual({});
  // The missing states count as 0, so all is 3 + 0 + 1 + 0 = 4. The urgent number is passed
  // through, not worked out from the states.
  expect(viewCounts({ OPEN: 3, DONE: 1 }, 2)).toEqual({ inProgress: 3, urgent: 2, done: 1, all: 4 });
  expect(viewCounts({ OPEN: 3 }).urgent).toBeUndefined();
});

test("a state of a newer server offers no move", () => {
  expect(movesOf("OPEN")[0]).toBe("start");
  expect(movesOf("PAUSED")).toEqual([]);
});

// The supplier's name comes first, then the name noted by hand; empty names count as none.
test.each([
  [null, null],
  [{ payee: null, name: "" }, null],
  [{ payee: { id: "p", name: "" }, name: "Karim" }, "Karim"],
  [{ payee: { id: "p", name: "Plomberie" }, name: "Karim" }, "Plomberie"],
])("the repairer %p is called %p", (repairer, name) => expect(repairerName(repairer)).toBe(name));

const PLUMBER = { id: "p1", name: "Plomberie" };
/**
 * The title has blanks around it to show the trimming, and the day reported also fills the day
 * repaired.
 */
const LEAK = { ...emptyProblem("2026-03-10"), title: " Fuite ", repairer: PLUMBER };

test("who repaired it is told only of what is repaired", () => {
  const body = { title: "Fuite", reported_on: "2026-03-10", is_urgent: false, status: "IN_PROGRESS" };
  // A plumber is set on the draft, yet the body leaves him out while the work is in progress.
  expect(problemBody({ ...LEAK, status: "IN_PROGRESS" }, [])).toEqual(body);
  expect(problemBody({ ...LEAK, status: "DONE", building: "b1" }, ["f1"])).toEqual({
    ...body,
    status: "DONE",
    building_id: "b1",
    repaired_on: "2026-03-10",
    repaired_by_payee_id: "p1",
    attachment_file_ids: ["f1"],
  });
});

test.each([
  [{ title: " " }, true, ["title"]],
  [{}, false, ["building"]],
  [{ status: "DONE", repairer: null }, true, ["repairer"]],
  [{ status: "DONE", repairer: null, repairerName: "Karim" }, true, []],
  [{ status: "OPEN", repairer: null }, true, []],
] as const)("a problem with %p, all buildings %p, lacks %p", (typed, allBuildings, issues) => {
  expect(wrongFields(problemIssues({ ...LEAK, ...typed }, String, allBuildings))).toEqual(issues);
});

test("a correction sends what differs, and says when something is taken away", () => {
  // Only the fields that `editOf` reads are given, hence the cast.
  const repair = {
    title: "Fuite",
    description: "Au plafond",
    building: { id: "b1", name: "A" },
    location: null,
    reported_on: "2026-03-10",
    repaired_on: "2026-03-12",
    is_urgent: false,
    equipment: { id: "e1", name: "Pompe" },
    repairer: { payee: { id: "p1", name: "Plomberie" }, name: null },
  } as Repair;
  const opened = editOf(repair);
  expect(editChanges(opened, { ...opened, title: "Fuite " }, true)).toEqual({});
  // "residence" is the value that stands for the whole residence, so the building goes out as
  // null.
  const emptied = { ...opened, description: " ", building: "residence", equipment: "", repairer: null };
  const details = { description: null, building_id: null, equipment_id: null };
  expect(editChanges(opened, emptied, false)).toEqual(details);
  // The repairer is sent as null only because the repair is done; the day of repair didn't change,
  // so it stays out.
  expect(editChanges(opened, emptied, true)).toEqual({ ...details, repaired_by_payee_id: null });
});
