import type { ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { Theme } from "../theme/colors";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  primary?: boolean;
  look?: "quick" | "record";
  /** One of many on a line: it gives up room at its sides and takes its share of the line. */
  shared?: boolean;
  testID?: string;
};

export function ActionButton(props: Props) {
  const { icon, label, onPress, primary = false, look = "quick", shared = false, testID } = props;
  const { colors } = useTheme();
  const { fill, iconColor, ink } = paint(colors, look, primary);
  const outlined = look === "quick" && !primary;
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={label}
      hitSlop={look === "quick" ? 8 : 4}
      testID={testID}
      style={[
        look === "quick" ? QUICK : RECORD,
        shared && SHARED,
        { backgroundColor: fill, borderWidth: 1, borderColor: outlined ? colors.fieldBorder : "transparent" },
      ]}
    >
      <Icon name={icon} size={18} color={iconColor} />
      <Text variant="button" style={{ color: ink, flexShrink: 1 }}>
        {label}
      </Text>
    </Touchable>
  );
}

function paint(colors: Theme["colors"], look: "quick" | "record", primary: boolean) {
  const container = { iconColor: colors.onPrimaryContainer, ink: colors.onPrimaryContainer };
  if (look === "record") {
    return primary
      ? { fill: colors.brand, iconColor: colors.brandForeground, ink: colors.brandForeground }
      : { fill: colors.secondaryContainer, ...container };
  }
  return primary
    ? { fill: colors.primaryContainer, ...container }
    : { fill: "transparent", iconColor: colors.brand, ink: colors.text };
}

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
  // In large letters a label may take several lines.
  maxWidth: "100%",
  paddingVertical: spacing.xxs,
};
const QUICK: ViewStyle = {
  ...LINE,
  minHeight: 36,
  marginVertical: 6,
  paddingHorizontal: 11,
  borderRadius: 8,
};
const RECORD: ViewStyle = {
  ...LINE,
  minHeight: 40,
  marginVertical: 4,
  paddingHorizontal: 15,
  borderRadius: 20,
};
const SHARED: ViewStyle = { flexGrow: 1, justifyContent: "center", paddingHorizontal: 7 };
