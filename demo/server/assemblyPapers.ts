import type { PermissionRule } from "@/shell/permissions";
import type { MadePaper } from "../world/assembly";

const SPENDING = { code: "expenses.see", allBuildings: true } as const;
const DEBTS = { code: "charges.see", allBuildings: true } as const;

const NEEDS: Partial<Record<MadePaper["kind"], PermissionRule>> = {
  MONEY_IN: SPENDING,
  MONEY_OUT: SPENDING,
  WHAT_IS_LEFT: SPENDING,
  WHO_HAS_NOT_PAID: DEBTS,
  YEAR_PLAN: SPENDING,
  ATTENDANCE_LIST: DEBTS,
};

/** The right that a paper of an assembly takes, by the figures that it tells. */
export const rightFor = (kind: MadePaper["kind"]): PermissionRule => NEEDS[kind] ?? "assemblies.see";
