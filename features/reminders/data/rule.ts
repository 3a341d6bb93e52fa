import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type DecimalString, type IsoInstant, toWesternDigits } from "@/core/format";
import { amountOf, compare } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";

export type RuleValues = { interval_days: number; minimum_debt: DecimalString };

/** Which units that owe are due for a reminder. The server applies it. */
export type ReminderPolicy = RuleValues & {
  /** What every residence starts with. */
  defaults: RuleValues;
  /** Null as long as nobody changed it. */
  updated_at: IsoInstant | null;
  /** Nobody of the staff: the vendor's support. */
  updated_by: { name: string } | null;
};

export const useReminderPolicy = () =>
  useQuery({ queryKey: keys.reminders.policy(), queryFn: () => api.get("/reminder-policy/") });

const INTERVAL_MIN = 7;
const INTERVAL_MAX = 180;
const MINIMUM_MOST = "100000.00";

/** As typed. */
export type RuleDraft = { interval: string; minimum: string };

function wholeNumber(text: string): number | null {
  const digits = toWesternDigits(text.trim());
  return /^-?\d+$/.test(digits) ? Number(digits) : null;
}

/** One day more or less than what is typed, within what the rule allows. */
export function stepInterval(text: string, step: 1 | -1): string {
  const next = (wholeNumber(text) ?? 30) + step;
  return String(Math.min(INTERVAL_MAX, Math.max(INTERVAL_MIN, next)));
}

export function ruleIssues(
  { interval, minimum }: RuleDraft,
  t: Words<"syndics.reminders.rule">,
): Issues<RuleDraft> {
  const days = wholeNumber(interval);
  const amount = amountOf(minimum);
  return {
    interval:
      (days === null || days < INTERVAL_MIN || days > INTERVAL_MAX) &&
      t("card.intervalWrong", { min: INTERVAL_MIN, max: INTERVAL_MAX }),
    minimum:
      (amount === null || amount.startsWith("-") || compare(amount, MINIMUM_MOST) > 0) &&
      t("card.minimumWrong"),
  };
}

export const ruleBody = ({ interval, minimum }: RuleDraft): RuleValues => ({
  interval_days: wholeNumber(interval) ?? 0,
  minimum_debt: amountOf(minimum) ?? "0.00",
});

export function ruleChanged(values: RuleValues, { interval, minimum }: RuleDraft): boolean {
  const amount = amountOf(minimum);
  return (
    wholeNumber(interval) !== values.interval_days ||
    amount === null ||
    compare(amount, values.minimum_debt) !== 0
  );
}
