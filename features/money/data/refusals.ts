import { isApiError, isUnanswered, matchesOf } from "@/core/api";
import { hasTexts } from "@/core/guards";
import type { MoneyMatch } from "./preview";

/** Refusals that the user may overrule: the money looks like money already recorded. */
const DUPLICATE_CODES = ["POSSIBLE_DUPLICATE_PAYMENT", "POSSIBLE_DUPLICATE_CONTRIBUTION"];

type Refusal =
  /** No answer came: the money may have been recorded. */
  | { kind: "lost" }
  | { kind: "duplicate"; matches: MoneyMatch[] }
  /** The server refuses what was typed in some fields. */
  | { kind: "fields" }
  | { kind: "other" };

const isMatch = (value: unknown): value is MoneyMatch => hasTexts(value, "amount", "method", "received_on");

/** Why recording money failed. */
export function refusalOf(error: unknown): Refusal | null {
  if (!error) return null;
  if (!isApiError(error)) return { kind: "other" };
  if (isUnanswered(error)) return { kind: "lost" };
  if (error.status === 409 && DUPLICATE_CODES.includes(error.code))
    return { kind: "duplicate", matches: matchesOf(error.extra, isMatch) };
  if (error.status === 422 && Object.keys(error.errors).length) return { kind: "fields" };
  return { kind: "other" };
}
