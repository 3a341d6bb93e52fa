/*
 * Holds a refund while it is being typed and turns it into the request that records it. A draft
 * starts from emptyRefund, withUnit puts in the payee when a unit is picked, refundIssues tells
 * what still keeps it from being sent, and refundBody builds the request from the same fields. The
 * functions keep no state: a change gives a new draft and leaves the old one as it was.
 */
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import type { PickedUnit } from "@/shell/kits/form/picks";
import { lacksNumber } from "@/shell/kits/paymentMethods";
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

/**
 * A field that is in order yields false instead of a message. Texts are trimmed before the test,
 * so a reason made of spaces alone counts as missing.
 */
export const refundIssues = (
  draft: RefundDraft,
  t: Words<"mobile.corrections.refundForm">,
): Issues<RefundDraft> => ({
  unit: !draft.unit && t("issue.unit"),
  amount: !isPositive(amountOf(draft.amount)) && t("issue.amount"),
  reference: lacksNumber(draft) && t("issue.reference"),
  paidTo: !draft.paidTo.trim() && t("issue.paidTo"),
  reason: !draft.reason.trim() && t("issue.reason"),
});

export type RefundBody = {
  unit_id: string;
  amount: DecimalString;
  refunded_on: IsoDay;
  method: RefundMethod;
  reference?: string;
  paid_to: string;
  reason: string;
};

/**
 * Meant for a draft in which refundIssues found nothing. The fallbacks for unit and amount satisfy
 * the types and report no error, so an unfinished draft would pass through here unnoticed.
 */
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
  // If paidTo still equals the old unit's name, the new unit's name replaces it; a payee typed by
  // hand stays.
  return { ...draft, unit, paidTo: isTyped ? draft.paidTo : (unit.name ?? "") };
}
