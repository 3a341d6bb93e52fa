import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { Language } from "@/core/format";
import { isRecord, member, textAt } from "@/core/guards";
import type { SkippedUnit } from "./bulk";

/** The figures of the list without its rows. */
export const useArrearsFigures = () =>
  useQuery({
    queryKey: keys.reminders.arrears("figures"),
    queryFn: () => api.get("/arrears/", { query: { page_size: 1 } }),
  });

export const LETTER_ORDERS = ["BUILDING_REFERENCE", "DEBT"] as const;
export const LETTER_MESSAGE_MAX = 500;

/** For which units letters are made, and how. */
export type LettersDraft = {
  selection: "TODAY" | "ALL";
  language: Language;
  order: (typeof LETTER_ORDERS)[number];
  message: string;
};

export type LetterBatchBody = Omit<LettersDraft, "message"> & { message?: string };

export const letterBatchBody = ({ message, ...draft }: LettersDraft): LetterBatchBody => ({
  ...draft,
  message: message.trim() || undefined,
});

export type LetterBatchResult = { fileId: string | null; produced: number; skipped: SkippedUnit[] };

/** What came of a batch. The result of a job may hold anything. */
export function letterResult(result: unknown): LetterBatchResult {
  const produced = member(result, "produced");
  const skipped = member(result, "skipped");
  return {
    fileId: textAt(result, "file_id") || null,
    produced: typeof produced === "number" ? produced : 0,
    skipped: Array.isArray(skipped)
      ? skipped.filter(isRecord).map((unit) => ({
          unit_id: textAt(unit, "unit_id"),
          reference: textAt(unit, "reference"),
          code: textAt(unit, "code"),
        }))
      : [],
  };
}

const LETTER_BATCH_ERRORS = {
  NOTHING_TO_PRINT: "errors.nothing",
  JOB_ALREADY_RUNNING: "errors.running",
  UNIT_HAS_NO_MAIN_CONTACT: "errors.noContact",
  UNIT_OWES_NOTHING: "errors.owesNothing",
} as const;

/** The words of a refusal or a failure that has its own, under `syndics.reminders.letters`. */
export const letterErrorKey = (code: string | undefined) =>
  Object.entries(LETTER_BATCH_ERRORS).find(([known]) => known === code)?.[1] ?? null;

/** Why a unit has no letter, in the same place. */
export const skippedReason = (code: string) =>
  code === "UNIT_HAS_NO_MAIN_CONTACT"
    ? "skippedReason.noContact"
    : code === "UNIT_OWES_NOTHING"
      ? "skippedReason.owesNothing"
      : "skippedReason.notFound";
