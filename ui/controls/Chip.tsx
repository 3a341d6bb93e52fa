import type { ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

type Props = {
  label: string;
  onPress: () => void;
  icon?: IconName;
  selected?: boolean;
  /** The press opens a menu of choices. */
  dropdown?: boolean;
  testID?: string;
};

export function Chip({ label, onPress, icon, selected = false, dropdown = false, testID }: Props) {
  const { colors } = useTheme();
  const ink = selected ? colors.onPrimaryContainer : colors.textSecondary;
  const outlined = !(dropdown && selected);
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={label}
      aria-selected={selected}
      hitSlop={8}
      testID={testID}
      style={[
        CHIP,
        { borderColor: outlined ? colors.fieldBorder : "transparent" },
        selected && { backgroundColor: colors.secondaryContainer },
      ]}
    >
      {icon && <Icon name={icon} size={18} color={colors.brand} />}
      <Text variant="button" style={{ color: dropdown ? ink : colors.text, flexShrink: 1 }}>
        {label}
      </Text>
      {dropdown && <Icon name="dropdown" size={18} color={ink} />}
    </Touchable>
  );
}

const CHIP: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
  minHeight: 32,
  paddingHorizontal: 9,
  borderWidth: 1,
  borderRadius: 8,
};
