/*
 * Checks which supplier fields are found wrong and what a supplier's form sends. The first cases
 * lay a few typed values over a valid draft; the others compare whole request bodies, for a
 * company, a person and a stored supplier.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { emptyPayee, type PayeeBody, payeeBody, payeeDraftOf, payeeIssues } from "./payeeDraft";

/**
 * Typed with spaces and a hyphen on purpose: both numbers must pass the check as they are, and go
 * out as bare digits.
 */
const ICE = "001 520-000 000 041";
const RIB = "007 780 0001123400000567 89";

// The ice of a person isn't judged, but the rib still is. The value ending in A has the full 15
// characters, so length alone doesn't suffice.
test.each([
  [{ name: "  " }, ["name"]],
  [{ ice: ICE, rib: RIB }, []],
  [{ ice: "1234", rib: "1234" }, ["ice", "rib"]],
  [{ ice: "00152000000004A" }, ["ice"]],
  [{ ice: "1234", kind: "PERSON" as const }, []],
  [{ rib: "1234", kind: "PERSON" as const }, ["rib"]],
])("a supplier with %j has the faults %j", (typed, faults) => {
  const draft = { ...emptyPayee(), name: "Vitrerie Anfa", ...typed };
  expect(wrongFields(payeeIssues(draft, String))).toEqual(faults);
});

test("a company that becomes a person loses the numbers of a company; an edit never takes an employer back", () => {
  const typed = {
    ...emptyPayee(),
    name: " Ba Lahcen ",
    contactName: "Houda",
    ice: ICE,
    rc: "40112",
    rib: RIB,
  };
  const sent = { name: "Ba Lahcen", rib: "007780000112340000056789", phone: "", note: "" };
  expect(payeeBody(typed, true)).toMatchObject({
    ...sent,
    contact_name: "Houda",
    ice: "001520000000041",
    rc: "40112",
    is_employer: true,
  });
  const person = payeeBody({ ...typed, kind: "PERSON" }, false);
  expect(person).toMatchObject({ ...sent, contact_name: "", ice: null, rc: "", tax_id: "" });
  expect(person.is_employer).toBeUndefined();
});

test("a supplier whose form is sent as it was opened stays as it is", () => {
  // Required makes the compiler ask for the optional fields too, so a field added to the body must
  // join this round trip.
  const known: Required<PayeeBody> = {
    kind: "COMPANY",
    name: "Vitrerie Anfa",
    contact_name: "Houda Rami",
    phone: "0522000001",
    phone_secondary: "0522000002",
    email: "anfa@nelvo.test",
    address: "12, rue des Orangers",
    city: "Casablanca",
    ice: "001520000000041",
    rc: "40112",
    tax_id: "15200041",
    bank_name: "Banque Al Manar",
    rib: "007780000112340000056789",
    note: "Passe le mardi.",
    is_employer: true,
  };
  const payee = { ...known, id: "payee-1", is_active: true, possible_duplicates: [] };
  expect(payeeBody(payeeDraftOf(payee), true)).toEqual(known);
});
