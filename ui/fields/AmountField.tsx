/*
 * Shows an input for an amount with its currency beside it, in letters that shrink as the amount
 * grows. The parent owns the text and gets it back as typed; kept here are only the focus, which
 * colours the box, and the measured width of the row. That width goes into fitted on each render,
 * with the text and its scale. The fault from faultOf reaches the box, the input's spoken props
 * and the line below.
 */
import { type ReactNode, useId, useState } from "react";
import { TextInput, type TextStyle, View, type ViewStyle } from "react-native";
import { inputFace } from "../text/input";
import { enlarged } from "../text/platform";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { fitContent } from "../touch/fit";
import { OutlinedBox } from "./OutlinedBox";
import { Below } from "./Supporting";
import { spoken } from "./spoken";
import { faultOf, type Theirs } from "./theirs";

type Props = {
  name?: string;
  label: string;
  /** As typed: the form reads the amount out of it. */
  value: string;
  onChangeText: (text: string) => void;
  currency: string;
  trailing?: ReactNode;
  error?: string;
  theirs?: Theirs<string>;
  supporting?: string;
  testID?: string;
};

export function AmountField({
  name,
  label,
  value,
  onChangeText,
  currency,
  trailing,
  supporting,
  testID,
  ...told
}: Props) {
  const { colors, language, textSize } = useTheme();
  // The same cap as maxFontSizeMultiplier on the input and the currency, so that fitted reckons
  // with the size they are drawn at.
  const scale = Math.min(textSize, metrics.maxBarFontScale);
  const line = useId();
  const [focused, setFocused] = useState(false);
  // Until the first layout the room counts as endless, so the amount starts at LARGEST.
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  // An empty amount stays empty instead of turning into a currency alone.
  const error = faultOf(told.error, told.theirs, (amount) => amount && `${amount} ${currency}`);
  const fontSize = fitted(value, width, scale);
  return (
    <View style={{ paddingTop: spacing.xxs }}>
      <OutlinedBox
        name={name}
        label={label}
        focused={focused}
        error={Boolean(error)}
        minHeight={72}
        style={LINE}
      >
        <View style={AMOUNT} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <TextInput
            value={value}
            onChangeText={onChangeText}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            keyboardType="decimal-pad"
            placeholder="0,00"
            placeholderTextColor={colors.textSecondary}
            selectionColor={colors.brand}
            cursorColor={colors.brand}
            maxFontSizeMultiplier={metrics.maxBarFontScale}
            {...spoken(label, error, line)}
            testID={testID}
            {...fitContent}
            style={enlarged([INPUT, inputFace(language), { color: colors.text, fontSize }], scale)}
          />
          <Text variant="heroCurrency" tone="secondary" maxFontSizeMultiplier={metrics.maxBarFontScale}>
            {currency}
          </Text>
        </View>
        {trailing && <View style={TRAILING}>{trailing}</View>}
      </OutlinedBox>
      <Below id={line} error={error} supporting={supporting} />
    </View>
  );
}

const LARGEST = 40;
const SMALLEST = 20;
/** The currency, the gap before it and the caret. */
const BESIDE = 52;
/** How wide a digit is, in parts of its size. */
const DIGIT = 0.62;

/** A long amount is written smaller, so that its first digit stays in sight. */
function fitted(amount: string, width: number, scale: number): number {
  // At a width of 252 and a scale of 1, ten characters give 200 / 6.2, so 32; five give 64 and are
  // held at 40, twenty give 16 and are held at 20.
  const fits = (width - BESIDE * scale) / (amount.length * DIGIT * scale);
  return Math.max(SMALLEST, Math.min(LARGEST, Math.floor(fits) || LARGEST));
}

const LINE: ViewStyle = {
  flexDirection: "row",
  flexWrap: "wrap",
  alignItems: "center",
  justifyContent: "flex-start",
  columnGap: spacing.xs,
};
/**
 * It grows to fill the line, so the width measured on it is the room there is, not the width of
 * the text.
 */
const AMOUNT: ViewStyle = {
  flexGrow: 1,
  flexShrink: 1,
  flexDirection: "row",
  alignItems: "baseline",
  gap: 6,
  minWidth: 0,
};
/** On a narrow phone it goes below the amount. */
const TRAILING: ViewStyle = { marginVertical: spacing.xs };
/**
 * Digits of equal width are what DIGIT counts on; the fixed line height keeps the row from
 * changing as the letters shrink.
 */
const INPUT: TextStyle = {
  minWidth: 80,
  flexShrink: 1,
  lineHeight: 48,
  paddingVertical: spacing.xs,
  paddingHorizontal: 0,
  fontVariant: ["tabular-nums"],
};
