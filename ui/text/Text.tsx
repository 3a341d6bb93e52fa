import {
  type TextProps as PlatformProps,
  Text as PlatformText,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from "react-native";
import { ltr as isolate } from "@/core/format";
import type { ThemeColors } from "../theme/colors";
import { nelvoFamily } from "../theme/fonts";
import { metrics, type TextVariant, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { fixedDirection, type TextDirection } from "./direction";
import { enlarged, familyStack, START } from "./platform";

export const TONES = {
  default: "text",
  secondary: "textSecondary",
  brand: "brand",
  destructive: "destructive",
  /** On menus and dialogs, whose ground is darker than the screen's, the red of the others is hard to read. */
  destructiveRaised: "tagRedForeground",
  success: "success",
} as const satisfies Record<string, keyof ThemeColors>;

export type TextTone = keyof typeof TONES;

type TextProps = PlatformProps & {
  variant?: TextVariant;
  tone?: TextTone;
  /** Digits of equal width. */
  tabular?: boolean;
  /** For amounts, references and numbers inside Arabic text. */
  ltr?: boolean;
  /** For a whole text that belongs to one language, whatever the app speaks. */
  direction?: TextDirection;
  align?: TextStyle["textAlign"];
};

export function Text({
  variant = "body",
  tone = "default",
  tabular = false,
  ltr = false,
  direction,
  align = "auto",
  style,
  children,
  allowFontScaling = true,
  maxFontSizeMultiplier = metrics.maxFontScale,
  ...rest
}: TextProps) {
  const { colors, language, textSize } = useTheme();
  const arabic = typeof children === "string" && RTL_LETTER.test(children);
  const step: TextStyle = typeScale[variant];
  const layers: StyleProp<TextStyle> = [
    step,
    { color: colors[TONES[tone]], textAlign: align === "auto" ? START : align },
    tabular && TABULAR,
    ltr && !arabic && LTR,
    direction && fixedDirection(direction),
    style,
  ];
  const look = StyleSheet.flatten(layers) ?? {};
  const weight = look.fontWeight === undefined ? undefined : String(look.fontWeight);
  // The line of the Latin face leaves no room for the dots under Arabic letters.
  const written = direction ? (direction === "rtl" ? "ar" : "fr") : arabic ? "ar" : language;
  const face = { fontFamily: familyStack(nelvoFamily(written, weight)), fontWeight: "normal" } as const;
  return (
    <PlatformText
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      {...rest}
      style={enlarged(
        [look, face],
        allowFontScaling ? Math.min(textSize, maxFontSizeMultiplier ?? textSize) : 1,
      )}
    >
      {ltr && arabic ? isolate(children) : children}
    </PlatformText>
  );
}

const TABULAR: TextStyle = { fontVariant: ["tabular-nums"] };
const LTR: TextStyle = { writingDirection: "ltr" };
/** With one of these, or its mark, the line runs from the right, and only the number in it from the left. */
const RTL_LETTER = /[\u0590-\u08FF\u200f]/;
