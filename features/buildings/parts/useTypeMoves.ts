/*
 * Builds the menu moves of a unit type, for its list row as well as for its own screen. The hook
 * collects permissions, router and the act runner once, then returns two functions that take a
 * type. One gives a single move or false, the other a list that depends on permissions and on
 * whether the type is active.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { amountFormHref, unitTypeFormHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import { type Move, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { type UnitTypeRecord, useMaySetAmount } from "../data/unitTypes";

/** What can be done with a type of units. `left` runs once it is deleted. */
export function useTypeMoves(left?: () => void, read?: Read<unknown>) {
  const t = useT("mobile.setup.buildings");
  const words = useT("syndics.unitTypes");
  const router = useRouter();
  const can = useCan();
  const act = useAct();
  const maySetAmount = useMaySetAmount();
  const mayChange = can("units.change");

  // Callers put the result into a list through moves, so a missing permission or an inactive type
  // may yield false here.
  const setAmount = ({ id, is_active }: UnitTypeRecord): Move | false =>
    maySetAmount &&
    is_active && {
      key: "amount",
      label: words("changeAmountOne"),
      icon: "cash",
      run: () => router.push(amountFormHref(id)),
    };

  // Switching off and switching on exclude each other through is_active. A user with units.change
  // but not units.delete gets rename and switch off for an active type, rename and switch on for
  // an inactive one.
  const change = (type: UnitTypeRecord): Move[] => {
    const { id, display_name: name, is_active } = type;
    const record = recordMoves(act, { read, row: type });
    const path = { unit_type_id: id };
    return moves(
      mayChange && record.edit(words("rename"), () => router.push(unitTypeFormHref(id))),
      mayChange &&
        is_active &&
        record.switchOff(t("switchOff"), {
          title: t("switchOffTitle", { name }),
          body: t("switchOffBody"),
          destructive: true,
          call: () => api.post("/unit-types/{unit_type_id}/switch-off/", { path, body: {} }),
          done: t("switchedOff", { name }),
        }),
      mayChange &&
        !is_active &&
        record.switchOn(t("switchOn"), {
          call: () => api.post("/unit-types/{unit_type_id}/switch-on/", { path, body: {} }),
          done: t("switchedOn", { name }),
        }),
      can("units.delete") &&
        record.remove(t("delete"), {
          title: t("deleteTypeTitle", { name }),
          body: t("deleteTypeBody"),
          // Deletion hangs on units.delete alone, so it is offered for active and inactive types
          // alike.
          call: () => api.delete("/unit-types/{unit_type_id}/", { path }),
          done: t("deleted", { name }),
          next: left,
        }),
    );
  };
  return { setAmount, change };
}
