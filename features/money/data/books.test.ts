/*
 * Checks what the drafts of the pot's opening, a refund, a collection and a deposit turn into:
 * which fields are reported as wrong, and the exact body that is sent. The functions are called
 * directly, with no screen and no request. `String` takes the place of the functions that word a
 * message, so the checks rest on the names of the wrong fields and not on any wording.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { collectionBody, collectionIssues, EMPTY_COLLECTION } from "./collectionDraft";
import { depositBody } from "./deposits";
import { openingBody, openingDraftOf, openingIssues, type PotOpeningEntry } from "./pot";
import { emptyRefund, previewAmount, refundBody, refundIssues, withUnit } from "./refundDraft";

/**
 * A fixed day, so the dates in the expected bodies don't depend on when the tests run.
 */
const TODAY = "2026-03-10";

describe("the opening of the pot", () => {
  const entry: PotOpeningEntry = {
    id: "1",
    amount: "-1500.00",
    as_of: "2024-01-01",
    created_at: "2024-01-02T09:00:00Z",
    created_by: null,
    reason: "",
  };

  // The sign moves from the amount into `negative` when the draft is made, and back into the
  // amount when the body is.
  test("an overdrawn one is corrected without a sign in its text", () => {
    const draft = openingDraftOf(entry, TODAY);
    expect(draft).toMatchObject({ amount: "1\u202f500,00", negative: true, asOf: "2024-01-01" });
    // Blanks at the end don't help a short reason: "ab " is still reported. The last argument is
    // true for a correction; where it is false, below, an empty reason passes.
    expect(wrongFields(openingIssues({ ...draft, reason: "ab " }, String, String, true))).toEqual(["reason"]);
    expect(openingBody({ ...draft, reason: " Oubli " }, true)).toEqual({
      amount: "-1500.00",
      as_of: "2024-01-01",
      reason: "Oubli",
    });
  });

  // Zero stays "0.00" even when marked negative, and never becomes "-0.00".
  test.each([
    ["0", true, "0.00"],
    ["12,5", true, "-12.50"],
    ["12,5", false, "12.50"],
  ])("%s, negative: %s", (amount, negative, sent) => {
    const draft = { ...openingDraftOf(null, TODAY), amount, negative };
    expect(wrongFields(openingIssues(draft, String, String, false))).toEqual([]);
    expect(openingBody(draft, false)).toEqual({ amount: sent, as_of: TODAY });
  });

  // A typed minus is refused because `negative` alone carries the sign.
  test.each(["", " -5", "cinq"])("%j is no amount", (amount) => {
    expect(
      wrongFields(openingIssues({ ...openingDraftOf(null, TODAY), amount }, String, String, false)),
    ).toEqual(["amount"]);
  });
});

describe("a refund", () => {
  const unit = { id: "u1", reference: "A1", name: "Ghita Rami" };

  test("goes to the unit's contact, unless somebody else was named", () => {
    // A name of blanks counts as nobody named. The last case tells a name filled in from a unit
    // from one typed by hand: the first gives way when another unit is chosen.
    const draft = emptyRefund(TODAY);
    expect(withUnit({ ...draft, paidTo: " " }, unit).paidTo).toBe("Ghita Rami");
    expect(withUnit({ ...draft, paidTo: "Son fils" }, unit).paidTo).toBe("Son fils");
    expect(withUnit(draft, { ...unit, name: null }).paidTo).toBe("");
    const other = { id: "u2", reference: "A2", name: "Omar Tazi" };
    expect(withUnit(withUnit(draft, unit), other).paidTo).toBe("Omar Tazi");
  });

  test("a cheque needs its number, a transfer may do without a reference", () => {
    const draft = { ...withUnit(emptyRefund(TODAY), unit), amount: "1 200,5", reason: "Lot vendu " };
    expect(wrongFields(refundIssues({ ...draft, method: "CHEQUE" }, String))).toEqual(["reference"]);
    expect(wrongFields(refundIssues(draft, String))).toEqual([]);
    // `toEqual` passes over keys that are undefined, so an empty reference needs no place in the
    // expected body.
    expect(refundBody(draft)).toEqual({
      unit_id: "u1",
      amount: "1200.50",
      refunded_on: TODAY,
      method: "TRANSFER",
      paid_to: "Ghita Rami",
      reason: "Lot vendu",
    });
    // The order counts here, as `toEqual` compares lists place by place.
    expect(wrongFields(refundIssues(emptyRefund(TODAY), String))).toEqual([
      "unit",
      "amount",
      "paidTo",
      "reason",
    ]);
    // A preview gets a figure even while the text is empty, zero or negative: all of these become
    // "0.00".
    expect(["", "0", "-5", "12"].map(previewAmount)).toEqual(["0.00", "0.00", "0.00", "12.00"]);
  });
});

test("a collection may suggest nothing, but not nothing at all", () => {
  const draft = { ...EMPTY_COLLECTION, name: " Arbres ", note: " " };
  expect(wrongFields(collectionIssues(draft, String))).toEqual([]);
  expect(collectionBody(draft)).toEqual({ name: "Arbres" });
  expect(collectionBody({ ...draft, building: "b1", suggested: "150" })).toEqual({
    name: "Arbres",
    building_id: "b1",
    suggested_amount: "150.00",
  });
  // An empty suggestion passes, as above, but a typed one must be a positive amount.
  for (const suggested of ["0", "-5", "peu"])
    expect(wrongFields(collectionIssues({ ...draft, name: " ", suggested }, String))).toEqual([
      "name",
      "suggested",
    ]);
});

test("a deposit names its cash by what brought it in", () => {
  // A payment and a contribution share the id "7" on purpose: the kind alone decides which list it
  // goes to, and each list keeps the order of the items.
  const items = [
    { kind: "CONTRIBUTION", id: "7" },
    { kind: "PAYMENT", id: "7" },
    { kind: "PAYMENT", id: "2" },
  ] as const;
  expect(depositBody({ depositedOn: TODAY, bankReference: " BV1 ", note: " " }, items)).toEqual({
    deposited_on: TODAY,
    bank_reference: "BV1",
    payment_ids: ["7", "2"],
    contribution_ids: ["7"],
  });
});
