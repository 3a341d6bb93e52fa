import { useQuery } from "@tanstack/react-query";
import { ApiError, api, isForbidden, type NameOnly } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";
import type { ExpenseListItem } from "./expenses";

export type SupplierRefundListItem = {
  id: string;
  payee: NameOnly;
  received_on: IsoDay;
  category: NameOnly;
  has_credit_note: boolean;
  amount: DecimalString;
  status: ExpenseListItem["status"];
};

/** Money that a supplier gave back. It is never edited: a wrong one is cancelled and recorded again. */
export type SupplierRefund = Omit<SupplierRefundListItem, "has_credit_note"> & {
  method: "CHEQUE" | "TRANSFER";
  reference: string;
  /** Nothing for the whole residence. */
  building: NameOnly | null;
  /** What had paid the expense in place of the common pot. */
  collection: NameOnly | null;
  description: string;
  expense: { id: string; amount: DecimalString; paid_on: IsoDay } | null;
  credit_note: StoredFile | null;
  cancellation_reason: string | null;
};

export type SupplierRefundTotals = { total_recorded: DecimalString };

/** Rights to the books change while people wait: a refusal is told as a failure, with another try. */
const withRetry = <R extends { error: unknown }>(read: R): R => {
  const { error } = read;
  return isForbidden(error) ? { ...read, error: new ApiError({ ...error, status: 0 }) } : read;
};

export const useSupplierRefunds = (search: string) =>
  withRetry(
    usePages(keys.payeeRefunds.list(search), (page) =>
      api.get("/payee-refunds/", {
        query: { ...page, include: "summary", ordering: "-received_on", search: search || undefined },
      }),
    ),
  );

export const useSupplierRefund = (id: string) =>
  withRetry(
    useQuery({
      queryKey: keys.payeeRefunds.one(id),
      queryFn: () => api.get("/payee-refunds/{refund_id}/", { path: { refund_id: id } }),
      enabled: !!id,
    }),
  );
