/*
 * Checks how the text typed for an owner becomes a request body, which fields are refused, and
 * which text is enough for a lookup. The stored record is turned into a draft and compared with
 * edited copies of it. Where messages are needed, `String` stands in for the translations: it
 * gives back the message key, which is enough to mark a field as wrong.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import {
  createOwnerBody,
  emptyOwner,
  lookupBody,
  ownerDraftOf,
  ownerIssues,
  ownerMatches,
  patchOwnerBody,
} from "./ownerDraft";
import type { OwnerRecord } from "./owners";

const stored: OwnerRecord = {
  id: "o1",
  kind: "PERSON",
  name: "Nadia Alami",
  contact_person: null,
  phone: "0612345678",
  second_phone: null,
  email: "nadia@example.com",
  id_card_number: "AB1234",
  ice: null,
  rc_number: null,
  address: null,
  lives_abroad: null,
  note: "",
  units: [],
  access_state: "NONE",
  access: null,
};

test("a new owner is sent with what is known of them", () => {
  const draft = { ...emptyOwner(), name: " Nadia ", phone: "06 12", abroad: "false" } as const;
  // Without confirmation `confirm_duplicate` is present but undefined; `toEqual` overlooks that,
  // `toStrictEqual` would not.
  expect(createOwnerBody(draft, false)).toEqual({
    kind: "PERSON",
    name: "Nadia",
    phone: "06 12",
    lives_abroad: false,
  });
  expect(createOwnerBody(emptyOwner(), true)).toEqual({ kind: "PERSON", name: "", confirm_duplicate: true });
});

test("a company has registrations, a person an identity card", () => {
  const all = {
    ...emptyOwner(),
    name: "X",
    idCardNumber: "AB1",
    ice: "001 2-34",
    rcNumber: "9",
    contactPerson: "Y",
  };
  // What was typed for a company stays in the draft, yet is left out of a person's body.
  expect(createOwnerBody(all, false)).toEqual({ kind: "PERSON", name: "X", id_card_number: "AB1" });
  expect(createOwnerBody({ ...all, kind: "COMPANY" }, false)).toEqual({
    kind: "COMPANY",
    name: "X",
    contact_person: "Y",
    ice: "001234",
    rc_number: "9",
  });
});

test("a stored owner is sent with what changed, a cleared field as nothing", () => {
  const draft = ownerDraftOf(stored);
  expect(patchOwnerBody(stored, draft)).toEqual({});
  // The blank e-mail is trimmed to nothing and sent as null, which differs from the stored
  // address; leaving the key out would mean no change.
  expect(patchOwnerBody(stored, { ...draft, email: " ", abroad: "true" })).toEqual({
    email: null,
    lives_abroad: true,
  });
});

// The accepted number has 15 digits once spaces and hyphens are gone. The last one has 15
// characters but only 14 digits, so counting characters would let it through. An empty field is no
// mistake.
test.each([
  ["", false],
  ["001 234-567 000 089", false],
  ["00123456700008", true],
  ["00123456700008A", true],
])("the ICE %p is wrong: %p", (ice, wrong) => {
  const person = { ...emptyOwner(), name: "X", ice };
  expect(wrongFields(ownerIssues({ ...person, kind: "COMPANY" }, String, String))).toEqual(
    wrong ? ["ice"] : [],
  );
  expect(wrongFields(ownerIssues(person, String, String))).toEqual([]);
});

test("a phone field with two numbers in it is refused, not cut", () => {
  // 10 digits, 3 characters between and 10 digits make 23, over the limit of 20.
  const both = { ...emptyOwner(), name: "X", secondPhone: "0661556678 / 0537123456" };
  expect(wrongFields(ownerIssues(both, String, String))).toEqual(["secondPhone"]);
});

// Arabic digits are converted only to be counted, and sent as typed. Eight digits are too few for
// a phone and are not tried as an identity card instead.
test.each([
  ["+212 (0)6 12 34 56 78", { phone: "+212 6 12 34 56 78" }],
  ["+212 6 12-34.56 78", { phone: "+212 6 12-34.56 78" }],
  ["٠٦١٢٣٤٥٦٧٨", { phone: "٠٦١٢٣٤٥٦٧٨" }],
  ["06123456", null],
  [" AB12 ", { id_card_number: "AB12" }],
  ["AB1", null],
  ["  ", null],
])("looking up %p asks for %p", (text, body) => {
  expect(lookupBody(text)).toEqual(body);
});

test("a refusal without matches names nobody", () => {
  expect(ownerMatches({ matches: [null, { name: null }, { name: "Nadia" }] })).toEqual([{ name: "Nadia" }]);
  expect(ownerMatches({ matches: "Nadia" })).toEqual([]);
  expect(ownerMatches({})).toEqual([]);
});
