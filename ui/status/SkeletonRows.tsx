import { useEffect, useState } from "react";
import { AccessibilityInfo, Animated, View, type ViewStyle } from "react-native";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

const DIM = 0.55;

export function SkeletonRows({ count = 4 }: { count?: number }) {
  const { colors } = useTheme();
  const opacity = usePulse();
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{ marginTop: spacing.md, opacity }}
    >
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
        <View key={index} style={ROW}>
          <View style={{ width: "55%", height: 12, borderRadius: 6, backgroundColor: colors.muted }} />
          <View style={{ width: "35%", height: 10, borderRadius: 5, backgroundColor: colors.muted }} />
        </View>
      ))}
    </Animated.View>
  );
}

function usePulse() {
  const [opacity] = useState(() => new Animated.Value(DIM));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([to(1), to(DIM)]));
    let shown = true;
    AccessibilityInfo.isReduceMotionEnabled().then((reduced) => {
      if (shown && !reduced) pulse.start();
    });
    return () => {
      shown = false;
      pulse.stop();
    };
  }, [opacity]);
  return opacity;
}

const ROW: ViewStyle = {
  minHeight: metrics.rowMinHeight,
  paddingHorizontal: spacing.md,
  justifyContent: "center",
  gap: spacing.xs,
};
