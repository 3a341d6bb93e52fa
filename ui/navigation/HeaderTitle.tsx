import { useWindowDimensions } from "react-native";
import { Text } from "../text/Text";
import { widthOf } from "../text/width";
import { metrics } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = {
  title: string;
  /** So many stand beside it. */
  buttons?: number;
};

/** The title of a header. A long one is set smaller, then on two lines, before it is cut. */
export function HeaderTitle({ title, buttons = 0 }: Props) {
  const { width } = useWindowDimensions();
  const beside = buttons ? 50 * buttons : metrics.screenMargin;
  const room = Math.min(width, metrics.contentWidth) - 72 - beside;
  const size = fitted(title, room, Math.min(useTheme().textSize, metrics.maxBarFontScale));
  return (
    <Text
      accessibilityRole="header"
      testID="header-title"
      numberOfLines={2}
      // Fitted to the size that the user has set: the header doesn't grow with it.
      allowFontScaling={false}
      // The header itself leaves room for one button only.
      style={{ fontSize: size, lineHeight: size * 1.25, maxWidth: room }}
    >
      {title}
    </Text>
  );
}

const LARGEST = 22;
const SMALLEST = 16;
/** The largest size of which the header holds two lines, whatever the user has set. */
const IN_TWO_LINES = 22;

/** In the phone's own points, for texts of so many times the usual size. */
function fitted(title: string, room: number, scale: number): number {
  const length = widthOf(title);
  const inOne = Math.floor(room / length);
  // That is a guess: what might break after all must not be too large for two lines.
  const surely = Math.floor(0.85 * inOne);
  if (surely > IN_TWO_LINES) return Math.min(LARGEST * scale, surely);
  if (inOne >= SMALLEST) return Math.min(IN_TWO_LINES, inOne);
  // The end of the first line stays empty where the next word is long.
  const inTwo = Math.floor((1.7 * room) / length);
  return Math.max(SMALLEST, Math.min(SMALLEST * scale, IN_TWO_LINES, inTwo));
}
