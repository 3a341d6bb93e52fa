import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, Language } from "@/core/format";
import type { PaperSource } from "@/shell/files";
import { usePreview } from "@/shell/kits/form/preview";
import { type Page, usePages } from "@/shell/kits/list/paged";
import { useListed } from "@/shell/kits/list/recordInList";
import type { OneOf } from "./payments";

/** Money leaves the residence through the bank, never in cash. */
export type RefundMethod = "TRANSFER" | "CHEQUE";

/** Money paid in advance that went back to the owner. It is never edited: a wrong one is cancelled. */
export type OwnerRefund = {
  id: string;
  unit: { reference: string };
  paid_to: string;
  refunded_on: IsoDay;
  method: OneOf<RefundMethod>;
  /** The number of the cheque or the reference of the transfer; may be empty. */
  reference: string;
  amount: DecimalString;
  /** The owner never sees it. */
  reason: string;
  status: OneOf<"RECORDED" | "CANCELLED">;
};

export type RefundTotals = { total_amount: DecimalString; refund_count: number };

const readRefunds = (search: string) => (page: Page) =>
  api.get("/refunds/", {
    query: { ...page, include: "summary", ordering: "-refunded_on", search: search || undefined },
  });

export const useRefunds = (search: string) => usePages(keys.refunds.list(search), readRefunds(search));

export const useRefund = (id: string) =>
  useListed(keys.refunds.list(""), readRefunds(""), (refund: OwnerRefund) => refund.id === id);

/** What a refund would do to the unit's account. */
export type RefundPreview = {
  advance: DecimalString;
  balance_before: DecimalString;
  balance_after: DecimalString;
  exceeds_advance: boolean;
};

export type RefundQuery = { unit_id: string; amount: DecimalString };

export const useRefundPreview = (typed: RefundQuery | null, sent: boolean) =>
  usePreview(typed, {
    queryKey: keys.refunds.preview(),
    read: (query, signal) => api.get("/refunds/preview/", { query, signal }),
    about: ({ unit_id }) => unit_id,
    sent,
  });

/** The paper that the owner signs. It is made anew each time it is asked for. */
export const refundPaper = (refundId: string, language: Language): PaperSource => ({
  kind: "file",
  fileId: async () => {
    const path = { refund_id: refundId };
    const file = await api.post("/refunds/{refund_id}/paper/", { path, body: { language }, needs: "id" });
    return file.id;
  },
});
