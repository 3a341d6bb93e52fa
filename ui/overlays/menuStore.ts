import { create } from "zustand";
import { showDialog } from "@/core/device/dialogs";
import { onReset } from "@/core/session/resets";

export type MenuOption = { label: string; run: () => void; destructive?: boolean };

type Menu = {
  id: number;
  title: string;
  options: readonly MenuOption[];
  cancel: string;
  onCancel?: () => void;
};

/** The system's dialog has room for two options and the way out. */
const DIALOG_CHOICES = 2;

export const useMenu = create<{ menu: Menu | null }>(() => ({ menu: null }));

let lastId = 0;

/** Offers a choice. It is answered once: by an option's `run`, or by `onCancel` however it is left. */
export function showMenu(
  title: string,
  options: readonly MenuOption[],
  cancel: string,
  onCancel?: () => void,
): void {
  if (options.length > DIALOG_CHOICES) {
    closeMenu();
    lastId += 1;
    useMenu.setState({ menu: { id: lastId, title, options, cancel, onCancel } });
    return;
  }
  const choices = options.map(({ label, run, destructive }) => ({
    label,
    run,
    style: destructive ? ("destructive" as const) : undefined,
  }));
  showDialog({ title, buttons: [...choices, { label: cancel, style: "cancel", run: onCancel }] });
}

/** Takes the menu away first, so that the option may open the next one. */
export function closeMenu(option?: MenuOption): void {
  const { menu } = useMenu.getState();
  if (!menu) return;
  useMenu.setState({ menu: null });
  if (option) option.run();
  else menu.onCancel?.();
}

onReset(() => closeMenu());
