import { Pressable } from "react-native";
import type { TouchableProps } from "./types";

/** The browser has no ripple: the page's style sheet draws ground and touch area from these marks. */
export function Touchable({
  ripple = "secondaryContainer",
  spread = false,
  hitSlop,
  accessibilityRole = "button",
  "aria-selected": selected,
  ...rest
}: TouchableProps) {
  const marks = { dataSet: { touch: ripple, spread: spread || undefined, slop: hitSlop } };
  // A browser knows no selected buttons, only pressed ones.
  const chosen =
    accessibilityRole === "button" ? { "aria-pressed": selected } : { "aria-selected": selected };
  return <Pressable accessibilityRole={accessibilityRole} {...rest} {...chosen} {...marks} />;
}
