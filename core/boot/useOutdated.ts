import { useEffect, useRef, useState } from "react";
import { watchAppState } from "../device/appState";
import { fetchPolicy, isBelowMinimum, POLICY_INTERVAL_MS } from "./policy";

/** Whether this version of the app is no longer accepted: asked at the start and now and then on a return to the app. */
export function useOutdated(policyUrl: string, appVersion: string, started: boolean): boolean {
  const [outdated, setOutdated] = useState(false);
  const lastCheck = useRef(Number.NEGATIVE_INFINITY);

  useEffect(() => {
    if (!started || !policyUrl) return;
    let mounted = true;
    const check = async () => {
      // A clock that was set back would put the next check off by as much.
      if (Math.abs(Date.now() - lastCheck.current) < POLICY_INTERVAL_MS) return;
      lastCheck.current = Date.now();
      const policy = await fetchPolicy(policyUrl);
      if (mounted) setOutdated(isBelowMinimum(policy, "android", appVersion));
    };
    void check();
    const stop = watchAppState((place) => {
      if (place === "active") void check();
    });
    return () => {
      mounted = false;
      stop();
    };
  }, [policyUrl, appVersion, started]);
  return outdated;
}
