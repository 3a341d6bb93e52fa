import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { WHOLE_BOOKS } from "@/shell/permissions";

/** What money is spent on. */
export type ExpenseCategory = {
  id: string;
  name: string;
  name_fr: string;
  name_ar: string;
  /** No longer offered for new expenses once it is switched off. */
  is_active: boolean;
  expense_count: number;
  /** Every residence begins with it. */
  from_starting_list: boolean;
};

export type CategoryView = "active" | "off";

const shown = (view: CategoryView) => ({ is_active: String(view === "active") });

export const useCategories = (view: CategoryView) =>
  usePages(keys.categories.list(view), (page) =>
    api.get("/expense-categories/", { query: { ...page, ...shown(view), ordering: "name" } }),
  );

/** How many a view holds that is not on screen. */
export const useCategoryCount = (view: CategoryView) =>
  useQuery({
    queryKey: keys.categories.count(view),
    queryFn: () => api.get("/expense-categories/", { query: { page_size: 1, ...shown(view) } }),
    select: ({ count }) => count ?? 0,
  });

/** What each category weighs in the common pot of a year, by its id. */
export function useCategorySpending(year: number): ReadonlyMap<string, DecimalString> {
  const maySee = useCan()(WHOLE_BOOKS);
  const { data } = permitted(
    useQuery({
      queryKey: keys.pot.of(year),
      queryFn: () => api.get("/pot/", { query: { year } }),
      enabled: maySee,
    }),
  );
  return new Map(data?.by_category.map(({ category, net }) => [category.id, net]));
}
