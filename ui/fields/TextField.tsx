import { type Ref, useId, useState } from "react";
import {
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { isRtl } from "@/core/device/direction";
import { formatPhone } from "@/core/format";
import { fixedDirection, type TextDirection } from "../text/direction";
import { Icon } from "../text/Icon";
import { hintSize, inputFace } from "../text/input";
import { enlarged } from "../text/platform";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { growing } from "../touch/fit";
import { Touchable } from "../touch/Touchable";
import { OutlinedBox } from "./OutlinedBox";
import { Below, Supporting } from "./Supporting";
import { spoken } from "./spoken";
import { faultOf, type Theirs } from "./theirs";

type Props = Omit<TextInputProps, "style" | "onChange"> & {
  name?: string;
  /** To move the focus here from the field before. */
  ref?: Ref<TextInputInstance>;
  label: string;
  error?: string;
  theirs?: Theirs<string>;
  supporting?: string;
  /** Adds the button that shows or hides the characters; the texts are its labels. */
  reveal?: { show: string; hide: string };
  /** Begins as one line and grows with what is typed, up to so many. */
  lines?: number;
  /** For a text that belongs to one language, or a serial number, whatever the app speaks. */
  direction?: TextDirection;
};

/** The server keeps a Moroccan number with its country's code; people read and type it in pairs. */
const asRead = (phone?: string) => (phone && /^\+212\d{9}$/.test(phone) ? formatPhone(phone) : phone);

/** Shorter ones, such as a year, show by themselves that they are full. */
const COUNTED = 20;

/** The phone cuts what is pasted to the room that there is: whoever sees "500 / 500" looks at the end of their text. */
function fullness({ value = "", maxLength = 0 }: Pick<Props, "value" | "maxLength">): string | undefined {
  return maxLength >= COUNTED && value.length >= maxLength ? `${value.length} / ${maxLength}` : undefined;
}

export function TextField(props: Props) {
  const { name, label, theirs, supporting, secureTextEntry, reveal, lines, direction, ...input } = props;
  const { onFocus, onBlur } = input;
  const { colors, language, textSize } = useTheme();
  const line = useId();
  const [focused, setFocused] = useState(false);
  const [hidden, setHidden] = useState(true);
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  const scale = Math.min(textSize, metrics.maxFontScale);
  const large = scale > 1;
  const secret = secureTextEntry === true;
  const isPhone = input.keyboardType === "phone-pad" || input.inputMode === "tel";
  const shownAs = (text?: string) => (isPhone ? asRead(text) : text);
  const value = shownAs(input.value);
  const error = faultOf(props.error, theirs, shownAs);
  const failed = Boolean(error);
  const locked = input.editable === false;
  const outline = failed && {
    backgroundColor: colors.destructiveField,
    borderColor: focused ? colors.destructive : colors.destructiveFieldBorder,
  };
  const hint = !value && !input.multiline && input.placeholder;
  const face = direction ? (direction === "rtl" ? "ar" : "fr") : language;
  return (
    <View style={{ paddingTop: spacing.xxs }}>
      <OutlinedBox
        name={name}
        label={label}
        focused={focused}
        error={failed}
        locked={locked}
        style={[LINE, outline]}
      >
        <TextInput
          placeholderTextColor={colors.textSecondary}
          selectionColor={colors.brand}
          cursorColor={colors.brand}
          maxFontSizeMultiplier={metrics.maxFontScale}
          {...spoken(label, error, line)}
          aria-disabled={locked}
          {...input}
          value={value}
          {...(input.multiline && growing)}
          placeholder={inAppOrder(input.placeholder)}
          onLayout={large ? ({ nativeEvent }) => setRoom(nativeEvent.layout.width) : undefined}
          // A form's field brings one for those that pick a value; here the text is told.
          onChange={undefined}
          {...(secret && {
            secureTextEntry: hidden,
            autoCapitalize: "none",
            autoCorrect: false,
            spellCheck: false,
          })}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={enlarged(
            [
              INPUT,
              input.multiline && (lines ? grownTo(lines) : MULTILINE),
              inputFace(face),
              hint && large && { fontSize: hintSize(hint, room, scale) },
              direction && fixedDirection(direction),
              { color: locked ? colors.textSecondary : colors.text },
            ],
            scale,
          )}
        />
        {reveal && (
          <Touchable
            onPress={() => setHidden(!hidden)}
            accessibilityLabel={hidden ? reveal.show : reveal.hide}
            hitSlop={8}
            spread
            style={REVEAL}
          >
            <Icon name={hidden ? "show" : "hide"} color={colors.textSecondary} />
          </Touchable>
        )}
      </OutlinedBox>
      <Below id={line} error={error} supporting={supporting} />
      <Supporting text={fullness(input)} tone="destructive" />
    </View>
  );
}

/** An example stands where the text will; its words keep the order of the app's own language. */
const inAppOrder = (words?: string) => words && `${isRtl() ? "\u2067" : "\u2066"}${words}\u2069`;

const LINE: ViewStyle = { flexDirection: "row", alignItems: "center" };
const INPUT: TextStyle = {
  flex: 1,
  minWidth: 0,
  ...typeScale.body,
  paddingVertical: spacing.sm,
  paddingHorizontal: 0,
};
/** What scrolls out of sight must not end under the label. */
const grownTo = (lines: number): TextStyle => ({
  maxHeight: lines * typeScale.body.lineHeight,
  marginVertical: spacing.xs,
  paddingVertical: 0,
});
const MULTILINE: TextStyle = { minHeight: 96, textAlignVertical: "top" };
const REVEAL: ViewStyle = {
  minWidth: metrics.touchTarget,
  minHeight: metrics.touchTarget,
  marginEnd: -spacing.sm,
  alignItems: "center",
  justifyContent: "center",
};
