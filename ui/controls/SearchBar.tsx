import { type ReactNode, use, useState } from "react";
import { TextInput, type TextStyle, View, type ViewStyle } from "react-native";
import { isRtl } from "@/core/device/direction";
import { Icon } from "../text/Icon";
import { hintSize, inputFace } from "../text/input";
import { enlarged, HINT } from "../text/platform";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { useLowScreen } from "../theme/useLowScreen";
import { HoldContext } from "./hold";
import { IconButton } from "./IconButton";

type Props = {
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  /** Names the button that empties the field. */
  clearLabel: string;
  /** Shown while the text is empty. */
  trailing?: ReactNode;
  autoFocus?: boolean;
  testID?: string;
};

export function SearchBar(props: Props) {
  const { placeholder, value, onChangeText, clearLabel, trailing, autoFocus = false, testID } = props;
  const { colors, language, textSize } = useTheme();
  const scale = Math.min(textSize, metrics.maxBarFontScale);
  const hold = use(HoldContext);
  const minHeight = useLowScreen() ? metrics.touchTarget : metrics.buttonHeight;
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  return (
    <View style={[BAR, { minHeight, backgroundColor: colors.surfaceContainerHigh }]}>
      <Icon name="search" color={colors.textSecondary} />
      <TextInput
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={colors.textSecondary}
        accessibilityLabel={placeholder}
        autoFocus={autoFocus}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        onFocus={() => hold(true)}
        onBlur={() => hold(false)}
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="search"
        selectionColor={colors.brand}
        cursorColor={colors.brand}
        maxFontSizeMultiplier={metrics.maxBarFontScale}
        testID={testID}
        style={enlarged(
          [
            INPUT,
            // A browser takes the direction from what is typed: without any, the hint would lose its beginning.
            !value && {
              fontSize: hintSize(placeholder, room, scale),
              writingDirection: isRtl() ? "rtl" : "ltr",
            },
            HINT,
            inputFace(language),
            { color: colors.text },
          ],
          scale,
        )}
      />
      {value ? <IconButton icon="close" label={clearLabel} onPress={() => onChangeText("")} /> : trailing}
    </View>
  );
}

const BAR: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  // The buttons at the end have air of their own, and on a narrow phone the placeholder needs the room.
  paddingStart: spacing.md,
  paddingEnd: spacing.xxs,
  marginHorizontal: metrics.screenMargin,
  marginTop: spacing.xs,
  borderRadius: metrics.buttonRadius,
};
const INPUT: TextStyle = {
  flex: 1,
  minWidth: 0,
  ...typeScale.body,
  marginStart: spacing.md,
  paddingVertical: 0,
};
