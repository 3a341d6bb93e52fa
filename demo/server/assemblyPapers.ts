import { isGranted, type PermissionRule, WHOLE_BOOKS } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import type { MadePaper } from "../world/assembly";
import { maySee, type Sight } from "./sight";

const DEBTS = { code: "charges.see", allBuildings: true } as const;

const NEEDS: Partial<Record<MadePaper["kind"], PermissionRule>> = {
  MONEY_IN: WHOLE_BOOKS,
  MONEY_OUT: WHOLE_BOOKS,
  WHAT_IS_LEFT: WHOLE_BOOKS,
  WHO_HAS_NOT_PAID: DEBTS,
  YEAR_PLAN: WHOLE_BOOKS,
  ATTENDANCE_LIST: DEBTS,
};

/** The right that a paper of an assembly takes, by the figures that it tells. */
export const rightFor = (kind: MadePaper["kind"]): PermissionRule => NEEDS[kind] ?? "assemblies.see";

/** The sheet that the owners of all buildings have signed. */
export const SIGNED_SHEET = { code: "assemblies.see", allBuildings: true } as const;

export const mayReadPaper = (call: Sight, { kind, unit }: MadePaper): boolean =>
  isGranted(rightsOf(call.session.account), rightFor(kind)) && (!unit || maySee(call, unit));
