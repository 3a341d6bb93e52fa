import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { digitsOf } from "@/core/format/codes";
import type { MeRecord } from "@/shell/me";

/** Whom the vendor's invoices are made out to. */
export interface BillingDetails {
  legal_name: string;
  ice: string | null;
  tax_id: string | null;
  billing_address: string;
  billing_email: string;
  billing_phone: string | null;
  /** They still have to be completed. */
  missing: boolean;
}

export const BILLING_FIELDS = [
  "legal_name",
  "ice",
  "tax_id",
  "billing_address",
  "billing_email",
  "billing_phone",
] as const;

export type BillingField = (typeof BILLING_FIELDS)[number];

const BILLING_REQUIRED: readonly BillingField[] = ["legal_name", "billing_address"];
/** Left empty, they are sent as null. The e-mail address is sent as an empty text. */
const BILLING_OPTIONAL: readonly BillingField[] = ["ice", "tax_id", "billing_phone"];

/** In characters; an ICE may be typed with the spaces of the paper that it was copied from. */
export const BILLING_MAX: Readonly<Record<BillingField, number>> = {
  legal_name: 200,
  ice: 20,
  tax_id: 20,
  billing_address: 500,
  billing_email: 254,
  billing_phone: 20,
};

export type BillingDraft = Record<BillingField, string>;

export const useBillingDetails = () =>
  useQuery({
    queryKey: keys.subscription.billingDetails(),
    queryFn: () => api.get("/subscription/billing-details/"),
  });

export const billingDraftOf = (details: BillingDetails): BillingDraft => ({
  legal_name: details.legal_name,
  ice: details.ice ?? "",
  tax_id: details.tax_id ?? "",
  billing_address: details.billing_address,
  billing_email: details.billing_email,
  billing_phone: details.billing_phone ?? "",
});

/** The fields that may not stay empty, and are. */
export const billingIssues = (draft: BillingDraft): BillingField[] =>
  BILLING_REQUIRED.filter((field) => !draft[field].trim());

/** Only what has changed. */
export type BillingBody = Partial<Record<BillingField, string | null>>;

/** What has changed since the form opened; blanks around a text are no change. */
export function billingChanges(opened: BillingDraft, draft: BillingDraft): BillingBody {
  const textOf = (details: BillingDraft, field: BillingField) =>
    field === "ice" ? digitsOf(details.ice) : details[field].trim();
  const changed = BILLING_FIELDS.filter((field) => textOf(draft, field) !== textOf(opened, field));
  return Object.fromEntries(
    changed.map((field) => {
      const text = textOf(draft, field);
      return [field, text || !BILLING_OPTIONAL.includes(field) ? text : null];
    }),
  );
}

/** What the account may do with them. The vendor's support changes them in its own administration. */
export function billingAccess(me: MeRecord | undefined): "support" | "change" | "read" {
  if (me?.is_support_session) return "support";
  return me?.permissions.includes("subscription.change") ? "change" : "read";
}
