/*
 * Turns a machine into two lists of actions: a full menu and a short row of buttons. Both are
 * drawn from one table of moves, after `equipmentMoves` has decided which keys apply and in what
 * order. Most moves open a form or sheet elsewhere; switching on and deleting are sent from here
 * through the write that the screen passes in. The buttons reuse the menu's moves, some under
 * shorter labels, so both places do the same thing when pressed.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import {
  equipmentNextHref,
  equipmentOffHref,
  upkeepFormHref,
  useGoBack,
  useRecordTab,
  workFormHref,
} from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import type { Move } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { refreshEquipment } from "@/shell/refresh";
import { type Equipment, inUse } from "../data/equipment";
import { type EquipmentMove, equipmentMoves } from "../data/equipmentMoves";

/** Writes of one press on a machine and its visits; their screen makes one at a time. */
export function useEquipmentWrite() {
  const t = useT("mobile.corrections");
  // Any key but "ok" ends in the same "failed" words.
  return useWrite(refreshEquipment, (key) => t(key === "ok" ? "ok" : "failed"));
}

export type EquipmentWrite = ReturnType<typeof useEquipmentWrite>;

/**
 * These two stay out of the row of buttons but are still reachable in the menu.
 */
const IN_MENU_ONLY: readonly EquipmentMove[] = ["off", "delete"];
/**
 * The limit is applied after the menu-only keys are taken out. From visit, next, problem, edit,
 * off and delete, the first four remain and all become buttons; a fifth would be found in the menu
 * only.
 */
const MOST_BUTTONS = 4;

/** What can be done with a machine: all of it in its menu, what is done most as buttons. */
export function useEquipmentMoves(write: EquipmentWrite, read: Read<unknown>) {
  const t = useT("syndics.equipment.detail");
  const dialogs = useT("syndics.equipment.dialogs");
  const words = useT("mobile.upkeep.equipmentRecord");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const tab = useRecordTab();
  const record = recordMoves(write, { read });

  return (machine: Equipment): { menu: Move[]; buttons: Move[] } => {
    const { id, name } = machine;
    const path = { equipment_id: id };
    // This only informs: its one button closes with no call, so a machine in use cannot be deleted
    // by way of it.
    const inHistory = () =>
      showDialog({
        title: t("deleteUsed"),
        message: dialogs("delete.description"),
        buttons: [{ label: words("ok") }],
      });
    // Every key of EquipmentMove needs an entry, though `off` and `on` are both built whatever
    // state the machine is in; the choice between them is left to `equipmentMoves`.
    const all: Record<EquipmentMove, Move> = {
      visit: {
        key: "visit",
        icon: "checklist",
        label: t("recordVisit"),
        run: () => router.push(upkeepFormHref("visit", { equipment: id })),
      },
      next: {
        key: "next",
        icon: "calendar",
        label: t("next.set"),
        run: () => router.push(equipmentNextHref(id)),
      },
      problem: {
        key: "problem",
        icon: "repair",
        label: t("repairs.add"),
        run: () => router.push(workFormHref("problem", tab, { equipment: id })),
      },
      edit: record.edit(t("edit"), () => router.push(upkeepFormHref("equipment", { id, tab }))),
      off: record.switchOff(t("switchOff"), () => router.push(equipmentOffHref(id))),
      on: record.switchOn(t("switchOn"), {
        // Switching on is a single request from this screen, whereas switching off opens a route
        // of its own.
        call: () => api.post("/equipment/{equipment_id}/reactivate/", { path }),
        done: t("switchedOn"),
      }),
      // Only what was added by mistake is deleted; a machine with a history is switched off instead.
      delete: record.remove(
        t("delete"),
        inUse(machine)
          ? inHistory
          : {
              title: dialogs("delete.title", { name }),
              body: dialogs("delete.description"),
              keep: dialogs("cancel"),
              submit: dialogs("delete.submit"),
              // Offered only while `inUse` is false for the machine. The question names the
              // machine, and the screen goes back once it is deleted.
              call: () => api.delete("/equipment/{equipment_id}/", { path }),
              done: dialogs("delete.done"),
              next: goBack,
            },
      ),
    };
    // Both lists start from this one, so they keep the same order and a move that is not allowed
    // appears in neither.
    const list = equipmentMoves(machine, can);
    // Partial, because only these keys have shorter words; the others keep the label of the menu.
    const short: Partial<Record<EquipmentMove, string>> = {
      visit: words("visit"),
      next: words("next"),
      problem: words("problem"),
    };
    // The move is copied before its label is replaced, as the menu holds the original object. For
    // `visit` the short word wins; for `edit` there is none, so `??` falls back to the full label.
    const button = (key: EquipmentMove): Move => ({ ...all[key], label: short[key] ?? all[key].label });
    return {
      menu: list.map((key) => all[key]),
      buttons: list
        .filter((key) => !IN_MENU_ONLY.includes(key))
        .slice(0, MOST_BUTTONS)
        .map(button),
    };
  };
}
