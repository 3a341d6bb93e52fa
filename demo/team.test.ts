/*
 * Follows team members from creation to sign-in, change of access and switch-off, and checks that
 * rights and buildings limit both what a member reads and what they can hand on. A syndic client
 * creates the member, the answer gives the temporary password, and a second client enters the
 * tokens of the sign-in to act as that member. Both clients see the same data, so a change made by
 * one shows in the next call of the other.
 */
import { accountOf } from "./accounts/accounts";
import { client, colleague, type Json } from "./client";

/**
 * Shared by the tests here so that no two bodies from guard() carry the same e-mail address.
 * Posting one body twice is therefore a deliberate duplicate.
 */
let count = 0;

/** A guard who takes money in one building. */
function guard(more: Json = {}) {
  count += 1;
  return {
    name: "Brahim Tazi",
    name_ar: "",
    email: `brahim.${count}@nelvo.test`,
    phone: "",
    second_phone: "",
    language: "fr",
    permissions: ["owners.see", "payments.record", "payments.see", "units.see"],
    building_ids: ["building-1"],
    ...more,
  };
}

const signIn = (syndic: ReturnType<typeof client>, email: string, password: string) =>
  syndic.call("POST", "/auth/sign-in/", { body: { email, password, client_kind: "MOBILE" } });

test("a new member signs in with the password told once, and has what was given", () => {
  const syndic = client();
  const body = guard();
  const { id, temporary_password: password, status } = syndic.call("POST", "/team/", { body }).body;
  expect(status).toBe("WAITING_FIRST_SIGN_IN");
  expect(syndic.call("POST", "/team/", { body }).body.errors).toHaveProperty("email");

  const member = client();
  const tokens = signIn(member, body.email, password).body;
  expect(tokens.must_choose_password).toBe(true);
  member.enter(tokens);
  const buildings = member.read("/units/?page_size=200").results.map((unit: Json) => unit.building);
  expect(new Set(buildings.map((building: { name: string }) => building.name))).toEqual(
    new Set(["Immeuble A"]),
  );
  const owned = member.read("/owners/?page_size=200").results.flatMap(({ units }: Json) => units);
  expect(owned.filter(({ reference }: { reference: string }) => !reference.startsWith("A"))).toEqual([]);
  // Two kinds of refusal: a building outside the member's scope answers 404, as if it did not
  // exist, while a missing permission answers 403.
  expect(member.call("GET", "/buildings/building-2/").status).toBe(404);
  expect(member.call("GET", "/expenses/").status).toBe(403);

  // The member does not sign in again after this: the new access, and later the switch-off, must
  // act on the tokens already held.
  const access = { permissions: ["units.see"], building_ids: ["building-2"] };
  expect(syndic.call("PUT", `/team/${id}/access/`, { body: access }).status).toBe(204);
  expect(member.read("/me/").permissions).toEqual(["units.see"]);
  expect(member.call("GET", "/payments/").status).toBe(403);

  syndic.call("POST", `/team/${id}/switch-off/`);
  expect(member.call("GET", "/me/").status).toBe(401);
  expect(signIn(member, body.email, password).body.code).toBe("ACCOUNT_SWITCHED_OFF");
});

test("nobody gives what they don't have, nor takes what they can't give", () => {
  const syndic = client();
  const lead = guard({ permissions: ["team.see", "team.change", "team.create", "units.see"] });
  const { id, temporary_password: password } = syndic.call("POST", "/team/", { body: lead }).body;
  const editor = client();
  editor.enter(signIn(editor, lead.email, password).body);

  // Gives the names of the refused fields, or an empty list when the answer has no errors. The
  // bodies below differ in one respect at a time: guard() stays within building-1 and fails on
  // permissions alone, while the others empty the permissions so that only the buildings can fail.
  const refused = (body: Json) => Object.keys(editor.call("POST", "/team/", { body }).body.errors ?? {});
  expect(refused(guard())).toEqual(["permissions"]);
  expect(refused(guard({ permissions: [], all_buildings: true, building_ids: [] }))).toEqual([
    "all_buildings",
  ]);
  expect(refused(guard({ permissions: [], building_ids: ["building-2"] }))).toEqual(["building_ids"]);
  expect(editor.call("POST", "/team/", { body: guard({ can_do_everything: true }) }).status).toBe(403);
  for (const other of [id, "staff-1"])
    expect(editor.call("POST", `/team/${other}/temporary-password/`).status).toBe(403);

  const body = { permissions: ["units.see"], building_ids: ["building-1"] };
  editor.call("PUT", "/team/staff-3/access/", { body });
  expect(syndic.read("/team/staff-3/").buildings).toHaveLength(syndic.read("/buildings/").results.length);
  // The change is accepted but touches only what the editor could give. payments.record stays
  // because the editor lacks it, and the second building stays because it is out of the editor's
  // scope; the editor is told of it by the flag alone.
  expect(editor.call("PUT", "/team/staff-2/access/", { body }).status).toBe(204);
  const hicham = syndic.read("/team/staff-2/");
  expect(hicham.permissions).toContain("payments.record");
  expect(hicham.buildings).toHaveLength(2);
  expect(editor.read("/team/staff-2/")).toMatchObject({
    buildings: [{ id: "building-1" }],
    has_buildings_outside_your_scope: true,
  });
});

test("a new address is the one to sign in with", () => {
  const syndic = client();
  const body = guard();
  const { id, temporary_password: password } = syndic.call("POST", "/team/", { body }).body;
  syndic.call("PATCH", `/team/${id}/`, { body: { email: `neuf-${body.email}` } });
  expect(accountOf(body.email)).toBeUndefined();
  expect(signIn(syndic, `neuf-${body.email}`, password).body.step).toBe("DONE");
});

test("a temporary password is worth nothing once its time is over", () => {
  const syndic = client();
  const body = guard();
  const { temporary_password: password } = syndic.call("POST", "/team/", { body }).body;
  // The offset is in milliseconds and is moved after the password was made: 15 days, one more than
  // the 14 for which temporaryPassword makes one valid.
  const clock = accountOf(body.email)?.clock ?? { offset: 0 };
  clock.offset += 15 * 24 * 3_600_000;
  const late = signIn(syndic, body.email, password);
  expect(late).toMatchObject({ status: 403, body: { code: "TEMPORARY_PASSWORD_EXPIRED" } });
});

test("the log tells a member of some buildings nothing of the others", () => {
  const syndic = client();
  const member = colleague(syndic, ["activity.see"]);
  for (const id of ["building-1", "building-2"])
    syndic.call("PATCH", `/buildings/${id}/`, { body: { name: `Tour ${id}` } });

  const path = "/activity/?target_type=buildings";
  // The log lists the latest change first, so `other` is building-2, renamed last, and `own` is
  // building-1. Swapping the ids in the loop would swap the two.
  const [other, own] = syndic.read(path).results;
  expect(member.read(path).results).toEqual([own]);
  expect(member.call("GET", `/activity/${other.id}/`).status).toBe(404);
});
