/*
 * Holds a supplier's refund while it is typed, checks it and turns it into a request body. The
 * choice of expense decides the rest: a tied refund sends the expense's id, a free one sends its
 * own category and building. supplierRefundIssues and supplierRefundBody both ask isTied, so what
 * is demanded and what is sent stay in step.
 */
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import { mustNameBuilding, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";
import type { PickedCategory, PickedPayee } from "@/shell/kits/form/picks";
import { lacksNumber } from "@/shell/kits/paymentMethods";

/** The choice of no expense among those of the supplier. */
export const NO_EXPENSE = "none";

export type SupplierRefundDraft = {
  payee: PickedPayee | null;
  /**
   * As typed, such as "12,5"; amountOf makes "12.50" of it.
   */
  amount: string;
  receivedOn: IsoDay;
  method: "TRANSFER" | "CHEQUE";
  reference: string;
  /** The id of the expense that it is for, or none. */
  expense: string;
  category: PickedCategory | null;
  /** A building's id, or the whole residence. */
  building: string;
  description: string;
};

/**
 * What may be known before the form opens; the other fields start blank or at their defaults.
 */
type Start = Partial<Pick<SupplierRefundDraft, "payee" | "expense" | "building">>;

export const emptySupplierRefund = (receivedOn: IsoDay, start: Start = {}): SupplierRefundDraft => ({
  payee: start.payee ?? null,
  amount: "",
  receivedOn,
  method: "TRANSFER",
  reference: "",
  expense: start.expense ?? NO_EXPENSE,
  category: null,
  building: start.building ?? WHOLE_RESIDENCE,
  description: "",
});

/** It takes its category, building and collection from its expense. */
export const isTied = ({ expense }: SupplierRefundDraft): boolean => expense !== NO_EXPENSE;

/**
 * `allBuildings` tells whether the person may record for the whole residence; without it a free
 * refund must name a building.
 */
export function supplierRefundIssues(
  draft: SupplierRefundDraft,
  t: Words<"mobile.corrections.supplierRefundForm">,
  allBuildings: boolean,
): Issues<SupplierRefundDraft> {
  // A tied refund skips the category and building checks, since supplierRefundBody sends neither
  // for it.
  const isFree = !isTied(draft);
  return {
    payee: !draft.payee && t("issue.payee"),
    amount: !isPositive(amountOf(draft.amount)) && t("issue.amount"),
    reference: lacksNumber(draft) && t("issue.reference"),
    category: isFree && !draft.category && t("issue.category"),
    building: isFree && mustNameBuilding(draft.building, allBuildings) && t("issue.building"),
    description: !draft.description.trim() && t("issue.description"),
  };
}

export type SupplierRefundBody = {
  payee_id: string;
  amount: DecimalString;
  received_on: IsoDay;
  method: SupplierRefundDraft["method"];
  reference?: string;
  description: string;
  expense_id?: string;
  /** Of money that no expense tells the place of. */
  category_id?: string;
  /**
   * Left out for the whole residence, and for a tied refund even when the draft names a building.
   */
  building_id?: string;
  credit_note_file_id?: string;
};

/**
 * Expects a draft without issues: a missing payee would become "" and an unreadable amount "0.00",
 * and supplierRefundIssues reports both.
 */
export function supplierRefundBody(
  draft: SupplierRefundDraft,
  creditNoteId: string | undefined,
): SupplierRefundBody {
  const { payee, category, building } = draft;
  // Exactly one side is filled: with expense "expense-7" only expense_id goes out, with NO_EXPENSE
  // only the category and perhaps a building.
  const isFree = !isTied(draft);
  return {
    payee_id: payee?.id ?? "",
    amount: amountOf(draft.amount) ?? "0.00",
    received_on: draft.receivedOn,
    method: draft.method,
    reference: draft.reference.trim() || undefined,
    description: draft.description.trim(),
    expense_id: isFree ? undefined : draft.expense,
    category_id: isFree ? category?.id : undefined,
    building_id: isFree && building !== WHOLE_RESIDENCE ? building : undefined,
    credit_note_file_id: creditNoteId,
  };
}
