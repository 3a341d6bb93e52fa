/*
 * Draws a screen's title in a row with an optional element at its end. The outer view adds the top
 * inset as padding, so its background also fills the strip above the title.
 */
import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = { title: string; topInset: number; trailing?: ReactNode };

/** The header of a screen that draws its own. */
export function LargeTitleBar({ title, topInset, trailing }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ paddingTop: topInset, backgroundColor: colors.background }}>
      <View style={LINE}>
        <Text
          variant="largeTitle"
          accessibilityRole="header"
          maxFontSizeMultiplier={metrics.maxBarFontScale}
          numberOfLines={2}
          style={{ flex: 1 }}
        >
          {title}
        </Text>
        {trailing}
      </View>
    </View>
  );
}

/**
 * A minimum, not a fixed height: a title of two lines or in larger type may make the row grow.
 */
const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  minHeight: 64,
  paddingStart: metrics.screenMargin,
  paddingEnd: spacing.xs,
};
