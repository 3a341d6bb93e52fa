import { balanceState, type DecimalString, ltr, unsigned } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { isMethod, type PaymentStatus } from "./payments";
import type { MoneyMatch } from "./preview";

/** How the money came; a method that the app doesn't know is shown as the server names it. */
export function useMethodWord() {
  const t = useT("syndics.home.method");
  return (method: string) => (isMethod(method) ? t(method) : method);
}

/** What is special about a payment; nothing for one that simply counts. */
export function useStatusWord() {
  const t = useT("mobile.payment");
  return (status: PaymentStatus) =>
    status === "WAITING" ? t("statusWaiting") : status === "CANCELLED" ? t("statusCancelled") : undefined;
}

/** An amount for the middle of a sentence, in its own reading order. */
export function useAmount() {
  const { full } = useMoney();
  return (amount: DecimalString) => ltr(full(amount));
}

/** A signed balance for a sentence that says what its sign means. */
export function useBalance() {
  const amount = useAmount();
  return (balance: DecimalString) => ({ state: balanceState(balance), amount: amount(unsigned(balance)) });
}

/** The sentences about the balance that an act leaves behind. */
export const AFTER = { owes: "afterOwes", advance: "afterAdvance", zero: "afterZero" } as const;

/** Recorded money in one line, to be told from the money being recorded. */
export function useMatchLine() {
  const t = useT("mobile.record");
  const amount = useAmount();
  const methodWord = useMethodWord();
  const date = useDate();
  return (match: MoneyMatch) =>
    t("match", {
      amount: amount(match.amount),
      method: methodWord(match.method),
      date: date(match.received_on, "long"),
      by: match.received_by || "—",
    });
}
