import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant, Language } from "@/core/format";
import type { PaperSource } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";
import type { Method } from "@/shell/kits/paymentMethods";
import { useFollowed } from "@/shell/kits/serverWork";
import type { OneOf } from "./payments";

export type ReceiptListItem = {
  id: string;
  number: string;
  /** CONTRIBUTION for a collection's; any other is a payment's. */
  kind: OneOf<"CONTRIBUTION">;
  amount: DecimalString;
  owner_name: string;
  unit: { reference: string };
  collection_name: string | null;
  received_on: IsoDay;
  is_cancelled: boolean;
  /** The bank has not paid the cheque yet. */
  cheque_waiting: boolean;
};

export type ReceiptRecord = ReceiptListItem & {
  language: Language;
  made_at: IsoInstant;
  /** The unit as printed; may be empty. */
  unit_reference: string;
  /** What the unit owed or had in advance once this money counted. */
  balance_after: DecimalString | null;
  method: OneOf<Method>;
  reference: string | null;
  cashed_on: IsoDay | null;
  received_by_name: string | null;
  paid_by: string | null;
  payment_id: string | null;
  cancelled_at: IsoInstant | null;
  /** PENDING while the server is still making the document. */
  document_status: OneOf<"PENDING">;
};

export const useReceipts = (search: string) =>
  usePages(keys.payments.receipts(search), (page) =>
    api.get("/receipts/", { query: { ...page, ordering: "-year,-number", search: search || undefined } }),
  );

/** Read on while its document is being made. */
export const useReceipt = (id: string) =>
  useFollowed(
    keys.payments.receipt(id),
    () => api.get("/receipts/{receipt_id}/", { path: { receipt_id: id } }),
    { isWorking: (receipt) => receipt?.document_status === "PENDING" },
  );

/** How a cancelled receipt is printed: marked as cancelled, or as it was. */
export type ReceiptVariant = "CANCELLED" | "ORIGINAL";

/** The receipt's document. Each share or print asks for it anew: it is made for its language and variant. */
export const receiptPaper = (
  receipt: Pick<ReceiptRecord, "id" | "is_cancelled">,
  language: Language,
  variant: ReceiptVariant,
): PaperSource => ({
  kind: "file",
  fileId: async () => {
    const file = await api.get("/receipts/{receipt_id}/document/", {
      path: { receipt_id: receipt.id },
      query: { language, variant: receipt.is_cancelled ? variant : undefined },
    });
    return file.id;
  },
});
