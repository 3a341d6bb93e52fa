/*
 * Pins how a payment draft becomes the body that records it, which problems hold it back, and what
 * its preview asks for. The fixtures build on one another: draft gives an empty draft a unit and
 * an amount, cheque adds papers to that, and BASE is the body they are measured against. The
 * method tests switch a draft and switch it back, because its papers and day depend on the draft
 * the form opened with, not just on the last one.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import type { Method } from "@/shell/kits/paymentMethods";
import {
  emptyDraft,
  isPostdated,
  type PaymentDraft,
  paymentBody,
  previewQuery,
  problemsOf,
  withMethod,
} from "./draft";

const RECEIVED = "2025-03-10";
/**
 * Typed with a space and a comma, so the bodies below also show "1 200,5" being sent as "1200.50".
 */
const draft = (fields: Partial<PaymentDraft> = {}): PaymentDraft => ({
  ...emptyDraft(RECEIVED, "u1"),
  amount: "1 200,5",
  ...fields,
});
/**
 * 20 March lies after the receipt on 10 March, so this cheque is post-dated unless a case changes
 * that.
 */
const cheque = (fields: Partial<PaymentDraft> = {}) =>
  draft({ method: "CHEQUE", reference: " 778 ", bank: "BMCE", chequeDate: "2025-03-20", ...fields });

const BASE = {
  unit_id: "u1",
  amount: "1200.50",
  received_on: RECEIVED,
  method: "CASH",
  receipt_language: "fr",
};

test.each([
  ["cash", draft(), BASE],
  ["cash with a cheque's leftovers", cheque({ method: "CASH" }), BASE],
  [
    "a post-dated cheque",
    cheque({ timing: "WHEN_CASHED" }),
    {
      ...BASE,
      method: "CHEQUE",
      reference: "778",
      bank: "BMCE",
      cheque_date: "2025-03-20",
      receipt_timing: "WHEN_CASHED",
    },
  ],
  [
    "a cheque of the same day",
    cheque({ chequeDate: RECEIVED, bank: "" }),
    { ...BASE, method: "CHEQUE", reference: "778", cheque_date: RECEIVED },
  ],
  ["a transfer without a reference", draft({ method: "TRANSFER" }), { ...BASE, method: "TRANSFER" }],
  [
    "all that is optional",
    draft({ paidBy: " Son fils ", note: "Vu", receivedById: "s2" }),
    { ...BASE, paid_by: "Son fils", note: "Vu", received_by_id: "s2" },
  ],
])("the body of %s", (_name, typed, body) => {
  // toEqual passes over undefined keys, which paymentBody leaves for fields without a value;
  // toStrictEqual would fail here.
  expect(paymentBody(typed, "fr")).toEqual(body);
});

test("a replacement and a confirmed duplicate say so", () => {
  expect(paymentBody(draft(), "ar", { replacesId: "p1", confirmDuplicate: true })).toEqual({
    ...BASE,
    receipt_language: "ar",
    replaces_id: "p1",
    confirm_duplicate: true,
  });
});

test.each<[typed: PaymentDraft, problems: string[]]>([
  [emptyDraft(RECEIVED), ["unitId", "amount"]],
  [draft({ amount: "0,00" }), ["amount"]],
  [draft({ amount: "-5" }), ["amount"]],
  [cheque({ reference: "  " }), ["reference"]],
  [draft({ method: "TRANSFER" }), []],
  [draft({ amount: "٥٠٠" }), []],
])("what keeps a draft from being sent (%#)", (typed, problems) => {
  // String stands for the translator: it returns the message key, a non-empty text that marks the
  // field as wrong.
  expect(wrongFields(problemsOf(typed, String))).toEqual(problems);
});

test("another method starts without the papers of the last one, which wait for its return", () => {
  const typed = cheque({ timing: "WHEN_CASHED", paidBy: "Son fils" });
  const context = { opened: typed, today: RECEIVED };
  expect(isPostdated(typed)).toBe(true);
  const byTransfer = withMethod(typed, "TRANSFER", context);
  expect(byTransfer).toEqual(draft({ method: "TRANSFER", paidBy: "Son fils" }));
  expect(withMethod(byTransfer, "CHEQUE", context)).toEqual(typed);
  expect(withMethod(typed, "CASH", { ...context, opened: draft() })).toEqual(draft({ paidBy: "Son fils" }));
});

const TODAY = "2025-04-02";
test.each<[was: Method, becomes: Method, receivedOn: string]>([
  ["CHEQUE", "CASH", TODAY],
  ["CHEQUE", "TRANSFER", TODAY],
  ["CASH", "CHEQUE", RECEIVED],
  ["CASH", "TRANSFER", RECEIVED],
  ["TRANSFER", "CASH", RECEIVED],
])("a %s entered again as %s was received on %s", (was, becomes, receivedOn) => {
  const opened = draft({ method: was });
  const context = { opened, today: TODAY };
  // From cheque to cash, 2025-03-10 is still the opened day, so it becomes today, 2025-04-02. On
  // the way back, today is the expected day for cash, so the opened day returns.
  const typed = withMethod(opened, becomes, context);
  expect(typed).toMatchObject({ method: becomes, receivedOn });
  expect(withMethod(typed, was, context)).toEqual(opened);
  // 12 March is not the day withMethod expects for the opened method, so it counts as the user's
  // own and stays.
  const given = { ...opened, receivedOn: "2025-03-12" };
  expect(withMethod(given, becomes, context).receivedOn).toBe("2025-03-12");
});

test("the preview is asked for a unit and an amount, whatever else is typed", () => {
  expect(previewQuery(emptyDraft(RECEIVED))).toBeNull();
  expect(previewQuery(draft({ amount: "abc" }))).toBeNull();
  // Neither field is part of the query, so typing them gives no reason to ask again.
  expect(previewQuery(draft({ note: "Vu", paidBy: "x" }))).toEqual(previewQuery(draft()));
  expect(previewQuery(cheque())).toEqual({
    unit_id: "u1",
    amount: "1200.50",
    received_on: RECEIVED,
    method: "CHEQUE",
    cheque_date: "2025-03-20",
  });
});
