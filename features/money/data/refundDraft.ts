import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { PickedUnit } from "@/shell/kits/picks";
import type { RefundMethod } from "./refunds";

export type RefundDraft = {
  unit: PickedUnit | null;
  amount: string;
  refundedOn: IsoDay;
  method: RefundMethod;
  reference: string;
  paidTo: string;
  reason: string;
};

export const emptyRefund = (refundedOn: IsoDay): RefundDraft => ({
  unit: null,
  amount: "",
  refundedOn,
  method: "TRANSFER",
  reference: "",
  paidTo: "",
  reason: "",
});

type RefundIssue = "unit" | "amount" | "reference" | "paidTo" | "reason";

export function refundIssues(draft: RefundDraft): RefundIssue[] {
  const issues: (RefundIssue | false)[] = [
    !draft.unit && "unit",
    !isPositive(amountOf(draft.amount)) && "amount",
    draft.method === "CHEQUE" && !draft.reference.trim() && "reference",
    !draft.paidTo.trim() && "paidTo",
    !draft.reason.trim() && "reason",
  ];
  return issues.filter((issue) => issue !== false);
}

export type RefundBody = {
  unit_id: string;
  amount: DecimalString;
  refunded_on: IsoDay;
  method: RefundMethod;
  reference?: string;
  paid_to: string;
  reason: string;
};

export function refundBody(draft: RefundDraft): RefundBody {
  return {
    unit_id: draft.unit?.id ?? "",
    amount: amountOf(draft.amount) ?? "0.00",
    refunded_on: draft.refundedOn,
    method: draft.method,
    reference: draft.reference.trim() || undefined,
    paid_to: draft.paidTo.trim(),
    reason: draft.reason.trim(),
  };
}

/** The unit's advance is asked for before there is an amount. */
export function previewAmount(typed: string): DecimalString {
  const amount = amountOf(typed);
  return isPositive(amount) ? amount : "0.00";
}

/** The owner is the one who gets the money, unless somebody else was named before. */
export function withUnit(draft: RefundDraft, unit: PickedUnit): RefundDraft {
  // The name that came with another unit is that owner's, not this one's.
  const isTyped = draft.paidTo.trim() !== "" && draft.paidTo !== draft.unit?.name;
  return { ...draft, unit, paidTo: isTyped ? draft.paidTo : (unit.name ?? "") };
}
