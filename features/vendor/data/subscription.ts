import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { isPositive } from "@/core/format/amounts";

export type VendorPaymentMethod = "CARD" | "CASH" | "CHEQUE" | "TRANSFER";

/** How the vendor is paid: there is no paying from the app. */
export interface PaymentInstructions {
  bank_name: string | null;
  bank_branch: string | null;
  beneficiary: string | null;
  beneficiary_ice: string | null;
  rib: string | null;
  reference_to_quote: string | null;
  methods: VendorPaymentMethod[];
}

/** What the residence has subscribed to, and what it owes for it. */
export interface SubscriptionSummary {
  plan: { name: string; pricing_model: "FLAT" | "GRADUATED" | "PER_UNIT" | "TIERED" };
  status: "ACTIVE" | "CANCELLED";
  residence_status: "ACTIVE" | "CANCELLED" | "PAST_DUE";
  billing_cycle: "MONTHLY" | "QUARTERLY" | "YEARLY";
  /** Prices are without tax. */
  unit_price: DecimalString | null;
  cycle_price: DecimalString | null;
  active_units: number;
  minimum_billable_units: number;
  current_period: { start: IsoDay; end: IsoDay };
  renewal: { auto_renew: boolean; ends_on: IsoDay | null };
  discount: { percent: number | string; ends_on: IsoDay | null } | null;
  payment_terms_days: number;
  next_invoice: {
    date: IsoDay | null;
    estimate_excl_tax: DecimalString | null;
    estimate_vat: DecimalString | null;
    estimate_incl_tax: DecimalString | null;
  };
  amount_due: DecimalString;
  billed_to: {
    legal_name: string | null;
    ice: string | null;
    billing_address: string | null;
    billing_email: string | null;
  };
  payment_instructions: PaymentInstructions;
  contact: { phone: string | null; email: string | null };
}

export interface NoSubscription {
  last_ended_on: IsoDay | null;
}

export const useSubscription = () =>
  useQuery({ queryKey: keys.subscription.summary(), queryFn: () => api.get("/subscription/") });

export const isSubscription = (answer: SubscriptionSummary | NoSubscription): answer is SubscriptionSummary =>
  "plan" in answer;

/** Whether an amount is owed, or there is any of it. */
export const aboveZero = (amount: DecimalString | null | undefined): amount is DecimalString =>
  isPositive(amount ?? null);

/** The price by which the residence is billed; there may be none yet. */
export const priceOf = ({ plan, unit_price, cycle_price }: SubscriptionSummary): DecimalString | null =>
  plan.pricing_model === "PER_UNIT" ? unit_price : cycle_price;
