/*
 * Checks the rules for handing out rights and roles on a small made-up catalogue: what a switch
 * brings or takes along, what an editor may give, whom they may act on, and how a role changes an
 * access. The functions under test are pure, so plain objects stand in for the server's data.
 */
import {
  accessBody,
  actOn,
  keptCodes,
  mayTurn,
  type Reader,
  type RightsSection,
  seeAll,
  toggleCode,
} from "./rights";
import { applyRole, type RoleChoice, roleOf, withRole } from "./roles";
import type { StaffMember } from "./staff";

/**
 * The part after the dot becomes the kind of switch, so "a.see" gets "see", which seeAll looks
 * for.
 */
const right = (code: string, ...requires: string[]) => ({
  code,
  label: code,
  switch: code.split(".")[1] ?? "",
  requires,
});
/**
 * a.correct names a.record but not a.see, which shows that toggling goes one step; b.record
 * reaches into the other section.
 */
const SECTIONS: RightsSection[] = [
  {
    code: "a",
    label: "A",
    switches: [right("a.see"), right("a.record", "a.see"), right("a.correct", "a.record")],
  },
  { code: "b", label: "B", switches: [right("b.see"), right("b.record", "b.see", "a.see")] },
];
const reader = (permissions: string[], rest = {}): Reader => ({
  id: "me",
  is_syndic_admin: false,
  permissions,
  all_buildings: false,
  is_support_session: false,
  ...rest,
});

// Turning a.see off takes a.record along, but a.correct stays, as it requires only a.record. In
// the last case b.record also requires a.see and stays because it is kept.
test.each([
  [
    "on brings what it requires, one step far",
    ["b.see"],
    "a.correct",
    true,
    ["a.correct", "a.record", "b.see"],
  ],
  [
    "off takes along what requires it, one step far",
    ["a.correct", "a.record", "a.see"],
    "a.see",
    false,
    ["a.correct"],
  ],
  ["what the member keeps stays", ["a.see", "b.record"], "a.see", false, ["b.record"]],
])("a switch: %s", (_case, codes, code, on, expected) => {
  expect(toggleCode(SECTIONS, codes, code, on, ["b.record"])).toEqual(expected);
});

test("nobody hands out what they don't hold, not even as something that another right requires", () => {
  const mayGive = (code: string) => code === "b.record" || code === "b.see";
  // b.record requires a.see, which is neither on nor the editor's to give. Once a.see is on, the
  // same switch may be turned.
  expect(mayTurn(SECTIONS, [], mayGive, "b.record")).toBe(false);
  expect(mayTurn(SECTIONS, ["a.see"], mayGive, "b.record")).toBe(true);
  // Section a stays closed because a.see can't be given.
  expect(seeAll(SECTIONS, ["a.record"], mayGive)).toEqual(["a.record", "b.see"]);
});

test("rights that the editor lacks are left to the server", () => {
  // The reader holds a.see, so b.see alone is kept and then missing from the permissions sent.
  const kept = keptCodes(reader(["a.see"]), ["a.see", "b.see"]);
  const access = { everything: false, codes: ["a.see", "b.see"], all: false, chosen: ["2", "1"] };
  expect(accessBody(access, kept)).toEqual({ permissions: ["a.see"], building_ids: ["1", "2"] });
  expect(accessBody({ ...access, everything: true })).toEqual({ can_do_everything: true });
});

test("who may act on whom", () => {
  const target = (id: string, is_syndic_admin: boolean) => ({ id, is_syndic_admin }) as StaffMember;
  // The ids are equal here too: a support session is reported before "self".
  expect(actOn(reader([], { is_support_session: true }), target("me", false))).toBe("support");
  // An unknown reader counts as "self", so nothing can be done until the account is read.
  expect(actOn(undefined, target("other", false))).toBe("self");
  expect(actOn(reader([]), target("other", true))).toBe("admin");
  expect(actOn(reader([]), target("other", false))).toBeNull();
});

describe("a role", () => {
  const role = (buildings: RoleChoice["buildings"], codes: string[], more = {}): RoleChoice => ({
    value: `ready:${buildings}`,
    name: "",
    nameFr: "",
    nameAr: "",
    codes,
    everything: false,
    buildings,
    saved: false,
    ...more,
  });
  const access = { everything: false, codes: ["a.see"], all: true, chosen: ["1"] };

  test("is found by its rights, whatever their order", () => {
    const choices = [role("ALL", [], { everything: true }), role("ANY", ["b.see", "a.see"])];
    expect(roleOf(choices, false, ["a.see", "b.see"])).toBe(choices[1]);
    // For an administrator the codes are not compared; everything alone decides.
    expect(roleOf(choices, true, ["a.see"])).toBe(choices[0]);
    expect(roleOf(choices, false, [])).toBeNull();
  });

  test("gives what the editor may give, and leaves what the member keeps", () => {
    const applied = applyRole(role("ANY", ["a.see", "a.record"]), (code) => code === "a.see", ["b.see"]);
    expect(applied).toMatchObject({ codes: ["a.see", "b.see"], notGiven: 1 });
  });

  test("brings no right without those that it requires", () => {
    const mayGive = (code: string) => code === "b.record" || code === "b.see";
    const apply = (kept: string[]) =>
      applyRole(role("ANY", ["b.see", "b.record"]), (code) => mayTurn(SECTIONS, kept, mayGive, code), kept);
    // b.see requires nothing and passes; b.record lacks a.see and is counted in notGiven. With
    // a.see kept, both pass.
    expect(apply([])).toMatchObject({ codes: ["b.see"], notGiven: 1 });
    expect(apply(["a.see"])).toMatchObject({ codes: ["a.see", "b.record", "b.see"], notGiven: 0 });
  });

  test("that makes an administrator gives nothing that stays when it is taken back", () => {
    const applied = applyRole(role("ALL", ["b.see"], { everything: true }), () => true);
    const one = { ...access, all: false };
    // The codes stay at a.see and all stays false, although the role names b.see and all
    // buildings.
    expect(withRole(one, applied, true)).toEqual({ ...one, everything: true });
  });

  // The columns are the role's buildings, whether the member had all, whether the editor may give
  // all, and the result. "ANY" carries over what was there, while "CHOSEN" turns all off.
  test.each([
    ["ALL", false, true, true],
    ["ALL", false, false, false],
    ["ANY", true, true, true],
    ["CHOSEN", true, true, false],
  ] as const)(
    "for %s buildings, over %s, by an editor who may: %s",
    (buildings, all, mayHaveAll, expected) => {
      const applied = applyRole(role(buildings, []), () => true);
      // The chosen building stays in each case, ready for when all is turned off.
      expect(withRole({ ...access, all }, applied, mayHaveAll)).toMatchObject({
        all: expected,
        chosen: ["1"],
      });
    },
  );
});
