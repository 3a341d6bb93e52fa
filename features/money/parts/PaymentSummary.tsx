/*
 * Builds the lines and tone that MoneySummary shows while a payment is typed. The draft becomes a
 * preview query, the preview gives the balance afterwards, and the state of that balance picks the
 * sentence about the account. Until both the preview and the unit's reference are there, a neutral
 * hint takes their place.
 */
import type { ComponentProps } from "react";
import { useT } from "@/core/messages";
import type { Submit } from "@/shell/kits/form";
import { isReceiptLater, type PaymentDraft, previewQuery } from "../data/draft";
import { usePaymentPreview } from "../data/preview";
import { AFTER, useBalance, useMatchLine } from "../data/words";
import { MoneySummary } from "./MoneySummary";

type Props = {
  form: ComponentProps<typeof MoneySummary>["form"] & Pick<Submit, "sending" | "saved">;
  draft: PaymentDraft;
  /** The unit's reference, once it is known. */
  unit: string | undefined;
};

/** What the payment being typed will do to the unit's account, and recorded ones that look like it. */
export function PaymentSummary({ form, draft, unit }: Props) {
  const t = useT("mobile.record");
  const balance = useBalance();
  const matchLine = useMatchLine();
  const preview = usePaymentPreview(previewQuery(draft), form.sending || form.saved);
  if (!preview || !unit)
    return <MoneySummary form={form} effect={{ tone: "info", lines: [t("previewHint")] }} />;

  const { state, amount } = balance(preview.balance_after);
  const account = preview.is_postdated ? t("afterPostdated", { unit }) : t(AFTER[state], { unit, amount });
  const receipt = t(isReceiptLater(draft) ? "receiptLater" : "receiptMade");
  const { similar } = preview;
  // Two matches give three lines, the counted heading first; without a match the list is empty and
  // only the account line remains.
  const alike = similar.length ? [t("similar", { count: similar.length }), ...similar.map(matchLine)] : [];
  const tone = similar.length ? "warning" : "success";
  return <MoneySummary form={form} effect={{ tone, lines: [...alike, `${account} ${receipt}`] }} />;
}
