import { useQuery } from "@tanstack/react-query";
import { api, type Named, type NameOnly } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant } from "@/core/format";
import { addDays, addMonths } from "@/core/format/days";
import type { StoredFile } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";
import type { Method } from "@/shell/kits/paymentMethods";

type Status = "RECORDED" | "CANCELLED";
export const isCancelled = ({ status }: { status: Status }) => status === "CANCELLED";

export type ExpenseListItem = {
  id: string;
  amount: DecimalString;
  status: Status;
  /** Cash comes from the small cash. */
  method: Method;
  paid_on: IsoDay;
  category: NameOnly;
  /** A supplier or a worker, never both. */
  payee: NameOnly | null;
  worker: NameOnly | null;
};

/** What was spent in a period. `count` includes the cancelled ones, the total does not. */
export type ExpenseTotals = { total_recorded: DecimalString; count: number; count_cancelled: number };

/** Money paid out. It is never edited: a wrong one is cancelled and recorded again. */
export type Expense = ExpenseListItem & {
  /** The number of the cheque, or the reference of the transfer or of the cash. */
  reference: string;
  category: Named;
  /** Nothing for the whole residence. */
  building: Named | null;
  invoice_reference: string;
  /** What paid it in place of the common pot. */
  collection: Named | null;
  payee: Named | null;
  worker: Named | null;
  /** Recorded by the vendor's support. */
  in_support_session: boolean;
  recorded_by: NameOnly | null;
  cancelled_at: IsoInstant | null;
  cancellation_reason: string | null;
  description: string;
  attachments: { id: string; file: StoredFile; added_at: IsoInstant }[];
  /** What the supplier gave back of it. */
  refunds: { id: string; received_on: IsoDay; amount: DecimalString; status: Status }[];
  replaces: string | null;
  replaced_by: string | null;
};

/** How many proofs an expense may have. */
export const EXPENSE_PAPERS_MAX = 10;

/** Who was paid; nothing when the server doesn't say. */
export const paidName = ({ payee, worker }: Pick<ExpenseListItem, "payee" | "worker">): string | undefined =>
  payee?.name || worker?.name;

export const useExpenses = (search: string) =>
  usePages(keys.expenses.list(search), (page) =>
    api.get("/expenses/", { query: { ...page, ordering: "-paid_on", search: search || undefined } }),
  );

/** The first and the last day of the month of a day. */
export function monthBounds(day: IsoDay) {
  const [year, month = "01"] = day.split("-");
  const after = `${year}-${month}-01`;
  return { after, before: addDays(addMonths(after, 1), -1) };
}

/** What was spent in the month of a day. */
export function useMonthSpent(day: IsoDay) {
  const { after, before } = monthBounds(day);
  return useQuery({
    queryKey: keys.expenses.month(after),
    queryFn: () =>
      api.get("/expenses/", {
        query: { page_size: 1, include: "summary", paid_on_after: after, paid_on_before: before },
      }),
  });
}

export const useExpense = (id: string) =>
  useQuery({
    queryKey: keys.expense.of(id),
    queryFn: () => api.get("/expenses/{expense_id}/", { path: { expense_id: id } }),
    enabled: !!id,
  });
