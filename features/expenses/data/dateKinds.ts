import { api } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";
import type { CashedBody } from "@/features/money/data/payments";

/** The field that carries the day, by what is being dated. */
export const DATE_FIELD = { "worker-end": "ended_on", "contribution-cashed": "cashed_on" } as const;

export type DateKind = keyof typeof DATE_FIELD;

type DateBody = { ended_on: IsoDay } | CashedBody;

/** A contribution that has no receipt yet gets one now, in the language given. */
export const dateBody = (kind: DateKind, day: IsoDay, receiptLanguage: Language | null): DateBody =>
  kind === "worker-end"
    ? { ended_on: day }
    : { cashed_on: day, receipt_language: receiptLanguage ?? undefined };

export const sendDate = (id: string, body: DateBody, idempotencyKey: string): Promise<unknown> =>
  "ended_on" in body
    ? api.post("/workers/{worker_id}/end/", { path: { worker_id: id }, body, idempotencyKey })
    : api.post("/contributions/{contribution_id}/mark-cashed/", {
        path: { contribution_id: id },
        body,
        idempotencyKey,
      });
