/*
 * Fades its children between dim and full opacity in an endless loop. The loop waits for the
 * answer about reduced motion; until then, and for good if motion is reduced, the children stay at
 * the dim value.
 */
import { type ReactNode, useEffect, useState } from "react";
import { AccessibilityInfo, Animated } from "react-native";

const DIM = 0.55;

/** Breathes while something loads; with reduced motion it stays still. */
export function Pulse({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(DIM));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([to(1), to(DIM)]));
    // The answer may come after unmounting; without this flag the loop would then start with
    // nothing left to stop it.
    let shown = true;
    AccessibilityInfo.isReduceMotionEnabled().then((reduced) => {
      if (shown && !reduced) pulse.start();
    });
    return () => {
      shown = false;
      pulse.stop();
    };
  }, [opacity]);
  return (
    <Animated.View testID="loading" style={{ opacity }}>
      {children}
    </Animated.View>
  );
}
