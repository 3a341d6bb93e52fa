import { type ReactNode, useState } from "react";
import { TextInput, type TextStyle, View, type ViewStyle } from "react-native";
import { inputFace } from "../text/input";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { fitContent } from "../touch/fit";
import { OutlinedBox } from "./OutlinedBox";
import { Below } from "./Supporting";

type Props = {
  name?: string;
  label: string;
  /** As typed: the form reads the amount out of it. */
  value: string;
  onChangeText: (text: string) => void;
  currency: string;
  trailing?: ReactNode;
  error?: string;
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
  error,
  supporting,
  testID,
}: Props) {
  const { colors, language } = useTheme();
  const [focused, setFocused] = useState(false);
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
        <View style={AMOUNT}>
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
            accessibilityLabel={label}
            aria-invalid={Boolean(error)}
            testID={testID}
            {...fitContent}
            style={[INPUT, inputFace(language), { color: colors.text }]}
          />
          <Text variant="heroCurrency" tone="secondary" maxFontSizeMultiplier={metrics.maxBarFontScale}>
            {currency}
          </Text>
        </View>
        {trailing && <View style={TRAILING}>{trailing}</View>}
      </OutlinedBox>
      <Below error={error} supporting={supporting} />
    </View>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  flexWrap: "wrap",
  alignItems: "center",
  justifyContent: "flex-start",
  columnGap: spacing.xs,
};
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
const INPUT: TextStyle = {
  minWidth: 80,
  flexShrink: 1,
  fontSize: 40,
  lineHeight: 48,
  paddingVertical: spacing.xs,
  paddingHorizontal: 0,
  fontVariant: ["tabular-nums"],
};
