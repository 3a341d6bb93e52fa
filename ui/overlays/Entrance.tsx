/*
 * Moves content in with one animated value that goes from 0 to 1 after mounting. The kind decides
 * whether that value drives the opacity or an upward slide.
 */
import { type ReactNode, useEffect, useState } from "react";
import {
  AccessibilityInfo,
  Animated,
  Easing,
  type StyleProp,
  useWindowDimensions,
  type ViewStyle,
} from "react-native";

export type EntranceProps = {
  kind: "up" | "fade";
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/** Slides or fades its content in once; with reduced motion it is there at once. */
export function Entrance({ kind, style, testID, children }: EntranceProps) {
  const { height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The setting arrives by promise, perhaps after the unmount; the flag keeps a late answer from
    // starting the motion.
    let mounted = true;
    AccessibilityInfo.isReduceMotionEnabled().then((reduced) => {
      if (!mounted) return;
      if (reduced) shown.setValue(1);
      else
        Animated.timing(shown, {
          toValue: 1,
          duration: 220,
          easing: Easing.out(Easing.cubic),
          useNativeDriver: true,
        }).start();
    });
    return () => {
      mounted = false;
      shown.stopAnimation();
    };
  }, [shown]);
  // The slide starts a window's height too low: at a height of 800 the offset is 800 for value 0,
  // 400 for 0.5 and 0 for 1.
  const motion =
    kind === "fade"
      ? { opacity: shown }
      : { transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] };
  return (
    <Animated.View style={[style, motion]} testID={testID}>
      {children}
    </Animated.View>
  );
}
