import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { attachHref, ownAmountHref, setupReasonHref, unitFormHref, useUnitRecords } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { type Move, moves, useMoveMenu } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import type { UnitRecord } from "../data/units";

/** The header button that opens what can be done with a unit; absent for those who may do nothing. */
export function useUnitMenu() {
  const t = useT("mobile.setup.unitActions");
  const openMenu = useMoveMenu();
  const movesOf = useUnitMoves();
  return (unit: UnitRecord): Move | false => {
    const list = movesOf(unit);
    return (
      list.length > 0 && {
        key: "more",
        label: t("more"),
        icon: "moreVert",
        run: () => openMenu(unit.reference, list),
      }
    );
  };
}

function useUnitMoves() {
  const t = useT("mobile.setup.unitActions");
  const can = useCan();
  const router = useRouter();
  const act = useAct();
  const { tab } = useUnitRecords();
  const mayChange = can("units.change");

  return (unit: UnitRecord): Move[] => {
    const { id, reference, is_active } = unit;
    const path = { unit_id: id };
    const switchOn = () =>
      act.run(
        () => api.post("/units/{unit_id}/switch-on/", { path, body: {} }),
        t("switchedOn", { reference }),
      );
    const detach = () =>
      act.run(() => api.post("/units/{unit_id}/detach/", { path, body: {} }), t("detached", { reference }));
    const remove = () =>
      act.run(() => api.delete("/units/{unit_id}/", { path }), t("deleted", { reference }), router.back);
    return moves(
      mayChange && {
        key: "edit",
        label: t("edit"),
        icon: "edit",
        run: () => router.push(unitFormHref(tab, id)),
      },
      mayChange &&
        is_active && {
          key: "switchOff",
          label: t("switchOff"),
          icon: "block",
          run: () => router.push(setupReasonHref("unit-off", id, { label: reference })),
        },
      mayChange && !is_active && { key: "switchOn", label: t("switchOn"), icon: "restore", run: switchOn },
      can("amounts.change") && {
        key: "ownAmount",
        label: t("ownAmount"),
        icon: "tag",
        run: () => router.push(ownAmountHref(id, reference)),
      },
      mayChange &&
        !!unit.attached_to && {
          key: "detach",
          label: t("detach"),
          icon: "units",
          run: () => act.confirm(t("detachTitle", { reference }), t("detachBody"), t("detach"), detach),
        },
      mayChange &&
        !unit.attached_to &&
        !unit.attached_unit_count && {
          key: "attach",
          label: t("attach"),
          icon: "units",
          run: () => router.push(attachHref(id)),
        },
      can("units.delete") && {
        key: "delete",
        label: t("delete"),
        icon: "trash",
        tone: "destructive",
        run: () => act.confirm(t("deleteTitle", { reference }), t("deleteBody"), t("delete"), remove),
      },
    );
  };
}
