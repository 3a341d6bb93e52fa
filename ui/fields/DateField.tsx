/*
 * Shows a day as a button in the shape of a field, which opens a date dialog through pickDate and
 * reports the day that comes back. The parent holds the day. A second button that clears it lies
 * over the box, in a space the box leaves free for it, and exists only while there is both a day
 * and a way to clear.
 */
import { useId } from "react";
import { View, type ViewStyle } from "react-native";
import { pickDate } from "@/core/device/dateDialog";
import { formatDate, type IsoDay } from "@/core/format";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { OutlinedBox } from "./OutlinedBox";
import { Below } from "./Supporting";
import { spoken } from "./spoken";
import { faultOf, type Theirs } from "./theirs";

type Props = {
  name?: string;
  label: string;
  /** Empty for no day. */
  value: IsoDay;
  onChange: (day: IsoDay) => void;
  min?: IsoDay;
  max?: IsoDay;
  placeholder?: string;
  /** Shown while there is a day; without a way to clear, `clearLabel` alone empties the field. */
  clearLabel?: string;
  onClear?: () => void;
  error?: string;
  theirs?: Theirs<IsoDay | null>;
  supporting?: string;
  testID?: string;
};

export function DateField(props: Props) {
  const {
    name,
    label,
    value,
    onChange,
    min,
    max,
    placeholder = "",
    onClear,
    clearLabel,
    supporting,
    testID,
  } = props;
  const { colors, language } = useTheme();
  const line = useId();
  // Also given to faultOf, so that a day from theirs is worded like the field's own, and null as
  // the placeholder.
  const shownAs = (day: IsoDay | null) => (day ? formatDate(day, language, "long") : placeholder);
  const shown = shownAs(value);
  const error = faultOf(props.error, props.theirs, shownAs);
  // onClear goes first, even where there is a clearLabel; with neither there is no button.
  const clear = onClear ?? (clearLabel ? () => onChange("") : undefined);
  const clearable = Boolean(clear && value);
  const open = async () => {
    const day = await pickDate({ value, min, max });
    // A dialog that gives no day changes nothing; emptying the field goes through clear alone.
    if (day) onChange(day);
  };
  return (
    <View style={{ paddingTop: spacing.xxs }}>
      <View>
        <Touchable
          onPress={open}
          ripple="none"
          {...spoken(`${label}, ${shown}`, error, line)}
          testID={testID}
        >
          <OutlinedBox
            name={name}
            label={label}
            focused={false}
            error={Boolean(error)}
            inset={spacing.sm}
            style={LINE}
          >
            <Text tone={value ? "default" : "secondary"} style={{ flex: 1 }}>
              {shown}
            </Text>
            {clearable && <View style={{ width: CLEAR }} />}
            <Icon name="event" color={colors.textSecondary} />
          </OutlinedBox>
        </Touchable>
        {clearable && (
          // Beside the field's button, not inside it: a button within a button can't be reached.
          <Touchable
            onPress={clear}
            accessibilityLabel={clearLabel ?? label}
            hitSlop={8}
            spread
            style={CLEAR_BUTTON}
          >
            <Icon name="close" size={18} color={colors.textSecondary} />
          </Touchable>
        )}
      </View>
      <Below id={line} error={error} supporting={supporting} />
    </View>
  );
}

/**
 * Shared by the space in the box and the button over it: were the button wider, it would cover the
 * end of the text.
 */
const CLEAR = 32;
const LINE: ViewStyle = { flexDirection: "row", alignItems: "center", gap: spacing.xs };
/**
 * The offset from the end adds up the box's side padding, the icon and the gap of LINE, which
 * brings the button over the empty space before the icon.
 */
const CLEAR_BUTTON: ViewStyle = {
  position: "absolute",
  top: 0,
  bottom: 0,
  end: metrics.screenMargin + metrics.icon + spacing.xs,
  width: CLEAR,
  alignItems: "center",
  justifyContent: "center",
};
