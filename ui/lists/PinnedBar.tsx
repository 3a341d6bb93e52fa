import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { useClearOfNotices } from "../overlays/useClearOfNotices";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

/** Buttons under a list or a record, always in sight. The tab bar beneath keeps clear of the phone's own edge. */
export function PinnedBar({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const clear = useClearOfNotices();
  return (
    <View {...clear} style={[BAR, { backgroundColor: colors.background, borderColor: colors.separator }]}>
      {children}
    </View>
  );
}

const BAR: ViewStyle = {
  gap: spacing.sm,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.sm,
  borderTopWidth: 1,
};
