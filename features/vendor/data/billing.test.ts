/*
 * Checks the small pure rules behind the vendor's billing pages: which changes are sent, which
 * fields are reported as empty, what an account may do, and which price, amount and terms count.
 * No server or component is involved; plain records go in and the results are compared.
 */
import type { MeRecord } from "@/shell/me";
import { type BillingDraft, billingAccess, billingChanges, billingIssues } from "./billing";
import { aboveZero, priceOf, type SubscriptionSummary } from "./subscription";
import { type LegalDocument, termsOf } from "./terms";

/**
 * The state in which the form opened; the cases below override single fields of it, so whatever
 * they leave out counts as unchanged.
 */
const opened: BillingDraft = {
  legal_name: "Syndicat Les Orangers",
  ice: "002345678000091",
  tax_id: "4021",
  billing_address: "12, rue des Orangers",
  billing_email: "syndic@orangers.test",
  billing_phone: "",
};

// An ICE is compared by its digits, so spaces within it are no change. An emptied `ice` or
// `tax_id` is sent as null, but an emptied e-mail address as an empty text.
test.each<[Partial<BillingDraft>, object]>([
  [{}, {}],
  [{ legal_name: " Syndicat Les Orangers ", billing_phone: " " }, {}],
  [
    { ice: "", tax_id: " " },
    { ice: null, tax_id: null },
  ],
  [{ ice: "002 345 678 000 091" }, {}],
  [{ ice: "001 234 567 000 045" }, { ice: "001234567000045" }],
  [{ billing_email: "" }, { billing_email: "" }],
  [{ billing_phone: " 0522000000" }, { billing_phone: "0522000000" }],
])("typing %p sends %p", (typed, body) =>
  expect(billingChanges(opened, { ...opened, ...typed })).toEqual(body),
);

// Each field is set to a single space, which shows that blanks count as empty and that the other
// four fields are not reported.
test("only the name and the address have to be there", () => {
  const blank = Object.fromEntries(Object.keys(opened).map((field) => [field, " "]));
  expect(billingIssues({ ...opened, ...blank })).toEqual(["legal_name", "billing_address"]);
});

// The first case holds the permission to change and still gives `support`: the support session is
// looked at first. An account that has not loaded may only read.
test.each([
  [{ is_support_session: true, permissions: ["subscription.change"] }, "support"],
  [{ is_support_session: false, permissions: ["subscription.change"] }, "change"],
  [{ is_support_session: false, permissions: ["subscription.see"] }, "read"],
  [undefined, "read"],
])("an account like %p may %s", (me, access) =>
  expect(billingAccess(me as MeRecord | undefined)).toBe(access),
);

// Amounts are decimal texts, so a sign, a zero with decimals, an empty text and a missing value
// each need a case.
test.each([
  ["0.01", true],
  ["+3", true],
  ["0.00", false],
  ["-12.50", false],
  ["", false],
  [undefined, false],
])("%p is owed: %p", (amount, owed) => expect(aboveZero(amount)).toBe(owed));

test("a residence billed by unit has a price per unit, any other one per period", () => {
  // Only the fields that `priceOf` needs are filled in, hence the cast. The unit price is there
  // for both models, so the null for `FLAT` shows that it is not used as a fallback.
  const priced = (pricing_model: string) =>
    priceOf({ plan: { pricing_model }, unit_price: "10.00", cycle_price: null } as SubscriptionSummary);
  expect([priced("PER_UNIT"), priced("FLAT")]).toEqual(["10.00", null]);
});

test("terms that wait to be accepted come before those that were", () => {
  const document = (document_id: string, accepted: boolean, kind = "TERMS") =>
    ({ document_id, kind, accepted, acceptance_required: true }) as LegalDocument;
  // The waiting terms stand last, behind accepted ones, so taking the first match would fail. The
  // privacy document waits too, but is of another kind and must not be chosen.
  const [privacy, old, next] = [document("p", false, "PRIVACY"), document("1", true), document("2", false)];
  expect(termsOf([privacy, old, next])).toBe(next);
  expect(termsOf([privacy, old])).toBe(old);
  expect(termsOf([privacy])).toBeUndefined();
});
