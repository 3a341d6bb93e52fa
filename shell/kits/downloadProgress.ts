import { useEffect } from "react";
import { create } from "zustand";
import type { Arrival } from "@/core/api/transport";
import { useT } from "@/core/messages";
import { markSession, onReset } from "@/core/session/resets";

/** Most downloads are over before anybody asks how far they are. */
const MOMENT_MS = 2000;
/** A figure that changes faster only disturbs. */
const PACE_MS = 1000;

type Told = {
  /** Of the file that somebody waits for; null while that takes no longer than a moment. */
  arrival: Arrival | null;
  /** The buttons at work that tell it themselves. */
  buttons: number;
};

const useTold = create<Told>(() => ({ arrival: null, buttons: 0 }));
onReset(() => useTold.setState({ arrival: null }));

/** For one download: how far it is shows on the screen that asked for it, as long as somebody is there. */
export function tellArrival(isHere: () => boolean) {
  const isSameSession = markSession();
  let next = performance.now() + MOMENT_MS;
  let last: Arrival | null = null;
  const tell = (arrival: Arrival | null) => {
    // Another download may be told by now.
    if (!arrival && useTold.getState().arrival !== last) return;
    last = arrival;
    useTold.setState({ arrival });
  };
  return {
    onArrival: (arrival: Arrival) => {
      if (performance.now() < next) return;
      next = performance.now() + PACE_MS;
      tell(isSameSession() && isHere() ? arrival : null);
    },
    end: () => tell(null),
  };
}

/**
 * How far the download is that somebody waits for, in a word; nothing for as long as that is a moment's work. The button
 * that started it tells it, else the header.
 */
export function useHowFar(isButton = false): string | undefined {
  const percent = useT("mobile.office.values");
  const size = useT("syndics.subscription.archive.size");
  const arrival = useTold((told) => (isButton || !told.buttons ? told.arrival : null));
  useEffect(() => {
    if (!isButton) return;
    const count = (by: number) => useTold.setState(({ buttons }) => ({ buttons: buttons + by }));
    count(1);
    return () => count(-1);
  }, [isButton]);
  if (!arrival) return undefined;
  const { bytes, length } = arrival;
  if (length === null) return size("mb", { n: Math.round((10 * bytes) / 1024 ** 2) / 10 });
  return percent("percent", { n: Math.min(Math.floor((100 * bytes) / length), 99) });
}
