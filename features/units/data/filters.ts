import { create } from "zustand";
import { onReset } from "@/core/session/resets";

/** What a list of units is narrowed to. */
export interface UnitFilters {
  building: string | null;
  unitType: string | null;
  owes: "all" | "OWES" | "ZERO";
}

export const NO_FILTERS: UnitFilters = { building: null, unitType: null, owes: "all" };

/** The units tab and the list of balances each keep their own. */
export type FilterList = "units" | "balances";

export const isFilterList = (value: unknown): value is FilterList =>
  value === "units" || value === "balances";

interface FilterStore {
  units: UnitFilters;
  balances: UnitFilters;
  set: (list: FilterList, filters: UnitFilters) => void;
}

export const useUnitFilters = create<FilterStore>((set) => ({
  units: NO_FILTERS,
  balances: NO_FILTERS,
  set: (list, filters) => set({ [list]: filters }),
}));

// The buildings and types of one residence mean nothing in another.
onReset(() => useUnitFilters.setState({ units: NO_FILTERS, balances: NO_FILTERS }));

export const filterCount = ({ building, unitType, owes }: UnitFilters): number =>
  Number(!!building) + Number(!!unitType) + Number(owes !== "all");

/** The filters as the two addresses call them; only the balances know who owes. */
export function filterQuery(
  { building, unitType, owes }: UnitFilters,
  list: "units" | "unit-balances",
): Record<string, string> {
  if (list === "units") return { ...(building && { building }), ...(unitType && { unit_type: unitType }) };
  return {
    ...(building && { building_id: building }),
    ...(unitType && { unit_type_id: unitType }),
    ...(owes !== "all" && { state: owes }),
  };
}
