import { balanceState, type DecimalString, unsigned } from "@/core/format";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { useToday } from "@/shell/me";
import type { PaymentStatus } from "./payments";
import type { MoneyMatch } from "./preview";

/** What is special about a payment; nothing for one that simply counts. */
export function useStatusWord() {
  const t = useT("mobile.payment");
  return (status: PaymentStatus) =>
    status === "WAITING" ? t("statusWaiting") : status === "CANCELLED" ? t("statusCancelled") : undefined;
}

/** A signed balance for a sentence that says what its sign means. */
export function useBalance() {
  const { full } = useMoney();
  return (balance: DecimalString) => ({ state: balanceState(balance), amount: full(unsigned(balance)) });
}

/** The sentences about the balance that an act leaves behind. */
export const AFTER = { owes: "afterOwes", advance: "afterAdvance", zero: "afterZero" } as const;

/** Recorded money in one line, to be told from the money being recorded. */
export function useMatchLine() {
  const t = useT("mobile.record");
  const { full } = useMoney();
  const methodWord = useMethodWord();
  const date = useDate();
  return (match: MoneyMatch) =>
    t("match", {
      amount: full(match.amount),
      method: methodWord(match.method),
      date: date(match.received_on, "long"),
      by: match.received_by || "—",
    });
}

/** Said of money that was just recorded, as long as its record can't be read. */
export function useRecordedWords() {
  const t = useT("mobile.receipt");
  const { full } = useMoney();
  const today = useDate()(useToday(), "long");
  return (amount: DecimalString) => inLine(t("recorded", { date: today }), full(amount));
}
