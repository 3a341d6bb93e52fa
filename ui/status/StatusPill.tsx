/*
 * Shows a status as one line of tinted text on a rounded ground. Both colours come from
 * `toneTint`, so a pill matches an icon tile of the same tone.
 */
import { View, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { type TintTone, toneTint } from "./tones";

export function StatusPill({ label, tone, testID }: { label: string; tone: TintTone; testID?: string }) {
  const { colors } = useTheme();
  const { iconGround, iconColor } = toneTint(colors, tone);
  return (
    <View testID={testID} style={[PILL, { backgroundColor: iconGround }]}>
      <Text variant="footnote" numberOfLines={1} style={{ color: iconColor }}>
        {label}
      </Text>
    </View>
  );
}

/**
 * In a column this keeps the pill as wide as its label and at the end side, where it would
 * otherwise stretch.
 */
const PILL: ViewStyle = {
  alignSelf: "flex-end",
  paddingHorizontal: spacing.xs,
  paddingVertical: 2,
  borderRadius: 8,
};
