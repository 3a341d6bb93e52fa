import type { DecimalString, IsoDay, Language } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import { lacksNumber, type Method } from "@/shell/kits/paymentMethods";
import type { ReceiptTiming } from "./payments";

/** Money received from an owner, as it is being typed. */
export type PaymentDraft = {
  unitId: string | null;
  amount: string;
  receivedOn: IsoDay;
  method: Method;
  reference: string;
  bank: string;
  /** Empty: the cheque bears the day of its handing over. */
  chequeDate: IsoDay | "";
  timing: ReceiptTiming;
  /** Empty: the owner. */
  paidBy: string;
  note: string;
  /** Empty: the signed-in user. */
  receivedById: string;
};

const NO_PAPER = { reference: "", bank: "", chequeDate: "", timing: "AT_HANDOVER" } as const;

export const emptyDraft = (receivedOn: IsoDay, unitId: string | null = null): PaymentDraft => ({
  unitId,
  amount: "",
  receivedOn,
  method: "CASH",
  ...NO_PAPER,
  paidBy: "",
  note: "",
  receivedById: "",
});

/**
 * What was typed about a cheque says nothing about a transfer; back at the method that the form opened with, its papers are
 * there again. A payment that is entered again keeps its day, however it was typed wrongly. Only what comes in place of a
 * cheque came today: the cheque was returned unpaid. A day that the user gave stays.
 */
export function withMethod(
  draft: PaymentDraft,
  method: Method,
  { opened, today }: { opened: PaymentDraft; today: IsoDay },
): PaymentDraft {
  if (method === draft.method) return draft;
  const { reference, bank, chequeDate, timing } = opened;
  const papers = method === opened.method ? { reference, bank, chequeDate, timing } : NO_PAPER;
  const dayOf = (by: Method) => (opened.method === "CHEQUE" && by !== "CHEQUE" ? today : opened.receivedOn);
  const receivedOn = draft.receivedOn === dayOf(draft.method) ? dayOf(method) : draft.receivedOn;
  return { ...draft, method, ...papers, receivedOn };
}

/** A cheque that the bank will only pay later: it waits, and the unit owes the same until then. */
export const isPostdated = ({ method, chequeDate, receivedOn }: PaymentDraft) =>
  method === "CHEQUE" && chequeDate > receivedOn;

/** The receipt is made when the bank has paid. */
export const isReceiptLater = (draft: PaymentDraft) => isPostdated(draft) && draft.timing === "WHEN_CASHED";

export const problemsOf = (
  draft: PaymentDraft,
  t: Words<"mobile.record">,
  needsPaidBy = false,
): Issues<PaymentDraft> => ({
  unitId: draft.unitId === null && t("problem.unit"),
  amount: !isPositive(amountOf(draft.amount)) && t("problem.amount"),
  reference: lacksNumber(draft) && t("problem.reference"),
  paidBy: needsPaidBy && !draft.paidBy.trim() && t("problem.paidBy"),
});

/** Money from an owner as it is recorded, be it a payment or a gift. */
export type MoneyBody = {
  unit_id: string;
  amount: DecimalString;
  received_on: IsoDay;
  method: Method;
  receipt_language: Language;
  paid_by?: string;
  note?: string;
  received_by_id?: string;
  reference?: string;
  bank?: string;
  cheque_date?: IsoDay;
  receipt_timing?: ReceiptTiming;
  confirm_duplicate?: true;
};
export type PaymentBody = MoneyBody & { replaces_id?: string };
export type ContributionBody = MoneyBody & { collection_id: string };

/** Only the fields of the chosen method are sent, whatever the draft still holds. */
function moneyBody(draft: PaymentDraft, language: Language, confirmDuplicate?: boolean): MoneyBody {
  const byCheque = draft.method === "CHEQUE";
  return {
    unit_id: draft.unitId ?? "",
    amount: amountOf(draft.amount) ?? "0.00",
    received_on: draft.receivedOn,
    method: draft.method,
    receipt_language: language,
    paid_by: draft.paidBy.trim() || undefined,
    note: draft.note.trim() || undefined,
    received_by_id: draft.receivedById || undefined,
    reference: draft.method === "CASH" ? undefined : draft.reference.trim() || undefined,
    bank: (byCheque && draft.bank.trim()) || undefined,
    cheque_date: (byCheque && draft.chequeDate) || undefined,
    receipt_timing: isPostdated(draft) ? draft.timing : undefined,
    confirm_duplicate: confirmDuplicate || undefined,
  };
}

type PaymentOptions = { replacesId?: string; confirmDuplicate?: boolean };

export const paymentBody = (
  draft: PaymentDraft,
  language: Language,
  { replacesId, confirmDuplicate }: PaymentOptions = {},
): PaymentBody => {
  const body: PaymentBody = moneyBody(draft, language, confirmDuplicate);
  body.replaces_id = replacesId;
  return body;
};

export const contributionBody = (
  draft: PaymentDraft,
  language: Language,
  collectionId: string,
  { confirmDuplicate }: Pick<PaymentOptions, "confirmDuplicate"> = {},
): ContributionBody => ({
  ...moneyBody(draft, language, confirmDuplicate),
  collection_id: collectionId,
});

export type PreviewQuery = Pick<MoneyBody, "unit_id" | "amount" | "received_on" | "method" | "cheque_date">;

/** What the server needs to foretell the unit's balance; nothing until there is a unit and an amount. */
export function previewQuery(draft: PaymentDraft): PreviewQuery | null {
  const amount = amountOf(draft.amount);
  if (draft.unitId === null || amount === null || !isPositive(amount)) return null;
  return {
    unit_id: draft.unitId,
    amount,
    received_on: draft.receivedOn,
    method: draft.method,
    cheque_date: (draft.method === "CHEQUE" && draft.chequeDate) || undefined,
  };
}
