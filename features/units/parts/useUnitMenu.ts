/*
 * Builds the header menu of a unit from the rights of the user and the state of the unit.
 * useUnitMenu wraps the list from useUnitMoves in a button named after the unit's reference. Moves
 * that need more input lead to another screen, and the rest are sent from here, with a question
 * before detaching or deleting.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import {
  attachHref,
  ownAmountHref,
  setupReasonHref,
  unitFormHref,
  useGoBack,
  useUnitRecords,
} from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import { type Move, moves, useMenuButton } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { UnitRecord } from "../data/units";

/** The header button that opens what can be done with a unit; absent for those who may do nothing. */
export function useUnitMenu(read: Read<unknown>) {
  const t = useT("mobile.setup.unitActions");
  const menuButton = useMenuButton();
  // The hooks run here, before the unit is known; the function returned below calls no hook of its
  // own and can wait for the record.
  const movesOf = useUnitMoves(read);
  return (unit: UnitRecord) => menuButton(t("more"), unit.reference, movesOf(unit));
}

function useUnitMoves(read: Read<unknown>) {
  const t = useT("mobile.setup.unitActions");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const act = useAct();
  // Built on the same `act` as the detaching below, so both kinds of moves go through one handler.
  const record = recordMoves(act, { read });
  const { tab } = useUnitRecords();
  const mayChange = can("units.change");

  return (unit: UnitRecord): Move[] => {
    const { id, reference, is_active } = unit;
    const path = { unit_id: id };
    // No `next` here: the unit still exists afterwards, so the user stays on its screen.
    const detach = () =>
      act.ask({
        title: t("detachTitle", { reference }),
        body: t("detachBody"),
        submit: t("detach"),
        destructive: true,
        call: () => api.post("/units/{unit_id}/detach/", { path, body: {} }),
        done: t("detached", { reference }),
      });
    // Attaching and detaching never appear together. A unit with attached_to set can be detached;
    // one that has 2 units attached to it gets neither, so no chain of attachments can be started
    // from this menu; one with no ties can be attached.
    return moves(
      mayChange && record.edit(t("edit"), () => router.push(unitFormHref(tab, id))),
      mayChange &&
        is_active &&
        record.switchOff(t("switchOff"), () => router.push(setupReasonHref("unit-off", id))),
      mayChange &&
        !is_active &&
        record.switchOn(t("switchOn"), {
          call: () => api.post("/units/{unit_id}/switch-on/", { path, body: {} }),
          done: t("switchedOn", { reference }),
        }),
      can("amounts.change") && {
        key: "ownAmount",
        label: t("ownAmount"),
        icon: "tag",
        // This hangs on the right to change amounts alone, so it is offered even to somebody who
        // can't change the unit.
        run: () => router.push(ownAmountHref(id)),
      },
      mayChange &&
        !!unit.attached_to && {
          key: "detach",
          label: t("detach"),
          icon: "units",
          run: detach,
        },
      mayChange &&
        !unit.attached_to &&
        !unit.attached_unit_count && {
          key: "attach",
          label: t("attach"),
          icon: "units",
          run: () => router.push(attachHref(id)),
        },
      can("units.delete") &&
        record.remove(t("delete"), {
          title: t("deleteTitle", { reference }),
          body: t("deleteBody"),
          // The screen goes back once the unit is deleted, as there is nothing left for it to
          // show.
          call: () => api.delete("/units/{unit_id}/", { path }),
          done: t("deleted", { reference }),
          next: goBack,
        }),
    );
  };
}
