import { useEffect, useEffectEvent } from "react";
import { View, type ViewStyle } from "react-native";
import { say } from "@/core/device/speech";
import { Icon } from "../text/Icon";
import { Joined } from "../text/Joined";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

const SIGNS = {
  success: { icon: "success", color: "success" },
  warning: { icon: "warning", color: "warning" },
  destructive: { icon: "error", color: "destructive" },
  info: { icon: "info", color: "brand" },
} as const;

/** Letters, on the narrowest phone. */
const LONG_LINE = 36;

type Props = {
  tone: keyof typeof SIGNS;
  lines: readonly string[];
  /** All in one line, for as long as it takes to type. */
  brief?: boolean;
  /** In small letters, where a form needs the room. */
  small?: boolean;
  testID?: string;
};

export function SummaryBlock({ tone, lines, brief = false, small = false, testID }: Props) {
  const { colors } = useTheme();
  const line = lines.join(" ");
  const isNews = line !== "" && (tone === "success" || tone === "destructive");
  const tell = useEffectEvent(() => say(line));
  // Screen readers hear of what changes in a block, not of one that comes up.
  useEffect(() => {
    if (isNews) tell();
  }, [isNews]);
  if (lines.length === 0) return null;
  const { icon, color } = SIGNS[tone];
  return (
    <View
      accessibilityRole="summary"
      accessibilityLiveRegion="polite"
      testID={testID}
      style={brief ? BRIEF : [BOX, { backgroundColor: colors.surfaceContainer }, small && SMALL]}
    >
      <Icon name={icon} size={brief || small ? 18 : 22} color={colors[color]} filled />
      <View style={{ flex: 1, gap: spacing.xxs }}>
        {brief ? (
          <Text variant={line.length > LONG_LINE ? "footnote" : "subhead"} numberOfLines={1}>
            {line}
          </Text>
        ) : (
          lines.map((line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may carry the same text
            <Joined key={index} variant={small ? "subhead" : "body"} tone="default" text={line} />
          ))
        )}
      </View>
    </View>
  );
}

const BRIEF: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
  marginHorizontal: metrics.screenMargin,
  marginTop: spacing.xxs,
};
const BOX: ViewStyle = {
  flexDirection: "row",
  gap: spacing.sm,
  marginHorizontal: metrics.screenMargin,
  marginTop: spacing.md,
  padding: spacing.md,
  borderRadius: 16,
};
const SMALL: ViewStyle = {
  marginTop: spacing.xs,
  gap: spacing.xs,
  paddingHorizontal: spacing.sm,
  paddingVertical: spacing.xs,
};
