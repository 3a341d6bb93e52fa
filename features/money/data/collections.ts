import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoInstant } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";

/** Money raised for a project, apart from the common pot. Its name is printed on receipts: it is never edited. */
export type CollectionRecord = {
  id: string;
  name: string;
  /** Nothing for the whole residence. */
  building: { name: string } | null;
  /** What each unit may give. */
  suggested_amount: DecimalString | null;
  suggested_total: DecimalString | null;
  note: string;
  is_open: boolean;
  contribution_count: number;
  collected: DecimalString;
  created_at: IsoInstant;
};

export type CollectionCounts = { by_status: { open: number; closed: number } };

/** What a collection brought in and what was paid with it; more may have been spent than collected. */
export type CollectionAccount = { collected: DecimalString; spent: DecimalString; left: DecimalString };

export type CollectionView = "open" | "closed";

export const useCollections = (view: CollectionView) =>
  usePages(
    keys.collections.list(view),
    (page) =>
      api.get("/collections/", {
        query: { ...page, include: "summary", is_open: view === "open", ordering: "-created_at" },
      }),
    { keepSummary: true },
  );

export const useCollection = (id: string, enabled = true) =>
  useQuery({
    queryKey: keys.collections.one(id),
    queryFn: () => api.get("/collections/{collection_id}/", { path: { collection_id: id } }),
    enabled,
  });

const ACCOUNTS = { code: "contributions.see", allBuildings: true } as const;

/** The accounts of the listed collections, by their ids. */
export function useCollectionAccounts(collections: readonly CollectionRecord[]) {
  const can = useCan();
  const ids = collections.map(({ id }) => id).join(",");
  const { data } = permitted(
    useQuery({
      queryKey: keys.collections.accounts(ids),
      queryFn: () => api.get("/collections/accounts/", { query: { ids } }),
      enabled: ids !== "" && can(ACCOUNTS),
      // The next page leaves the figures of those before it in place.
      placeholderData: keepPreviousData,
    }),
  );
  return new Map(data?.accounts.map((account) => [account.collection.id, account]));
}

export function useCollectionAccount(id: string) {
  const can = useCan();
  return permitted(
    useQuery({
      queryKey: keys.collections.account(id),
      queryFn: () => api.get("/collections/{collection_id}/account/", { path: { collection_id: id } }),
      enabled: can(ACCOUNTS),
    }),
  );
}

/** The latest expenses that were paid with the collection. */
export function useCollectionExpenses(id: string) {
  const can = useCan();
  return permitted(
    useQuery({
      queryKey: keys.collections.expenses(id),
      queryFn: () =>
        api.get("/expenses/", { query: { collection: id, page_size: 25, ordering: "-paid_on" } }),
      enabled: can("expenses.see"),
    }),
  );
}
