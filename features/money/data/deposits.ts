import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { type CashItem, depositIds } from "./cash";
import type { OneOf } from "./payments";

export type DepositListItem = {
  id: string;
  /** The day printed on the bank's slip. */
  deposited_on: IsoDay;
  amount: DecimalString;
  item_count: number;
  /** The number of the bank's slip. */
  bank_reference: string | null;
  /** Any other than CANCELLED stands. */
  status: OneOf<"CANCELLED">;
};

/** Cash taken from the till to the bank. It is never edited: a wrong one is cancelled, and its cash is in the till again. */
export type CashDeposit = DepositListItem & {
  recorded_by: { name: string } | null;
  cancellation_reason: string | null;
  note: string | null;
  items: CashItem[];
};

/** What went to the bank in one year. */
export type DepositTotals = { year: number; year_total: DecimalString; year_count: number };

export const useDeposits = () =>
  usePages(keys.cash.deposits(), (page) =>
    api.get("/cash-deposits/", { query: { ...page, ordering: "-deposited_on" } }),
  );

export const useDeposit = (id: string) =>
  useQuery({
    queryKey: keys.cash.deposit(id),
    queryFn: () => api.get("/cash-deposits/{deposit_id}/", { path: { deposit_id: id } }),
  });

export type DepositDraft = { depositedOn: IsoDay; bankReference: string; note: string };

export type DepositBody = {
  deposited_on: IsoDay;
  bank_reference?: string;
  note?: string;
  payment_ids: string[];
  contribution_ids: string[];
};

export function depositBody(draft: DepositDraft, items: Parameters<typeof depositIds>[0]): DepositBody {
  return {
    deposited_on: draft.depositedOn,
    bank_reference: draft.bankReference.trim() || undefined,
    note: draft.note.trim() || undefined,
    ...depositIds(items),
  };
}
