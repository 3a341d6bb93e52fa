/*
 * Draws an icon as a single character of a symbol font, looked up by name in ICONS. It is hidden
 * from screen readers, so whatever holds it has to carry the words. The platform's own text
 * element is used directly, and font scaling is off, so the glyph stays within its square of
 * `size`.
 */
import { Text as PlatformText, type StyleProp, type TextStyle } from "react-native";
import { isRtl } from "@/core/device/direction";
import { MATERIAL_SYMBOLS, MATERIAL_SYMBOLS_FILLED } from "../theme/fonts";
import { ICONS, type IconName } from "../theme/icons";
import { metrics } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = {
  name: IconName;
  size?: number;
  color?: string;
  filled?: boolean;
  /**
   * Applied last, so it can override size and colour; a `transform` given here also replaces the
   * mirroring.
   */
  style?: StyleProp<TextStyle>;
};

export function Icon({ name, size = metrics.icon, color, filled = false, style }: Props) {
  const { colors } = useTheme();
  const { code, directional } = ICONS[name];
  return (
    <PlatformText
      allowFontScaling={false}
      accessible={false}
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      aria-hidden
      selectable={false}
      style={[
        {
          width: size,
          height: size,
          fontSize: size,
          lineHeight: size,
          textAlign: "center",
          color: color ?? colors.text,
          fontFamily: filled ? MATERIAL_SYMBOLS_FILLED : MATERIAL_SYMBOLS,
        },
        directional && isRtl() && MIRRORED,
        style,
      ]}
    >
      {String.fromCodePoint(code)}
    </PlatformText>
  );
}

/**
 * Flips icons marked as directional, such as one that points along the reading direction, when the
 * layout runs from right to left.
 */
const MIRRORED: TextStyle = { transform: [{ scaleX: -1 }] };
