/*
 * Follows an assembly's form from its first values to the request body, then checks its field
 * rules, the patch of a saved one and the moving of list items. The tests share one saved assembly
 * and the facts read from it, and vary them by spreading copies, so neither is changed along the
 * way.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import type { Assembly } from "./assemblies";
import { newPosition } from "./assemblies";
import {
  assemblyFactsOf,
  factsMissing,
  factsPatch,
  heldOn,
  moved,
  newAssembly,
  newAssemblyBody,
  outdatesInvitations,
} from "./assemblyDraft";

/**
 * The time carries seconds on purpose: assemblyFactsOf cuts it to "18:30", the form that the field
 * check accepts.
 */
const assembly: Assembly = {
  id: "1",
  title: "AG",
  date: "2026-03-10",
  time: "18:30:00",
  place: "Hall",
  year_shown: 2025,
  agenda: [],
  counts: { count: 2, given: 0, not_given: 2, present: 0, represented: 0, absent: 2 },
  invitations_produced_at: "2026-03-01T09:00:00Z",
  invitations_outdated: false,
  has_minutes: false,
  decision_count: 0,
  accepted_count: 0,
  refused_count: 0,
  is_past: false,
};
const facts = assemblyFactsOf(assembly);

test("a new assembly is tonight, about last year's money, and takes along the point still in the field", () => {
  const draft = newAssembly("2026-01-01");
  expect(draft).toMatchObject({ date: "2026-01-01", time: "18:00", year: "2025" });
  // A blank point is dropped, and with none left the key itself is missing from the body.
  expect(newAssemblyBody({ ...draft, agenda: [" "] })).not.toHaveProperty("agenda");
  const body = newAssemblyBody({ ...draft, agenda: ["Comptes"], point: " Plan " });
  expect(body).toMatchObject({ agenda: ["Comptes", "Plan"], year_shown: 2025 });
});

test("the accounts are those of the year before the assembly, until the user types their year", () => {
  const draft = heldOn(newAssembly("2026-12-20"), "2027-01-15");
  expect(draft).toMatchObject({ date: "2027-01-15", year: "2026" });
  // Without ownYear this date would have given 2027.
  expect(heldOn({ ...draft, year: "2025", ownYear: true }, "2028-01-15").year).toBe("2025");
});

// Each row breaks one field of otherwise valid facts. "7:30" fails because the hour needs two
// digits.
test.each([
  ["title", " "],
  ["date", "10/03/2026"],
  ["time", "24:00"],
  ["time", "7:30"],
  ["time", "18:60"],
  ["place", ""],
  ["year", "202"],
])("%s can't be %p", (name, value) => {
  // String stands in for both translators: it gives back the message key, which is truthy and so
  // marks the field as wrong.
  expect(wrongFields(factsMissing({ ...facts, [name]: value }, String, String))).toEqual([name]);
});

test("only what changed is sent, and only what is printed on invitations outdates them", () => {
  expect(factsPatch(facts, { ...facts, title: " AG " })).toEqual({});
  expect(factsPatch(facts, { ...facts, time: "19:00" })).toEqual({ time: "19:00" });
  // Title and year do change here, but outdatesInvitations looks at date, time and place alone.
  expect(outdatesInvitations(assembly, { ...facts, title: "AGE", year: "2024" })).toBe(false);
  expect(outdatesInvitations(assembly, { ...facts, place: "Cour" })).toBe(true);
  const unprinted = { ...assembly, invitations_produced_at: null };
  expect(outdatesInvitations(unprinted, { ...facts, place: "Cour" })).toBe(false);
});

test("items move one place, and never out of their list", () => {
  expect(moved(["a", "b", "c"], 2, -1)).toEqual(["a", "c", "b"]);
  expect(moved(["a", "b"], 1, 1)).toEqual(["a", "b"]);
  // The positions have a gap, which shows that the neighbour's position is returned and not its
  // index.
  const sorted = [
    { id: "a", position: 3 },
    { id: "b", position: 7 },
  ];
  expect(newPosition(sorted, "b", -1)).toBe(3);
  expect(newPosition(sorted, "b", 1)).toBeNull();
  // An unknown id has index -1. Without the guard, -1 + 1 = 0 would give the first item's
  // position, 3.
  expect(newPosition(sorted, "gone", 1)).toBeNull();
});
