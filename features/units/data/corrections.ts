import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type DecimalString, parseMoneyInput } from "@/core/format";
import { isPositive } from "@/core/format/amounts";
import { usePreview } from "@/shell/kits/form/preview";

/** Where an account goes after a correction. */
export interface CorrectionPreview {
  balance_before: DecimalString;
  balance_after: DecimalString;
}

export interface CorrectionBody {
  amount: DecimalString;
  reason: string;
  /** The charge that it is about, if it is about one. */
  corrects_line_id: string | null;
}

/** A credit makes the unit owe less, a debit more. */
export type CorrectionDirection = "credit" | "debit";

/** The amount as the account takes it: below zero when the unit will owe more. Null until one above zero is typed. */
export function correctionAmount(direction: CorrectionDirection, text: string): DecimalString | null {
  const amount = parseMoneyInput(text);
  if (!isPositive(amount)) return null;
  return direction === "credit" ? amount : `-${amount}`;
}

/** The charges that a correction may be about; payments are cancelled instead. */
export const useFixableLines = (unitId: string) =>
  useQuery({
    queryKey: keys.unit.fixable(unitId),
    queryFn: () =>
      api.get("/units/{unit_id}/account/lines/", {
        path: { unit_id: unitId },
        query: { kind__in: "STARTING_VALUE,YEAR,FEE", ordering: "-date", page_size: 50 },
      }),
    enabled: !!unitId,
  });

export const useCorrectionPreview = (
  unitId: string,
  amount: DecimalString | null,
  line: string,
  sent: boolean,
) =>
  usePreview(amount === null ? null : { amount, corrects_line_id: line || undefined }, {
    queryKey: keys.unit.correctionPreview(unitId),
    read: (query, signal) =>
      api.get("/units/{unit_id}/account/corrections/preview/", { path: { unit_id: unitId }, query, signal }),
    sent,
  });
