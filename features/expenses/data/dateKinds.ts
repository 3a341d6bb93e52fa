import { api } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";

/** The field that carries the day, by what is being dated. */
export const DATE_FIELD = { "worker-end": "ended_on", "contribution-cashed": "cashed_on" } as const;

type DateKind = keyof typeof DATE_FIELD;

export const isDateKind = (kind: unknown): kind is DateKind =>
  typeof kind === "string" && Object.hasOwn(DATE_FIELD, kind);

/** A contribution that has no receipt yet gets one now, in the language given. */
export const dateBody = (
  kind: DateKind,
  day: IsoDay,
  receiptLanguage: Language | null,
): Record<string, string> => ({
  [DATE_FIELD[kind]]: day,
  ...(kind === "contribution-cashed" && receiptLanguage && { receipt_language: receiptLanguage }),
});

export function sendDate(kind: DateKind, id: string, body: object, idempotencyKey: string): Promise<unknown> {
  const request = { body, idempotencyKey };
  return kind === "worker-end"
    ? api.post("/workers/{worker_id}/end/", { path: { worker_id: id }, ...request })
    : api.post("/contributions/{contribution_id}/mark-cashed/", {
        path: { contribution_id: id },
        ...request,
      });
}
