import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { compare } from "@/core/format/amounts";
import type { TintTone } from "@/ui";

/** In percent, as the server writes it. */
type Percentage = number | string;

/** What the assembly planned for one category, and what was spent on it. */
export interface BudgetLine {
  category: { id: string; name: string; is_active: boolean };
  /** Nothing when the plan has no line for the category. */
  planned: DecimalString | null;
  spent: DecimalString;
  /** Negative when more was spent than planned. */
  left: DecimalString | null;
  used_percent: Percentage | null;
  /** The plan spread evenly over the year, up to the day of the figures. */
  planned_to_date: DecimalString | null;
  state: "ON_TRACK" | "NEAR" | "OVER" | "NO_PLAN";
}

export interface Budget {
  year: number;
  plan: { presented: boolean; assembly: { id: string; title: string; date: IsoDay } } | null;
  totals: {
    spent: DecimalString;
    planned: DecimalString;
    left: DecimalString | null;
    used_percent: Percentage | null;
    spent_not_planned: DecimalString;
  };
  as_of: IsoDay;
  elapsed_share: Percentage | null;
  /** From this share of its plan on, a line is near it. */
  alert_percent: number;
  rows: readonly BudgetLine[];
}

/** One entry a month, from January on. */
export interface BudgetMonths {
  year: number;
  total: DecimalString;
  /** Nothing for a month still to come. */
  totals: readonly (DecimalString | null)[];
  guide?: readonly (DecimalString | null)[] | null;
}

export interface BudgetYears {
  years: readonly { year: number }[];
}

export const useBudgetYears = () =>
  useQuery({ queryKey: keys.budget.years(), queryFn: () => api.get("/budget/years/") });

/** While another year loads, the figures shown stay; once that failed, they go. */
export const useBudget = (year: number) =>
  useQuery({
    queryKey: keys.budget.year(year),
    queryFn: () => api.get("/budget/{year}/", { path: { year: String(year) } }),
    placeholderData: keepPreviousData,
  });

export const useBudgetMonths = (year: number) =>
  useQuery({
    queryKey: keys.budget.monthly(year),
    queryFn: () => api.get("/budget/{year}/monthly/", { path: { year: String(year) } }),
    placeholderData: keepPreviousData,
  });

export const BUDGET_VIEWS = ["all", "NEAR", "OVER", "NO_PLAN"] as const;
export type BudgetView = (typeof BUDGET_VIEWS)[number];

export const rowsOf = (lines: readonly BudgetLine[], view: BudgetView) =>
  view === "all" ? lines : lines.filter(({ state }) => state === view);

const TONES: Partial<Record<string, TintTone>> = {
  ON_TRACK: "success",
  NEAR: "warning",
  OVER: "destructive",
};

export const stateTone = (state: string): TintTone => TONES[state] ?? "neutral";

/** A percentage as the part of a bar. */
export function shareOf(percentage: Percentage | null): number {
  const share = Number(percentage) / 100;
  return Number.isFinite(share) ? share : 0;
}

/** More was spent than the year's pace allows, though not more than its plan. */
export const isAheadOfPace = ({ state, spent, planned_to_date: pace }: BudgetLine) =>
  state === "ON_TRACK" && pace !== null && compare(spent, pace) > 0;

/** The years to choose from, the newest first. */
export function yearsOf(answer: BudgetYears | undefined, thisYear: number): number[] {
  const years = new Set([thisYear, ...(answer?.years ?? []).map(({ year }) => year)]);
  return [...years].sort((one, other) => other - one);
}

/** The year that an address asks for. */
export function yearFrom(text: string, thisYear: number): number {
  return /^\d{4}$/.test(text) && Number(text) > 1999 ? Number(text) : thisYear;
}
