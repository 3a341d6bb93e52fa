import { View, type ViewStyle } from "react-native";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Pulse } from "./Pulse";

/** Stands in for rows that are being read. */
export function SkeletonRows({ count = 4 }: { count?: number }) {
  const { colors } = useTheme();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={{ marginTop: spacing.md }}>
      <Pulse>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
          <View key={index} style={ROW}>
            <View style={{ width: "55%", height: 12, borderRadius: 6, backgroundColor: colors.muted }} />
            <View style={{ width: "35%", height: 10, borderRadius: 5, backgroundColor: colors.muted }} />
          </View>
        ))}
      </Pulse>
    </View>
  );
}

const ROW: ViewStyle = {
  minHeight: metrics.rowMinHeight,
  paddingHorizontal: spacing.md,
  justifyContent: "center",
  gap: spacing.xs,
};
