import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { DecimalString } from "@/core/format";
import { amountOf } from "@/core/format/amounts";
import { useFresh } from "@/shell/kits/read";
import { everyPage } from "./everyPage";

export type PlanLine = {
  category: { id: string; name: string };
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

/** It is saved whole, so it is read anew each time the form opens. */
export const useYearPlan = (id: string) =>
  useFresh({
    queryKey: ["assembly", id, "plan"],
    queryFn: () => api.get("/assemblies/{assembly_id}/year-plan/", { path: { assembly_id: id } }),
    enabled: !!id,
  });

export const usePlanCategories = (enabled: boolean) =>
  useQuery({
    queryKey: ["expense-categories", "plan"],
    queryFn: () =>
      everyPage((page) => api.get("/expense-categories/", { query: { ...page, is_active: "true" } })),
    enabled,
  });

/** Amounts as typed, by category. */
export type PlanTexts = Readonly<Record<string, string>>;

/** What the typed amounts say; `wrong` are the categories whose amount can't be read. An empty one is not planned. */
export function planLines(texts: PlanTexts) {
  const typed = Object.entries(texts).filter(([, text]) => text.trim());
  const read = typed.map(([category_id, text]) => ({ category_id, amount: amountOf(text) }));
  return {
    lines: read.flatMap(({ category_id, amount }) => (amount === null ? [] : [{ category_id, amount }])),
    wrong: read.flatMap(({ category_id, amount }) => (amount === null ? [category_id] : [])),
  };
}
