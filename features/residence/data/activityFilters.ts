import { create } from "zustand";
import type { IsoDay } from "@/core/format";
import { addDays } from "@/core/format/days";
import { onReset } from "@/core/session/resets";

export const ACTOR_TYPES = ["SYNDIC_STAFF", "OWNER", "SUPPORT", "NELVO_STAFF", "SYSTEM"] as const;

export const CATEGORIES = [
  "FINANCIAL",
  "DATA",
  "ACCESS_CONTROL",
  "AUTHENTICATION",
  "CONFIGURATION",
  "EXPORT",
  "SUPPORT",
  "SUPPORT_SESSION",
  "BILLING",
  "TENANT_LIFECYCLE",
  "SYSTEM",
] as const;

/** What the log is narrowed to, by the names that the server knows. Empty where nothing is chosen. */
export type ActivityFilters = {
  occurred_after: IsoDay | "";
  occurred_before: IsoDay | "";
  actor_type: string;
  /** A staff member's id. */
  actor: string;
  category: string;
  action: string;
  target_type: string;
};

export const NO_FILTERS: ActivityFilters = {
  occurred_after: "",
  occurred_before: "",
  actor_type: "",
  actor: "",
  category: "",
  action: "",
  target_type: "",
};

interface FilterStore {
  filters: ActivityFilters;
  set: (part: Partial<ActivityFilters>) => void;
  clear: () => void;
}

export const useActivityFilters = create<FilterStore>((set) => ({
  filters: NO_FILTERS,
  set: (part) => set(({ filters }) => ({ filters: { ...filters, ...part } })),
  clear: () => set({ filters: NO_FILTERS }),
}));

// The staff of one residence means nothing in another.
onReset(() => useActivityFilters.getState().clear());

export const setCount = (filters: ActivityFilters) => Object.values(filters).filter(Boolean).length;

/** Whoever is named by id is of the staff, whatever kind was chosen before. */
export function activityQuery(filters: ActivityFilters): Partial<ActivityFilters> {
  const chosen: Partial<ActivityFilters> = Object.fromEntries(
    Object.entries(filters).filter(([, value]) => value),
  );
  return filters.actor ? { ...chosen, actor_type: "SYNDIC_STAFF" } : chosen;
}

const DEFAULT_DAYS = 30;

/** The days that an export covers; without a first one, those that lead up to the last. */
export function exportPeriod({ occurred_after, occurred_before }: ActivityFilters, today: IsoDay) {
  const before = occurred_before || today;
  return { after: occurred_after || addDays(before, -DEFAULT_DAYS), before };
}
