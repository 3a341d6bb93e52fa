/*
 * Checks which further roles a person may be offered, what a new role's form takes over, and which
 * language a job is named in. Permissions are plain functions here, so each case can withhold a
 * single right.
 */
import type { PermissionRule } from "@/shell/permissions";
import { addChoices, namedIn, type PersonMatch, seedOf } from "./people";

test("roles are offered as far as the rights and a support session go", () => {
  const everything = () => true;
  expect(addChoices("owner", everything, false)).toEqual(["board", "staff", "worker"]);
  // Only "staff" drops out in a support session, even with every right granted.
  expect(addChoices("owner", everything, true)).toEqual(["board", "worker"]);
  const allBut = (missing: PermissionRule) => (rule: PermissionRule) => rule !== missing;
  // Adding an owner takes three rights together, so lacking one is enough to remove it.
  expect(addChoices("staff", allBut("owners.create"), false)).toEqual(["board"]);
  expect(addChoices("worker", allBut("units.see"), false)).toEqual([]);
});

test("a new role takes over what is known, and a name without its Arabic is told in French", () => {
  const person: PersonMatch = {
    name: "Lahcen Oubella",
    phone: "+212600012345",
    second_phone: null,
    email: null,
    owner: null,
    staff: null,
    worker: { id: "1", job: { name_fr: "Gardien", name_ar: "" } },
  };
  expect(seedOf(person)).toEqual({ name: person.name, phone: person.phone, secondPhone: "", email: "" });
  // An empty Arabic name is falsy, so the French one is used.
  expect(namedIn("ar", { name_fr: "Gardien", name_ar: "" })).toBe("Gardien");
  expect(namedIn("ar", { name_fr: "Gardien", name_ar: "حارس" })).toBe("حارس");
});
