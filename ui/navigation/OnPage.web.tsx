import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import type { OnPageProps } from "./OnPage";

/** The page is named after the screen in sight. Once that closes, the focus is back on what had opened it. */
export function OnPage({ title, children }: OnPageProps) {
  const isShown = useIsFocused();
  useEffect(() => {
    if (isShown && title !== undefined) document.title = title ? `${title} · Nelvo` : "Nelvo";
  }, [isShown, title]);
  const [opener] = useState(() => document.activeElement);
  useEffect(() => () => void setTimeout(focusAgain, 0, opener), [opener]);
  return children;
}

function focusAgain(element: Element | null) {
  const isFree = !document.activeElement || document.activeElement === document.body;
  if (isFree && element instanceof HTMLElement && element.checkVisibility())
    element.focus({ preventScroll: true });
}
