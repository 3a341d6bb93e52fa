import { isApiError, matchesOf } from "@/core/api";
import { hasTexts } from "@/core/guards";
import type { MoneyMatch } from "./preview";

/** The user may overrule these: the money looks like money already recorded. */
const DUPLICATE_CODES = ["POSSIBLE_DUPLICATE_PAYMENT", "POSSIBLE_DUPLICATE_CONTRIBUTION"];

const isMatch = (value: unknown): value is MoneyMatch => hasTexts(value, "amount", "method", "received_on");

/** The one refusal that recording money has a question for. The form tells any other, in the server's words. */
export function duplicateOf(error: unknown): { matches: MoneyMatch[] } | null {
  if (!isApiError(error) || error.status !== 409 || !DUPLICATE_CODES.includes(error.code)) return null;
  return { matches: matchesOf(error.extra, isMatch) };
}
