/*
 * Provides the moves for a type of units, in two parts that a screen can place separately: setting
 * the amount, and changing the type itself. Renaming and the amount lead to forms; switching and
 * deleting go to the server from here. The rights are read once, while the state of each type
 * decides which of its moves are offered.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { amountFormHref, unitTypeFormHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { type Move, moves } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import { useMaySetAmount } from "../data/amounts";
import type { UnitTypeRecord } from "../data/unitTypes";

/** What can be done with a type of units. `left` runs once it is deleted. */
export function useTypeMoves(left?: () => void) {
  const t = useT("mobile.setup.buildings");
  const words = useT("syndics.unitTypes");
  const router = useRouter();
  const can = useCan();
  const act = useAct();
  const maySetAmount = useMaySetAmount();
  const mayChange = can("units.change");

  // Gives false instead of a move when the type is switched off or the right is missing, so the
  // result has to be checked or passed through `moves`.
  const setAmount = ({ id, is_active }: UnitTypeRecord): Move | false =>
    maySetAmount &&
    is_active && {
      key: "amount",
      label: words("changeAmountOne"),
      icon: "cash",
      run: () => router.push(amountFormHref(id)),
    };

  const change = ({ id, display_name: name, is_active }: UnitTypeRecord): Move[] => {
    const path = { unit_type_id: id };
    // Switching off asks first, while switching on below is sent directly.
    const switchOff = () =>
      act.ask({
        title: t("switchOffTitle", { name }),
        body: t("switchOffBody"),
        submit: t("switchOff"),
        destructive: true,
        call: () => api.post("/unit-types/{unit_type_id}/switch-off/", { path, body: {} }),
        done: t("switchedOff", { name }),
      });
    const switchOn = () =>
      void act.send({
        call: () => api.post("/unit-types/{unit_type_id}/switch-on/", { path, body: {} }),
        done: t("switchedOn", { name }),
      });
    const remove = () =>
      act.ask({
        title: t("deleteTypeTitle", { name }),
        body: t("deleteTypeBody"),
        submit: t("delete"),
        destructive: true,
        // `left` may be absent. A screen that shows the deleted type passes it to get away from
        // there; a list can do without.
        call: () => api.delete("/unit-types/{unit_type_id}/", { path }),
        done: t("deleted", { name }),
        next: left,
      });
    // Switching off and on exclude each other through is_active, so a type offers just one of
    // them. Deleting hangs on its own right and is offered whether the type is active or not.
    return moves(
      mayChange && {
        key: "rename",
        label: words("rename"),
        icon: "edit",
        run: () => router.push(unitTypeFormHref(id)),
      },
      mayChange && is_active && { key: "switchOff", label: t("switchOff"), icon: "block", run: switchOff },
      mayChange && !is_active && { key: "switchOn", label: t("switchOn"), icon: "restore", run: switchOn },
      can("units.delete") && {
        key: "delete",
        label: t("delete"),
        icon: "trash",
        tone: "destructive",
        run: remove,
      },
    );
  };
  return { setAmount, change };
}
