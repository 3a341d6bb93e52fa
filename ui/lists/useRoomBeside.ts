import { useWindowDimensions } from "react-native";
import { widthOf } from "../text/width";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";

/** What a row holds before its title and around its buttons. */
const AROUND = 3 * metrics.screenMargin + metrics.iconTile + spacing.md;
/** A phone number, which stands on one line under the name. */
const PHONE = 7 * typeScale.subhead.fontSize;
/** Of two lines; the rest is lost where words break. */
const FILLED = 1.7;

/** Whether names stand whole, in two lines at most, beside so many buttons at the end of their rows. */
export function useRoomBeside(buttons: number): (names: readonly string[]) => boolean {
  const { width } = useWindowDimensions();
  const scale = Math.min(useTheme().textSize, metrics.maxFontScale);
  const room = Math.min(width, metrics.contentWidth) - AROUND - buttons * metrics.touchTarget;
  const drawn = (text: string) => widthOf(text) * typeScale.body.fontSize * scale;
  const fits = (name: string) =>
    drawn(name) <= FILLED * room && name.split(" ").every((word) => drawn(word) <= room);
  return (names) => PHONE * scale <= room && names.every(fits);
}
