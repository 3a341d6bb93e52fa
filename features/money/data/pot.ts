import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant } from "@/core/format";
import { amountOf, typedAmount } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import { isReason } from "@/shell/kits/form/fields";
import type { OneOf } from "./payments";

/** One year of the common pot, as the records tell it. Gifts to collections lie apart. */
export type PotFigures = {
  year: number;
  at_start: DecimalString;
  paid_by_owners: DecimalString;
  refunded_to_owners: DecimalString;
  spent: DecimalString;
  given_back_by_payees: DecimalString;
  at_end: DecimalString;
  /** The day up to which it is counted. */
  as_of: IsoDay;
  /** `left` is the pot at the end of the month. */
  months: { month: string; money_in: DecimalString; money_out: DecimalString; left: DecimalString }[];
  /** What left the pot, less what payees gave back. */
  by_category: { category: Named; net: DecimalString }[];
  collections: { collection: Named; collected: DecimalString; left: DecimalString }[];
  /** Any other than POT_OPENING_MISSING counts records from before the opening. */
  warnings: { code: OneOf<"POT_OPENING_MISSING">; count?: number }[];
};

/** What the pot held on the day the residence began to keep its books here. */
export type PotOpeningEntry = {
  id: string;
  /** Negative when the pot was overdrawn. */
  amount: DecimalString;
  as_of: IsoDay;
  created_at: IsoInstant;
  /** Nothing when the vendor's support entered it. */
  created_by: { name: string } | null;
  /** Why it was corrected; empty for the first entry. */
  reason: string;
};

export type PotOpening = {
  current: PotOpeningEntry | null;
  /** Every entry there ever was, the current one among them. */
  history: PotOpeningEntry[];
};

export const usePot = (year: number) =>
  useQuery({ queryKey: keys.pot.of(year), queryFn: () => api.get("/pot/", { query: { year } }) });

export const usePotOpening = () =>
  useQuery({ queryKey: keys.pot.opening(), queryFn: () => api.get("/pot/opening/") });

export type OpeningDraft = {
  /** Without a sign, which is a switch of its own. */
  amount: string;
  negative: boolean;
  asOf: IsoDay | "";
  reason: string;
};

export const openingDraftOf = (entry: PotOpeningEntry | null, today: IsoDay): OpeningDraft => ({
  amount: entry ? typedAmount(entry.amount.replace("-", "")) : "",
  negative: entry?.amount.startsWith("-") ?? false,
  asOf: entry?.as_of ?? today,
  reason: "",
});

export const openingIssues = (
  { amount, asOf, reason }: OpeningDraft,
  t: Words<"syndics.pot.opening">,
  office: Words<"mobile.office">,
  corrects: boolean,
): Issues<OpeningDraft> => ({
  amount: (amount.trim().startsWith("-") || amountOf(amount) === null) && t("amountMissing"),
  asOf: !asOf && office("required"),
  reason: corrects && !isReason(reason) && t("reasonMissing"),
});

export type OpeningBody = { amount: DecimalString; as_of: IsoDay };
export type OpeningCorrection = OpeningBody & { reason: string };

export function openingBody(
  { amount, negative, asOf, reason }: OpeningDraft,
  corrects: boolean,
): OpeningBody | OpeningCorrection {
  const size = amountOf(amount) ?? "0.00";
  const signed = negative && size !== "0.00" ? `-${size}` : size;
  return corrects ? { amount: signed, as_of: asOf, reason: reason.trim() } : { amount: signed, as_of: asOf };
}
