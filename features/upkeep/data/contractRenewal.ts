/*
 * Holds the draft of a renewal, its checks and its request body. The draft takes over the old
 * price but leaves the end empty, and amount and period go out as a pair or not at all.
 */
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import type { AmountPeriod, Contract } from "./contracts";

/**
 * Takes the place of a null period in the draft; renewalBody turns it back into null.
 */
export const NO_PERIOD = "none";

export type RenewalDraft = {
  /** Empty for a contract without an end. */
  endsOn: IsoDay;
  /** As typed. */
  amount: string;
  period: AmountPeriod | typeof NO_PERIOD;
};

/** The new contract starts from the price of the old one. */
export const renewalDraftOf = (
  { expected_amount: amount, amount_period: period }: Pick<Contract, "expected_amount" | "amount_period">,
  figure: (amount: DecimalString) => string,
): RenewalDraft => ({
  endsOn: "",
  amount: amount === null ? "" : figure(amount),
  period: period ?? NO_PERIOD,
});

/**
 * A blank amount passes whatever the period is. A typed one has to be positive and have a period,
 * so "-5" with "none" is wrong in both fields.
 */
export const renewalIssues = (
  { amount, period }: RenewalDraft,
  t: Words<"syndics.contracts.dialogs.renew">,
): Issues<RenewalDraft> =>
  amount.trim()
    ? {
        amount: !isPositive(amountOf(amount)) && t("amountBad"),
        period: period === NO_PERIOD && t("periodMissing"),
      }
    : {};

export type RenewalBody = {
  ends_on: IsoDay | null;
  expected_amount: DecimalString | null;
  amount_period: AmountPeriod | null;
};

/**
 * A period left over beside a blank amount is dropped.
 */
export function renewalBody({ endsOn, amount, period }: RenewalDraft): RenewalBody {
  const isPriced = !!amount.trim();
  return {
    ends_on: endsOn || null,
    expected_amount: isPriced ? amountOf(amount) : null,
    amount_period: isPriced && period !== NO_PERIOD ? period : null,
  };
}
