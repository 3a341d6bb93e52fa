/*
 * Lays the tools over the top of the list and slides them in and out. Whether they should be back
 * and whether they are drawn are kept apart, because they must stay mounted until the slide out
 * has ended.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, Platform, type ViewStyle } from "react-native";
import { HoldContext } from "../controls/hold";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = { place: "home" | "away" | "back"; children: ReactNode };

/**
 * Start of both slide and fade: halfway, at -40, the opacity is 0.5.
 */
const HIDDEN = -80;

/** A list's tools once more, over its rows: they come back when it is scrolled up, and stay while somebody types. */
export function ReturningTools({ place, children }: Props) {
  const { colors } = useTheme();
  const [held, setHeld] = useState(false);
  const [shift] = useState(() => new Animated.Value(HIDDEN));
  const isBack = place === "back" || held;
  const [drawn, setDrawn] = useState(false);
  // Set while rendering, so React renders again before showing anything. The two conditions
  // exclude each other, which prevents a loop.
  if (isBack && !drawn) setDrawn(true);
  // At home they are drawn by the list itself.
  if (place === "home" && drawn && !held) setDrawn(false);

  useEffect(() => {
    // Back to the start, so the next entry slides in from above even after a sudden removal at
    // home.
    if (!drawn) return shift.setValue(HIDDEN);
    const slide = Animated.timing(shift, {
      toValue: isBack ? 0 : HIDDEN,
      duration: 160,
      useNativeDriver: Platform.OS !== "web",
    });
    // A slide stopped by the cleanup is not `finished`, so tools called back midway stay mounted.
    slide.start(({ finished }) => finished && !isBack && setDrawn(false));
    return () => slide.stop();
  }, [drawn, isBack, shift]);

  if (!drawn) return null;
  const opacity = shift.interpolate({ inputRange: [HIDDEN, 0], outputRange: [0, 1] });
  return (
    <Animated.View
      style={[
        PLACE,
        { backgroundColor: colors.background, borderColor: colors.separator },
        { opacity, transform: [{ translateY: shift }] },
      ]}
    >
      <HoldContext.Provider value={setHeld}>{children}</HoldContext.Provider>
    </Animated.View>
  );
}

const PLACE: ViewStyle = {
  position: "absolute",
  top: 0,
  start: 0,
  end: 0,
  paddingBottom: spacing.xs,
  borderBottomWidth: 1,
};
