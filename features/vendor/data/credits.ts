import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import type { VendorPaymentMethod } from "./subscription";

export type CreditReason = "BILLING_ERROR" | "CANCELLATION" | "GOODWILL" | "OTHER" | "PLAN_CHANGE";

/** It makes an invoice smaller, or cancels it. */
export interface VendorCreditNote {
  number: string;
  invoice_number: string;
  reason_code: CreditReason;
  issue_date: IsoDay;
  total_incl_tax: DecimalString;
}

/** Money that the vendor received from the residence. */
export interface VendorPayment {
  method: VendorPaymentMethod;
  reference: string | null;
  received_on: IsoDay;
  status: "RECORDED" | "REVERSED";
  /** What no invoice has taken yet. */
  unallocated: DecimalString;
  receipt_number: string | null;
  amount: DecimalString;
}

export const useCreditNotes = () =>
  usePages(keys.subscription.creditNotes(), (query) => api.get("/subscription/credit-notes/", { query }));

export const useVendorPayments = () =>
  usePages(keys.subscription.payments(), (query) => api.get("/subscription/payments/", { query }));

/** The number of its receipt; a payment that was taken back has none to show. */
export const receiptOf = ({ status, receipt_number }: VendorPayment): string | null =>
  status === "RECORDED" ? receipt_number : null;
