import { useState } from "react";
import type { DecimalString } from "@/core/format";
import { amountOf, compare } from "@/core/format/amounts";
import type { ExpenseDraft } from "../data/expenseDraft";
import { useSmallCash } from "../data/smallCash";

/**
 * Whoever fills the small cash comes back to the form of the expense, which then no longer calls it too short. Only what
 * came in since that refusal counts: the server may have other reasons than the sum that is left.
 */
export function useCashFilling({ method, amount }: ExpenseDraft) {
  const { data: cash } = useSmallCash(method === "CASH");
  const [begun, setBegun] = useState<{ refusal: unknown; left: DecimalString }>();
  const wanted = amountOf(amount);
  return {
    begin: (refusal: unknown) => setBegun(cash ? { refusal, left: cash.left } : undefined),
    isDone: (refusal: unknown): boolean =>
      cash !== undefined &&
      wanted !== null &&
      begun !== undefined &&
      begun.refusal === refusal &&
      compare(cash.left, begun.left) > 0 &&
      compare(cash.left, wanted) >= 0,
  };
}
