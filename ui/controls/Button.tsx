import { ActivityIndicator, type TextStyle, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { ThemeColors } from "../theme/colors";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

const LOOKS = {
  main: { fill: "brand", ink: "brandForeground" },
  secondary: { fill: "secondaryContainer", ink: "onPrimaryContainer" },
  plain: { fill: null, ink: "brand" },
  destructive: { fill: "destructive", ink: "destructiveForeground" },
} as const satisfies Record<string, { fill: keyof ThemeColors | null; ink: keyof ThemeColors }>;

type Props = {
  label: string;
  onPress: () => void;
  variant?: keyof typeof LOOKS;
  icon?: IconName;
  busy?: boolean;
  /** How far its work is, in place of the label. */
  progress?: string;
  disabled?: boolean;
  testID?: string;
};

export function Button({
  label,
  onPress,
  variant = "main",
  icon,
  busy = false,
  progress,
  disabled = false,
  testID,
}: Props) {
  const { colors } = useTheme();
  const { fill, ink } = LOOKS[variant];
  const off = disabled || busy;
  const color = colors[ink];
  const plain = variant === "plain";
  return (
    <Touchable
      onPress={onPress}
      disabled={off}
      accessibilityLabel={progress ? `${label}, ${progress}` : label}
      aria-disabled={off}
      aria-busy={busy}
      testID={testID}
      style={[
        PILL,
        {
          minHeight: plain ? metrics.touchTarget : metrics.buttonHeight,
          backgroundColor: fill ? colors[fill] : "transparent",
          // How far it is has to be legible.
          opacity: off && !progress ? 0.5 : 1,
        },
      ]}
    >
      {busy ? (
        <ActivityIndicator size={18} color={color} />
      ) : (
        icon && <Icon name={icon} size={18} color={color} />
      )}
      <Text variant="button" align="center" style={[{ color, flexShrink: 1 }, !plain && LARGE]}>
        {progress ?? label}
      </Text>
    </Touchable>
  );
}

const PILL: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xs,
  paddingHorizontal: spacing.md,
  paddingVertical: spacing.xs,
  borderRadius: metrics.buttonRadius,
};
const LARGE: TextStyle = { fontSize: 16, lineHeight: 24 };
