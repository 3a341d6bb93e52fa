/*
 * Draws a section's title as a level two heading, with an optional action at the far end; the
 * title may shrink and wrap, so that a long one doesn't push the action out of the row.
 */
import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";

export function SectionHeader({ title, action }: { title: string; action?: ReactNode }) {
  return (
    <View style={LINE}>
      <Text
        variant="sectionHeader"
        tone="brand"
        accessibilityRole="header"
        aria-level={2}
        style={{ flexShrink: 1 }}
      >
        {title}
      </Text>
      {action}
    </View>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "space-between",
  gap: spacing.md,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.md,
  paddingBottom: spacing.xs,
};
