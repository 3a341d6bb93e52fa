import { useEffect, useEffectEvent, useRef, useState } from "react";
import { usePreferences } from "../boot";
import { isInFront, watchAppState } from "../device/appState";
import type { SessionStatus } from "../session";

const LOCK_AFTER_BACKGROUND_MINUTES = 5;

/** Whether a return to the app locks it, given when it left the foreground. */
const lockDue = (since: number | null, now: number): boolean =>
  since !== null && now - since >= LOCK_AFTER_BACKGROUND_MINUTES * 60_000;

/** Who opens the app must be the phone's owner, if the user wants that. */
export function useLock(status: SessionStatus) {
  const wanted = usePreferences((preferences) => preferences.biometricUnlock);
  const locks = wanted && status === "signedIn";
  const [due, setDue] = useState(locks);
  const [inFront, setInFront] = useState(isInFront);
  const since = useRef<number | null>(null);

  // A start that only now reaches the server is still the same cold start.
  const [before, setBefore] = useState(status);
  if (status !== before) {
    setBefore(status);
    if (before === "unreachable" && locks) setDue(true);
  }

  const onReturn = useEffectEvent(() => {
    if (locks && lockDue(since.current, Date.now())) setDue(true);
    since.current = null;
  });
  useEffect(
    () =>
      watchAppState((place) => {
        if (place === "background") since.current = Date.now();
        if (place === "active") onReturn();
        setInFront(place === "active");
      }),
    [],
  );

  return { locked: due && locks, covered: !inFront, unlock: () => setDue(false) };
}
