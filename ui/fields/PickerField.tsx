import { useId } from "react";
import { View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text, type TextTone } from "../text/Text";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { OutlinedBox } from "./OutlinedBox";
import { Below } from "./Supporting";
import { spoken } from "./spoken";

type Props = {
  name?: string;
  label: string;
  value?: string | null;
  placeholder?: string;
  supporting?: string;
  supportingTone?: TextTone;
  error?: string;
  /** Opens the picker; without it the field is read-only. */
  onPress?: () => void;
  testID?: string;
};

export function PickerField(props: Props) {
  const { name, label, value, placeholder, supporting, supportingTone, error, onPress, testID } = props;
  const { colors, textSize } = useTheme();
  const line = useId();
  const shown = value || placeholder || "";
  return (
    <View style={{ paddingTop: spacing.xxs }}>
      <Touchable
        onPress={onPress}
        disabled={!onPress}
        aria-disabled={!onPress}
        {...spoken([label, shown, !error && supporting].filter(Boolean).join(", "), error, line)}
        testID={testID}
        // The label rises above the box.
        style={{ borderRadius: 6, overflow: "visible" }}
      >
        <OutlinedBox
          name={name}
          label={label}
          focused={false}
          error={Boolean(error)}
          inset={spacing.sm}
          locked={!onPress}
          style={LINE}
        >
          <Text
            tone={value && onPress ? "default" : "secondary"}
            numberOfLines={textSize > 1 ? 2 : 1}
            style={{ flex: 1 }}
          >
            {shown}
          </Text>
          {onPress && <Icon name="dropdown" color={colors.textSecondary} />}
        </OutlinedBox>
      </Touchable>
      <Below id={line} error={error} supporting={supporting} tone={supportingTone} />
    </View>
  );
}

const LINE: ViewStyle = { flexDirection: "row", alignItems: "center", gap: spacing.xs };
