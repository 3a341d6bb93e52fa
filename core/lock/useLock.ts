import { useEffect, useEffectEvent, useRef, useState } from "react";
import { usePreferences } from "../boot";
import { isInFront, watchAppState } from "../device/appState";
import type { SessionStatus } from "../session";
import { lockState } from "./open";

const LOCK_AFTER_BACKGROUND_MINUTES = 5;

/** Anybody can set the phone's clock back; nobody the other one, which may stand still while the phone sleeps. */
const readClocks = () => ({ set: Date.now(), steady: performance.now() });

/** Whether a return to the app locks it, given when it left the foreground. */
function lockDue(left: ReturnType<typeof readClocks>): boolean {
  const now = readClocks();
  const away = now.set - left.set;
  return away < 0 || Math.max(away, now.steady - left.steady) >= LOCK_AFTER_BACKGROUND_MINUTES * 60_000;
}

/** Who opens the app must be the phone's owner, if the user wants that. */
export function useLock(status: SessionStatus) {
  const wanted = usePreferences((preferences) => preferences.biometricUnlock);
  const locks = wanted && status === "signedIn";
  const [due, setDue] = useState(locks);
  const [inFront, setInFront] = useState(isInFront);
  const since = useRef<ReturnType<typeof readClocks>>(null);

  // A start that only now reaches the server is still the same cold start.
  const [before, setBefore] = useState(status);
  if (status !== before) {
    setBefore(status);
    if (before === "unreachable" && locks) setDue(true);
  }

  const onReturn = useEffectEvent(() => {
    if (locks && since.current && lockDue(since.current)) setDue(true);
    since.current = null;
  });
  useEffect(
    () =>
      watchAppState((place) => {
        if (place === "background") since.current = readClocks();
        if (place === "active") onReturn();
        setInFront(place === "active");
      }),
    [],
  );

  const locked = due && locks;
  useEffect(() => lockState.setState({ open: inFront && !locked }), [inFront, locked]);
  return { locked, covered: !inFront, unlock: () => setDue(false) };
}
