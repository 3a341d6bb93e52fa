import { usePathname } from "expo-router";
import { useEffect, useEffectEvent, useRef } from "react";

/**
 * For what lies over all screens and belongs to one of them: calls `leave` once the app shows another. The browser's way
 * back leads there from under an open menu.
 */
export function useScreenLeft(leave: () => void): void {
  const path = usePathname();
  const shown = useRef(path);
  const left = useEffectEvent(leave);
  useEffect(() => {
    if (path !== shown.current) left();
    shown.current = path;
  }, [path]);
}
