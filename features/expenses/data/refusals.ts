import { isApiError, matchesOf } from "@/core/api";
import type { DecimalString, IsoDay } from "@/core/format";
import { hasTexts, isText } from "@/core/guards";

/** An expense already in the books that looks like the one being recorded. */
type ExpenseMatch = { paid_on: IsoDay; amount: DecimalString };

type ExpenseRefusal =
  | { kind: "duplicate"; matches: ExpenseMatch[] }
  /** `remaining` is what the small cash still holds, if the server says so. */
  | { kind: "cashShort"; remaining: DecimalString | null };

const isMatch = (value: unknown): value is ExpenseMatch => hasTexts(value, "paid_on", "amount");

/** What the form can do something about; nothing for any other refusal. */
export function expenseRefusal(error: unknown): ExpenseRefusal | null {
  if (!isApiError(error) || error.status !== 409) return null;
  const { left } = error.extra;
  if (error.code === "EXPENSE_POSSIBLE_DUPLICATE")
    return { kind: "duplicate", matches: matchesOf(error.extra, isMatch) };
  if (error.code === "SMALL_CASH_INSUFFICIENT")
    return { kind: "cashShort", remaining: isText(left) ? left : null };
  return null;
}
