import { View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

const SIGNS = {
  success: { icon: "success", color: "success" },
  warning: { icon: "warning", color: "warning" },
  destructive: { icon: "error", color: "destructive" },
  info: { icon: "info", color: "brand" },
} as const;

type Props = {
  tone: keyof typeof SIGNS;
  lines: readonly string[];
  /** All in one line, for as long as it takes to type. */
  brief?: boolean;
  testID?: string;
};

export function SummaryBlock({ tone, lines, brief = false, testID }: Props) {
  const { colors } = useTheme();
  if (lines.length === 0) return null;
  const { icon, color } = SIGNS[tone];
  return (
    <View
      accessibilityRole="summary"
      accessibilityLiveRegion="polite"
      testID={testID}
      style={brief ? BRIEF : [BOX, { backgroundColor: colors.surfaceContainer }]}
    >
      <Icon name={icon} size={brief ? 18 : 22} color={colors[color]} filled />
      <View style={{ flex: 1, gap: spacing.xxs }}>
        {brief ? (
          <Text variant="subhead" numberOfLines={1}>
            {lines.join(" ")}
          </Text>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may carry the same text
          lines.map((line, index) => <Text key={index}>{line}</Text>)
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
  marginTop: spacing.md,
};
const BOX: ViewStyle = {
  flexDirection: "row",
  gap: spacing.sm,
  marginHorizontal: metrics.screenMargin,
  marginTop: spacing.md,
  padding: spacing.md,
  borderRadius: 16,
};
