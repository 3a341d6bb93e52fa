/*
 * Draws a small circle that holds either a step's number, in the digits of the user's language, or
 * a check mark.
 */
import { View, type ViewStyle } from "react-native";
import { formatNumber } from "@/core/format";
import { useLanguage } from "@/core/messages";
import { Icon, Text, useTheme } from "@/ui";

/**
 * With the look "done" the position is not shown at all.
 */
type Props = { position: number; look: "path" | "todo" | "done" };

/** The place of a step on the way, or the mark that it is done. */
export function StepBadge({ position, look }: Props) {
  const language = useLanguage();
  const { colors } = useTheme();
  const ground = { path: colors.brandTint, todo: colors.muted, done: colors.success }[look];
  return (
    <View style={[CIRCLE, { backgroundColor: ground }]}>
      {look === "done" ? (
        <Icon name="check" size={18} color={colors.successForeground} />
      ) : (
        <Text
          variant="footnote"
          maxFontSizeMultiplier={1.4}
          style={{ color: look === "path" ? colors.onPrimaryContainer : colors.textSecondary }}
        >
          {formatNumber(position, language)}
        </Text>
      )}
    </View>
  );
}

/**
 * The radius is half of the side, which makes the circle. As the size is fixed, the number's font
 * scaling is capped at 1.4 above; change them together.
 */
const CIRCLE: ViewStyle = {
  width: 32,
  height: 32,
  borderRadius: 16,
  alignItems: "center",
  justifyContent: "center",
};
