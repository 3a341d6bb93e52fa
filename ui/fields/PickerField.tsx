/*
 * Shows a picked value in the shape of a field and leaves the picking to onPress. Texts and
 * records become one text through shownAs, which serves both the field's own value and the one in
 * theirs. Without onPress the same markup turns read-only: the button is disabled, the box locked
 * and the arrow gone.
 */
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
import { faultOf, type Theirs } from "./theirs";

/** What is picked: a text, or a record, which is shown by its reference or its name. */
type Picked = string | { reference: string } | { name: string } | null;

/**
 * null is an object to typeof, hence the test for truth first. A record that has both is shown by
 * its reference; null and undefined give an empty text.
 */
const shownAs = (picked?: Picked) =>
  picked && typeof picked === "object"
    ? "reference" in picked
      ? picked.reference
      : picked.name
    : (picked ?? "");

type Props = {
  name?: string;
  label: string;
  value?: Picked;
  placeholder?: string;
  supporting?: string;
  supportingTone?: TextTone;
  error?: string;
  theirs?: Theirs<Picked>;
  /** Opens the picker; without it the field is read-only. */
  onPress?: () => void;
  testID?: string;
};

export function PickerField(props: Props) {
  const { name, label, placeholder = "", supporting, supportingTone, onPress, testID } = props;
  const { colors, textSize } = useTheme();
  const line = useId();
  const value = shownAs(props.value);
  // An empty text must fall through to the placeholder too, which ?? would not let it do.
  const shown = value || placeholder;
  const error = faultOf(props.error, props.theirs, shownAs);
  // The supporting text is read out with the field unless there is an error; the filter keeps
  // empty parts from leaving stray commas.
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

/**
 * The row puts the arrow, or the lock that OutlinedBox adds, after the text.
 */
const LINE: ViewStyle = { flexDirection: "row", alignItems: "center", gap: spacing.xs };
