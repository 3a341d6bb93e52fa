import { useEffect, useRef, useState } from "react";
import { Animated, PanResponder, Platform } from "react-native";
import { isRtl } from "@/core/device/direction";

/** The row follows the finger at half speed. */
const FRICTION = 2;
/** A finger that moves less than this, or more down than across, scrolls or presses. */
const START = 10;

/** Shifts a row to show a panel of the given width behind its end side. */
export function useSwipe(width: number, onOpen?: () => void) {
  const [shift] = useState(() => new Animated.Value(0));
  const [phase, setPhase] = useState<"closed" | "dragged" | "open">("closed");
  const tellOpen = useRef(onOpen);
  useEffect(() => {
    tellOpen.current = onOpen;
  }, [onOpen]);

  const [swipe] = useState(() => {
    // Towards the start side: to the left in French, to the right in Arabic.
    const side = isRtl() ? 1 : -1;
    let open = false;
    const along = (dx: number) => Math.min(Math.max((open ? width : 0) + (side * dx) / FRICTION, 0), width);
    const settle = (next: boolean) => {
      if (next && !open) tellOpen.current?.();
      open = next;
      Animated.timing(shift, {
        toValue: next ? side * width : 0,
        duration: 180,
        useNativeDriver: Platform.OS !== "web",
      }).start(({ finished }) => finished && setPhase(next ? "open" : "closed"));
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        Math.abs(dx) > START && Math.abs(dx) > 2 * Math.abs(dy) && (open || dx * side > 0),
      onPanResponderGrant: () => setPhase("dragged"),
      onPanResponderMove: (_event, { dx }) => shift.setValue(side * along(dx)),
      onPanResponderRelease: (_event, { dx }) => settle(along(dx) > width / 2),
      onPanResponderTerminate: () => settle(open),
      onPanResponderTerminationRequest: () => false,
    });
    return { panHandlers, close: () => settle(false) };
  });
  return { shift, phase, ...swipe };
}
