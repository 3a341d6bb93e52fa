function each<Area extends string, Action extends string>(areas: Area[], actions: Action[]) {
  return areas.flatMap((area) => actions.map((action) => `${area}.${action}` as const));
}

/** What an account may do, as the server names it: the area, a dot, the action. */
export const PERMISSION_CODES = [
  ...each(["units", "owners", "payees", "team"], ["see", "create", "change", "delete"]),
  ...each(["repairs", "equipment"], ["see", "create", "change", "delete"]),
  ...each(["assemblies", "announcements", "documents"], ["see", "create", "change", "delete"]),
  ...each(["charges", "payments", "contributions"], ["see", "record", "correct"]),
  ...each(["reminders", "expenses"], ["see", "record", "correct"]),
  ...each(["board", "subscription"], ["see", "change"]),
  ...each(["amounts", "residence"], ["change"]),
  ...each(["activity"], ["see"]),
];

export type PermissionCode = (typeof PERMISSION_CODES)[number];

/** What a screen, a menu entry or an action asks of the account. */
export type PermissionRule =
  /** Every signed-in account. */
  | "self"
  | PermissionCode
  /** At least one of them. */
  | { any: readonly PermissionCode[] }
  /** The code, for an account that covers every building. */
  | { code: PermissionCode; allBuildings: true };

/** What is spent for the residence as a whole: staff of some buildings never see it. */
export const WHOLE_BOOKS = { code: "expenses.see", allBuildings: true } as const satisfies PermissionRule;

export interface Rights {
  /** Codes as the server sends them: a newer server may know more of them. */
  permissions: readonly string[];
  all_buildings: boolean;
}

/** Nothing is granted before the account is known. */
export function isGranted(rights: Rights | undefined, rule: PermissionRule): boolean {
  if (!rights) return false;
  if (rule === "self") return true;
  const holds = (code: PermissionCode) => rights.permissions.includes(code);
  if (typeof rule === "string") return holds(rule);
  if ("any" in rule) return rule.any.some(holds);
  return holds(rule.code) && rights.all_buildings;
}
