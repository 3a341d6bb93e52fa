import { useWindowDimensions } from "react-native";
import { Text } from "../text/Text";
import { metrics } from "../theme/scale";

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
  const size = fitted(title, room);
  return (
    <Text
      accessibilityRole="header"
      numberOfLines={2}
      maxFontSizeMultiplier={metrics.maxBarFontScale}
      // The header itself leaves room for one button only.
      style={{ fontSize: size, lineHeight: size * 1.25, maxWidth: room }}
    >
      {title}
    </Text>
  );
}

function fitted(title: string, room: number): number {
  const count = (letters: RegExp) => title.match(letters)?.length ?? 0;
  // In parts of the font's size.
  const length = 0.53 * title.length + 0.07 * count(/\d/g) + 0.37 * count(/[mw]/gi);
  return Math.max(16, Math.min(22, Math.floor(room / length)));
}
