/*
 * Shows a short message as a coloured alert that assistive technology treats as one element and
 * reads out politely. The tone picks the ground, border, icon and ink, and `boxed` turns the
 * full-width strip into a bordered box with a larger icon and text.
 */
import { View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

/**
 * Each tone is the first part of four colour names in the theme, ending in Surface, Border, Icon
 * and Ink; a new tone needs all four there.
 */
type BannerTone = "info" | "warning" | "destructive";

type Props = {
  message: string;
  tone?: BannerTone;
  icon?: IconName;
  /** A box among the content, in place of a strip across the screen. */
  boxed?: boolean;
};

export function Banner({ message, tone = "info", icon, boxed = false }: Props) {
  const { colors } = useTheme();
  return (
    <View
      accessible
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[
        STRIP,
        { backgroundColor: colors[`${tone}Surface`], borderColor: colors[`${tone}Border`] },
        boxed && BOX,
      ]}
    >
      {icon && <Icon name={icon} size={boxed ? 20 : 16} color={colors[`${tone}Icon`]} />}
      <Text variant={boxed ? "subhead" : "footnote"} style={{ flex: 1, color: colors[`${tone}Ink`] }}>
        {message}
      </Text>
    </View>
  );
}

const STRIP: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
  borderBottomWidth: 1,
};
/**
 * Laid over STRIP, so it must come later in the style array: its gap and vertical padding replace
 * the strip's, while the horizontal padding stays.
 */
const BOX: ViewStyle = { gap: spacing.sm, paddingVertical: spacing.sm, borderWidth: 1, borderRadius: 12 };
