/*
 * Pins down the rules behind the account pages: the order of sessions, the grouping of a key,
 * which identity changes are sent, and what is said of a new password. The functions are called
 * directly with small records, so no screen or server takes part.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import type { MeRecord } from "@/shell/me";
import { type AccountSession, groupKey, orderSessions } from "./account";
import { identityChanges, identityDraft } from "./identityDraft";
import { passwordIssues, ruleLines } from "./passwordDraft";

/**
 * Just the three arguments matter to the order; the rest fills up the type.
 */
const session = (id: string, last_used_at: string, is_current = false): AccountSession => ({
  id,
  last_used_at,
  is_current,
  client_kind: "WEB",
  device_label: "",
  ip_address: "",
});

test("this phone stands first, then the device used last", () => {
  // "own" was used before "new" and is still expected first, so being current outweighs the date.
  const sessions = [
    session("old", "2026-01-01T08:00:00Z"),
    session("new", "2026-01-03T08:00:00Z"),
    session("own", "2026-01-02T08:00:00Z", true),
  ];
  expect(orderSessions(sessions).map(({ id }) => id)).toEqual(["own", "new", "old"]);
});

// Spaces that are already there don't count: "AB CDEF GH" is joined and then cut into fours, and a
// shorter rest stands last.
test.each([
  ["ABCDEFGHIJ", "ABCD EFGH IJ"],
  ["AB CDEF GH", "ABCD EFGH"],
  ["", ""],
])("the key %p is read as %p", (key, read) => expect(groupKey(key)).toBe(read));

/**
 * The capital in the address and the null phone are there on purpose, for the comparisons below.
 */
const me = {
  name: "Samira",
  name_ar: "",
  email: "Samira@nelvo.test",
  phone: "+212600000100",
  second_phone: null,
} as MeRecord;

// Spaces at the ends, or an address that differs in case alone, are no change. A changed address
// is trimmed but keeps its capitals, and an emptied phone is sent as "" and not left out.
test.each([
  [{}, {}],
  [{ name: " Samira ", email: " SAMIRA@nelvo.test" }, {}],
  [{ email: "S.Alaoui@nelvo.test " }, { email: "S.Alaoui@nelvo.test" }],
  [
    { phone: "", nameAr: "سميرة" },
    { phone: "", name_ar: "سميرة" },
  ],
])("of the identity %j is sent as %j", (typed, body) =>
  expect(identityChanges(me, { ...identityDraft(me), ...typed })).toEqual(body),
);

// `String` stands in for the translation and gives back the key. With all three empty, "again"
// equals "next" and is not wrong.
test("a password lacks what is missing, and the repetition only where it differs", () => {
  expect(wrongFields(passwordIssues({ current: "", next: "", again: "" }, String))).toEqual([
    "current",
    "next",
  ]);
  expect(wrongFields(passwordIssues({ current: "a", next: "b", again: "c" }, String))).toEqual(["again"]);
});

// No rule on length is given, so `length` is null. NOT_COMMON is met, yet the broken NOT_IDENTITY
// makes `common` false; without any list all three are null.
test("a rule that the server says nothing about is neither met nor broken", () => {
  const rules = [
    { rule: "NOT_COMMON", met: true },
    { rule: "NOT_IDENTITY", met: false },
    { rule: "NOT_CURRENT", met: true },
  ];
  expect(ruleLines(rules)).toEqual({ length: null, common: false, others: true });
  expect(ruleLines(undefined)).toEqual({ length: null, common: null, others: null });
});
