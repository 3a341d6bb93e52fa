import { useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/** A hand that trembles goes nowhere. */
const FEW = 12;

type Place = "home" | "away" | "back";

/**
 * Where a list was moved to: whether it has left its start, and where its tools are. They are at home in the list,
 * away once they were scrolled past, and back as soon as the list moves up again.
 */
export function useTravel() {
  const [moved, setMoved] = useState(false);
  const [tools, setTools] = useState<Place>("home");
  const travel = useRef({ at: 0, turnedAt: 0, isUp: false, home: 0 });

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const now = travel.current;
    const isUp = y < now.at;
    if (isUp !== now.isUp) now.turnedAt = now.at;
    now.isUp = isUp;
    now.at = y;
    setMoved(y > 0);
    if (y <= now.home) setTools("home");
    else if (Math.abs(y - now.turnedAt) > FEW) setTools(isUp ? "back" : "away");
  };
  /** The tools tell how far from the start they stand. */
  const setHome = (home: number) => {
    travel.current.home = home;
  };
  return { moved, tools, onScroll, setHome };
}
