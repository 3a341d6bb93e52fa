/*
 * Shares one network watch among all users of the hook: the first to mount starts it, and it feeds
 * a store that begins as online.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { create } from "zustand";
import { watchNetwork } from "../device/network";

const useNetwork = create<{ watched: boolean; online: boolean }>(() => ({ watched: false, online: true }));

/** Whether the phone is online; runs the callback when the connection comes back. */
export function useOnline(onBack?: () => void): boolean {
  const online = useNetwork((network) => network.online);
  const before = useRef(online);
  const tell = useEffectEvent(() => onBack?.());

  useEffect(() => {
    if (useNetwork.getState().watched) return;
    useNetwork.setState({ watched: true });
    watchNetwork((now) => useNetwork.setState({ online: now }));
  }, []);

  useEffect(() => {
    // On mounting both values are equal, so a component that appears while online is told nothing.
    if (online && !before.current) tell();
    before.current = online;
  }, [online]);
  return online;
}
