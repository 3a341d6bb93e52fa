/*
 * Describes the effect of a payment draft as data instead of drawing it: a tone, the full lines
 * and a brief version. The draft is turned into a preview query, and the resulting balance picks
 * the wording.
 */
import { useT } from "@/core/messages";
import { isReceiptLater, type PaymentDraft, previewQuery } from "../data/draft";
import { usePaymentPreview } from "../data/preview";
import { AFTER, useBalance, useMatchLine } from "../data/words";

/**
 * The keys are the balance states, so a new state needs an entry here as well as in AFTER.
 */
const BRIEF = { owes: "briefOwes", advance: "briefAdvance", zero: "briefZero" } as const;

/** What the payment being typed will do to the unit's account, and recorded ones that look like it. */
export function usePaymentEffect(draft: PaymentDraft, unit: string | undefined, sent: boolean) {
  const t = useT("mobile.record");
  const balance = useBalance();
  const matchLine = useMatchLine();
  const preview = usePaymentPreview(previewQuery(draft), sent);
  // Callers get a plain string until the effect is known, and an object afterwards.
  if (!preview || !unit) return t("previewHint");

  const { state, amount } = balance(preview.balance_after);
  const account = preview.is_postdated ? t("afterPostdated", { unit }) : t(AFTER[state], { unit, amount });
  const receipt = t(isReceiptLater(draft) ? "receiptLater" : "receiptMade");
  const { similar } = preview;
  const alike = similar.length ? [t("similar", { count: similar.length }), ...similar.map(matchLine)] : [];
  return {
    tone: similar.length ? ("warning" as const) : ("success" as const),
    lines: [...alike, `${account} ${receipt}`],
    brief: preview.is_postdated ? account : t(BRIEF[state], { amount }),
  };
}
