import type { NativeStackNavigationOptions } from "expo-router";
import type { ReactNode } from "react";

export type SheetPanelProps = {
  /** Names the scrim, which closes the sheet. */
  closeLabel: string;
  /** Goes back through the router. */
  onClose: () => void;
  /** Opens at full height. */
  full?: boolean;
  children: ReactNode;
};

/** The phone's router draws sheets itself; the browser's twin draws one over the screen below. */
export const SheetPanel = ({ children }: SheetPanelProps) => children;

/** How the stack opens a screen that draws itself in a sheet panel. */
export const sheetScreen = (look: NativeStackNavigationOptions) => look;

/**
 * The same for a sheet that may be lost by no swipe. The phone's own sheets can't be held: it has gone before anybody
 * could be asked, and leaves a screen behind that nothing can be pressed on. There it is a full screen instead.
 */
export const heldSheetScreen = (
  _sheet: NativeStackNavigationOptions,
  fullScreen: NativeStackNavigationOptions,
): NativeStackNavigationOptions => fullScreen;
