import { usePreventScreenCapture as usePrevent } from "expo-screen-capture";
import { useEffect, useState } from "react";
import { watchAppState } from "./appState";

/**
 * Keeps a screen that shows a secret out of screenshots. Older phones lift the guard at every return to the app, also
 * one that was put up while it was away: here it goes up again.
 */
export function usePreventScreenCapture(key: string): void {
  const [returns, setReturns] = useState(0);
  useEffect(
    () =>
      watchAppState((place) => {
        if (place === "active") setReturns((count) => count + 1);
      }),
    [],
  );
  usePrevent(`${key} ${returns}`);
}
