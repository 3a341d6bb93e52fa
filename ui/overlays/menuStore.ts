import { create } from "zustand";
import { onReset } from "@/core/session/resets";

export type MenuOption = { label: string; run: () => void; destructive?: boolean };

type Menu = {
  id: number;
  title: string;
  options: readonly MenuOption[];
  cancel: string;
  onCancel?: () => void;
};

export const useMenu = create<{ menu: Menu | null }>(() => ({ menu: null }));

let lastId = 0;

/** Offers a choice. It is answered once: by an option's `run`, or by `onCancel` however it is left. */
export function showMenu(
  title: string,
  options: readonly MenuOption[],
  cancel: string,
  onCancel?: () => void,
): void {
  closeMenu();
  lastId += 1;
  useMenu.setState({ menu: { id: lastId, title, options, cancel, onCancel } });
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
