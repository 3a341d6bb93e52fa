/*
 * Works out the menu of a machine from two things: whether it is in service and what the account's
 * permissions allow. Deleting depends on the permission alone.
 */
import type { PermissionRule } from "@/shell/permissions";
import type { EquipmentListItem } from "./equipment";

export type EquipmentMove = "visit" | "next" | "problem" | "edit" | "off" | "on" | "delete";

/** What the account may do with a machine, in the order of the menu. */
export function equipmentMoves(
  { is_active: active }: Pick<EquipmentListItem, "is_active">,
  can: (rule: PermissionRule) => boolean,
): EquipmentMove[] {
  const mayChange = can("equipment.change");
  // A refused move leaves false in its place, so the order written here is the order of the menu.
  const moves: (EquipmentMove | false)[] = [
    active && mayChange && "visit",
    active && mayChange && "next",
    active && can("repairs.create") && "problem",
    active && mayChange && "edit",
    active && mayChange && "off",
    !active && mayChange && "on",
    can("equipment.delete") && "delete",
  ];
  return moves.filter((move) => move !== false);
}
