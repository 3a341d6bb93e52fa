import type { IconName, TintTone } from "@/ui";

/** What a machine is, in the order of the menus. */
export const KINDS = ["LIFT", "WATER_PUMP", "GATE", "GENERATOR", "OTHER"] as const;
export type EquipmentKind = (typeof KINDS)[number];

const ICONS: Record<EquipmentKind, IconName> = {
  LIFT: "lift",
  WATER_PUMP: "waterPump",
  GATE: "gate",
  GENERATOR: "generator",
  OTHER: "settings",
};

/** A kind that the app does not know yet counts as another machine. */
export const kindOf = (code: string): EquipmentKind => KINDS.find((kind) => kind === code) ?? "OTHER";

export const kindIcon = (code: string): IconName => ICONS[kindOf(code)];

/** Where a machine stands with its upkeep. The server works it out from the dates, for those in service. */
export const MAINTENANCE_STATE = ["OVERDUE", "DUE_SOON", "OK", "UNSCHEDULED"] as const;
export type MaintenanceState = (typeof MAINTENANCE_STATE)[number];

export type ShownState = MaintenanceState | "INACTIVE";

/** Upkeep no longer counts for what was switched off. */
export const stateOf = (machine: { is_active: boolean; maintenance_state: MaintenanceState }): ShownState =>
  machine.is_active ? machine.maintenance_state : "INACTIVE";

const TONES: Partial<Record<ShownState, TintTone>> = {
  OVERDUE: "destructive",
  DUE_SOON: "warning",
  OK: "success",
};

export const stateTone = (state: ShownState): TintTone => TONES[state] ?? "neutral";
