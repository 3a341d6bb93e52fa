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
import type { Move } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import { refreshEquipment } from "@/shell/refresh";
import { type Equipment, inUse } from "../data/equipment";
import { type EquipmentMove, equipmentMoves } from "../data/equipmentMoves";

/** Writes of one press on a machine and its visits; their screen makes one at a time. */
export function useEquipmentWrite() {
  const t = useT("mobile.corrections");
  return useWrite(refreshEquipment, (key) => t(key === "ok" ? "ok" : "failed"));
}

export type EquipmentWrite = ReturnType<typeof useEquipmentWrite>;

const LOOKS = {
  visit: { icon: "checklist", word: "recordVisit", short: "visit" },
  next: { icon: "calendar", word: "next.set", short: "next" },
  problem: { icon: "repair", word: "repairs.add", short: "problem" },
  edit: { icon: "edit", word: "edit", short: null },
  off: { icon: "block", word: "switchOff", short: null },
  on: { icon: "restore", word: "switchOn", short: null },
  delete: { icon: "trash", word: "delete", short: null },
} as const;

const IN_MENU_ONLY: readonly EquipmentMove[] = ["off", "delete"];
const MOST_BUTTONS = 4;

/** What can be done with a machine: all of it in its menu, what is done most as buttons. */
export function useEquipmentMoves(write: EquipmentWrite) {
  const t = useT("syndics.equipment.detail");
  const words = useT("mobile.upkeep.equipmentRecord");
  const can = useCan();
  const router = useRouter();
  const tab = useRecordTab();
  const removal = useRemoval(write);

  return (machine: Equipment): { menu: Move[]; buttons: Move[] } => {
    const { id } = machine;
    const switchOn = () =>
      void write.send({
        call: () => api.post("/equipment/{equipment_id}/reactivate/", { path: { equipment_id: id } }),
        done: t("switchedOn"),
      });
    const run: Record<EquipmentMove, () => void> = {
      visit: () => router.push(upkeepFormHref("visit", { equipment: id })),
      next: () => router.push(equipmentNextHref(id)),
      problem: () => router.push(workFormHref("problem", tab, { equipment: id })),
      edit: () => router.push(upkeepFormHref("equipment", { id, tab })),
      off: () => router.push(equipmentOffHref(id)),
      on: switchOn,
      delete: () => removal(machine),
    };
    const list = equipmentMoves(machine, can);
    const move = (key: EquipmentMove): Move => ({
      key,
      icon: LOOKS[key].icon,
      label: t(LOOKS[key].word),
      tone: key === "delete" ? "destructive" : undefined,
      // Until it is read again, a machine still offers what was just done.
      run: () => (write.busy ? undefined : run[key]()),
    });
    const button = (key: EquipmentMove): Move => {
      const { short } = LOOKS[key];
      return { ...move(key), ...(short && { label: words(short) }) };
    };
    return {
      menu: list.map(move),
      buttons: list
        .filter((key) => !IN_MENU_ONLY.includes(key))
        .slice(0, MOST_BUTTONS)
        .map(button),
    };
  };
}

/** Only what was added by mistake is deleted; a machine with a history is switched off instead. */
function useRemoval({ ask }: EquipmentWrite) {
  const t = useT("syndics.equipment");
  const ok = useT("mobile.upkeep.equipmentRecord")("ok");
  const goBack = useGoBack();
  return (machine: Equipment) => {
    const { id, name } = machine;
    const body = t("dialogs.delete.description");
    if (inUse(machine))
      return showDialog({ title: t("detail.deleteUsed"), message: body, buttons: [{ label: ok }] });
    ask({
      title: t("dialogs.delete.title", { name }),
      body,
      keep: t("dialogs.cancel"),
      submit: t("dialogs.delete.submit"),
      destructive: true,
      call: () => api.delete("/equipment/{equipment_id}/", { path: { equipment_id: id } }),
      done: t("dialogs.delete.done"),
      next: goBack,
    });
  };
}
