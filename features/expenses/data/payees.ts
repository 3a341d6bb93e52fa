import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { permitted } from "@/shell/kits/read";
import { useCan, useThisYear } from "@/shell/me";
import type { ExpenseListItem } from "./expenses";

export type PayeeListItem = Named & { contact_name: string; phone: string | null };

/** A supplier, or an employer: a company that sends workers to the residence and is paid like any supplier. */
export type Payee = PayeeListItem & {
  kind: "COMPANY" | "PERSON";
  phone_secondary: string | null;
  email: string | null;
  address: string;
  city: string;
  ice: string | null;
  rc: string | null;
  tax_id: string | null;
  bank_name: string;
  rib: string | null;
  /** Never shown to owners. */
  note: string;
  is_active: boolean;
  is_employer: boolean;
  /** Others that may be the same supplier once more. */
  possible_duplicates: Named[];
};

/** An expense as the record of whoever was paid tells it. */
export type PaidExpense = Pick<ExpenseListItem, "method" | "amount" | "status"> & {
  id: string;
  category: { name: string };
  date: IsoDay;
};

type PayeePayment = PaidExpense & { invoice_reference: string };

export type PayeePayments = {
  results: PayeePayment[];
  summary: { by_year: { year: number; spent: DecimalString }[] };
};

/** What was paid to each of the asked suppliers in one year. */
export type PayeeSpending = { payees: { payee_id: string; spent: DecimalString }[] };

/** The suppliers that are offered for new expenses, as the list and its export ask for them. */
export const activePayees = (search: string) => ({
  is_active: "true",
  ordering: "name",
  search: search || undefined,
});

export const usePayees = (search: string) =>
  usePages(keys.payees.list(search), (page) =>
    api.get("/payees/", { query: { ...page, ...activePayees(search) } }),
  );

/** What was paid this year to each of the listed suppliers, by their ids. */
export function usePayeeSpending(payees: readonly Named[]): ReadonlyMap<string, DecimalString> {
  const maySee = useCan()("expenses.see");
  const year = useThisYear();
  const ids = payees.map(({ id }) => id).join(",");
  const { data } = permitted(
    useQuery({
      queryKey: keys.payees.spending(ids, year),
      queryFn: () => api.get("/payees/spending/", { query: { ids, year } }),
      enabled: ids !== "" && maySee,
      // The next page leaves the figures of those before it in place.
      placeholderData: keepPreviousData,
    }),
  );
  return new Map(data?.payees.map(({ payee_id, spent }) => [payee_id, spent]));
}

/** The latest expenses of a supplier. */
export function usePayeePayments(id: string) {
  const maySee = useCan()("expenses.see");
  return permitted(
    useQuery({
      queryKey: keys.payee.payments(id),
      queryFn: () =>
        api.get("/payees/{payee_id}/payments/", {
          path: { payee_id: id },
          query: { type: "EXPENSE", page_size: 25 },
        }),
      enabled: !!id && maySee,
    }),
  );
}
