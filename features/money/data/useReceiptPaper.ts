/*
 * Keeps the language and the copy picked for a receipt, and offers the share and print actions
 * that use them.
 */
import { useState } from "react";
import type { Language } from "@/core/format";
import { useLanguage, useT } from "@/core/messages";
import { usePaper } from "@/shell/files";
import { type ReceiptRecord, type ReceiptVariant, receiptPaper } from "./receipts";

/** The receipt's document as the user will hand it over: in which language, which copy, and by which way. */
export function useReceiptPaper(receipt: ReceiptRecord | undefined) {
  const t = useT("mobile.receipt");
  const spoken = useLanguage();
  const paper = usePaper();
  const [chosen, setLanguage] = useState<Language>();
  // Matters for a cancelled receipt alone: receiptPaper leaves the variant out of the request for
  // any other.
  const [variant, setVariant] = useState<ReceiptVariant>("CANCELLED");
  // Worked out on each render instead of being stored, so a receipt that loads later still brings
  // its own language, unless the user has already picked one.
  const language = chosen ?? receipt?.language ?? spoken;

  const way = (action: "print" | "share") => ({
    label: t(action),
    // Does nothing while the receipt is undefined.
    run: () => {
      if (receipt)
        void paper[action](receiptPaper(receipt, language, variant), t("title", { number: receipt.number }));
    },
  });
  return {
    busy: paper.busy,
    share: way("share"),
    print: way("print"),
    language,
    setLanguage,
    variant,
    setVariant,
  };
}
