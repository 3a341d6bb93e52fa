import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePages } from "@/shell/kits/list/paged";
import type { EquipmentSummary } from "./equipment";
import { type EquipmentKind, MAINTENANCE_STATE } from "./equipmentKinds";

export const EQUIPMENT_VIEWS = ["all", ...MAINTENANCE_STATE] as const;
export type EquipmentView = (typeof EQUIPMENT_VIEWS)[number];

/** The choice of machines that serve the whole residence, among the ids of the buildings. */
export const NO_BUILDING = "none";

export type EquipmentFilters = {
  view: EquipmentView;
  search: string;
  /** Null for all. */
  kind: EquipmentKind | null;
  /** A building's id, or `NO_BUILDING`; null for all. */
  building: string | null;
  /** Those switched off alone, or with the others; null for those in service. */
  active: "false" | "all" | null;
};

/** What the list asks for. Unless told otherwise the server leaves out what is switched off. */
export const equipmentQuery = ({ view, search, kind, building, active }: EquipmentFilters) => ({
  maintenance_state: view === "all" ? undefined : view,
  search: search || undefined,
  kind: kind ?? undefined,
  building: building ?? undefined,
  is_active: active ?? undefined,
});

/** Something other than the view narrows the list. */
export const isFiltered = ({ search, kind, building, active }: EquipmentFilters): boolean =>
  !!(search || kind || building || active);

/** Nothing is told before the server has counted. */
export function viewCount(view: EquipmentView, summary: EquipmentSummary | undefined): number | null {
  if (!summary) return null;
  return view === "all" ? summary.active : summary.count_by_state[view];
}

export const useEquipmentList = (filters: EquipmentFilters) =>
  usePages(
    keys.equipment.list(filters),
    (page) => api.get("/equipment/", { query: { ...page, include: "summary", ...equipmentQuery(filters) } }),
    { keepSummary: true },
  );
