import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { amountOf } from "@/core/format/amounts";
import { everyPage } from "@/shell/kits/list/everyPage";

type PlanLine = {
  category: Named;
  amount: DecimalString;
  spent_last_year: DecimalString | null;
};

/** What an assembly is shown of the next year's spending: one amount for each category. */
export type YearPlan = {
  /** Null until it was first saved. */
  year: number | null;
  /** The assembly took place: the plan stays as it was shown. */
  locked: boolean;
  spent_visible: boolean;
  total: DecimalString;
  lines: PlanLine[];
};

export const useYearPlan = (id: string) =>
  useQuery({
    queryKey: keys.assembly.plan(id),
    queryFn: () => api.get("/assemblies/{assembly_id}/year-plan/", { path: { assembly_id: id } }),
    enabled: !!id,
  });

export const usePlanCategories = (enabled: boolean) =>
  useQuery({
    queryKey: keys.expenseCategories.plan(),
    queryFn: () =>
      everyPage((page) => api.get("/expense-categories/", { query: { ...page, is_active: "true" } })),
    enabled,
  });

/** The year and the amounts as they are typed, each under the name of its category. */
export type PlanDraft = { year: string } & { [amount: `amount-${string}`]: string };

export const amountName = (categoryId: string) => `amount-${categoryId}` as const;

/** The whole plan. An amount that can't be read is null, and refused. */
export type PlanBody = { year: number; lines: { category_id: string; amount: DecimalString | null }[] };

/** Those of the plan in its order, then all others that money is spent on. */
export function planCategories({ lines }: YearPlan, offered: readonly Named[]): Named[] {
  const planned = lines.map(({ category }) => category);
  const known = new Set(planned.map(({ id }) => id));
  return [...planned, ...offered.filter(({ id }) => !known.has(id))];
}

export function planDraft(
  { lines }: YearPlan,
  categories: readonly Named[],
  year: string,
  written: (amount: DecimalString) => string,
): PlanDraft {
  const planned = new Map(lines.map(({ category, amount }) => [category.id, written(amount)]));
  return {
    ...Object.fromEntries(categories.map(({ id }) => [amountName(id), planned.get(id) ?? ""])),
    year,
  };
}

/** What the typed amounts say; `wrong` are the categories whose amount can't be read. An empty one is not planned. */
export function planLines(draft: PlanDraft, categories: readonly Named[]) {
  const typed = categories.flatMap(({ id }) => {
    const text = draft[amountName(id)] ?? "";
    return text.trim() ? [{ category_id: id, amount: amountOf(text) }] : [];
  });
  return {
    lines: typed.flatMap(({ category_id, amount }) => (amount === null ? [] : [{ category_id, amount }])),
    wrong: typed.flatMap(({ category_id, amount }) => (amount === null ? [category_id] : [])),
  };
}
