import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePreview } from "@/shell/kits/form/preview";
import type { Method } from "@/shell/kits/paymentMethods";
import type { PreviewQuery } from "./draft";
import type { OneOf } from "./payments";

/** Recorded money that looks like the money being recorded. */
export type MoneyMatch = {
  amount: DecimalString;
  method: OneOf<Method>;
  received_on: IsoDay;
  /** May be empty. */
  received_by: string | null;
};

/** What recording a payment would do to the unit's account. */
export type PaymentPreview = {
  balance_before: DecimalString;
  balance_after: DecimalString;
  /** The account does not move before the cheque is cashed. */
  is_postdated: boolean;
  similar: MoneyMatch[];
};

/**
 * The unit's account after the payment being typed. Nothing is asked once the payment is on its way: it would be
 * found among those that look like it.
 */
export const usePaymentPreview = (typed: PreviewQuery | null, sent: boolean) =>
  usePreview(typed, {
    queryKey: keys.payments.preview(),
    read: (query, signal) => api.get("/payments/preview/", { query, signal }),
    sent,
  }).data;
