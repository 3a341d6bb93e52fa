/*
 * Tests the contract form and the renewal as plain functions: which fields are refused, what goes
 * into a body and which changes an edit sends. String serves as the translator, so a message is
 * simply its key, and wrongFields reduces the issues to field names.
 */
import { changesOf, wrongFields } from "@/shell/kits/form/draft";
import {
  type ContractDraft,
  contractBody,
  contractIssues,
  emptyContract,
  resetsWarning,
} from "./contractDraft";
import { renewalBody, renewalIssues } from "./contractRenewal";

/**
 * Valid as it is, so a case fails only for the fields it overrides. The rest comes from
 * emptyContract: no renewal, a term of "12", no notice and no amount.
 */
const GOOD: ContractDraft = {
  ...emptyContract({ id: "p1", name: "Ascenseurs" }),
  title: "Entretien",
  startsOn: "2025-01-01",
};

// The cases sit on the limits: an end on the first day is refused and the day after passes, and a
// term of "61" is wrong only once the contract renews itself.
test.each<[Partial<ContractDraft>, string[]]>([
  [{}, []],
  [{ payee: null, title: " ", startsOn: "" }, ["payee", "title", "startsOn"]],
  [{ endsOn: "2025-01-01" }, ["endsOn"]],
  [{ endsOn: "2025-01-02" }, []],
  [{ autoRenews: true }, ["endsOn"]],
  [{ notice: "365" }, []],
  [{ notice: "366" }, ["notice"]],
  [{ notice: "1.5" }, ["notice"]],
  [{ term: "61" }, []],
  [{ term: "61", autoRenews: true, endsOn: "2025-12-31" }, ["term"]],
  [{ term: "0", autoRenews: true, endsOn: "2025-12-31" }, ["term"]],
  [{ amount: "0" }, ["amount"]],
])("%j is wrong in %j", (fields, issues) => {
  expect(wrongFields(contractIssues({ ...GOOD, ...fields }, String))).toEqual(issues);
});

test("what is empty or switched off goes out as nothing, and a notice of 0 days as 0", () => {
  expect(contractBody({ ...GOOD, notice: "0" })).toMatchObject({
    building_id: null,
    ends_on: null,
    renewal_term_months: null,
    notice_days: 0,
    expected_amount: null,
    amount_period: null,
  });
});

test("an edit sends what changed, and says when the warning moves", () => {
  const before = { ...GOOD, autoRenews: true, endsOn: "2025-12-31", amount: "1 800,00" };
  // Both drafts become bodies before they are compared, so "1 800,00" and "1800" count as the same
  // amount and only the note is left as a change.
  const changes = (after: Partial<ContractDraft>) =>
    changesOf(contractBody(before), contractBody({ ...before, ...after }));
  expect(changes({ note: "Vu", amount: "1800" })).toEqual({ note: "Vu" });
  expect(resetsWarning(changes({ note: "Vu" }))).toBe(false);
  // One switch changes two fields, because the term goes from 12 to null with it.
  expect(changes({ autoRenews: false })).toEqual({ auto_renews: false, renewal_term_months: null });
  expect(resetsWarning(changes({ notice: "30" }))).toBe(true);
});

test("a renewal has an amount with its period, or neither", () => {
  const draft = { endsOn: "", amount: "2 000,00", period: "MONTHLY" } as const;
  expect(renewalBody(draft)).toEqual({
    ends_on: null,
    expected_amount: "2000.00",
    amount_period: "MONTHLY",
  });
  expect(wrongFields(renewalIssues({ ...draft, amount: "-5", period: "none" }, String))).toEqual([
    "amount",
    "period",
  ]);
  expect(wrongFields(renewalIssues({ ...draft, amount: " ", period: "none" }, String))).toEqual([]);
  expect(renewalBody({ ...draft, amount: "" })).toMatchObject({ expected_amount: null, amount_period: null });
});
