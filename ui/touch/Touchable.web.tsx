import { Pressable } from "react-native";
import type { TouchableProps } from "./types";

/** The browser has no ripple: the page's style sheet draws ground and touch area from these marks. */
export function Touchable({
  ripple = "secondaryContainer",
  spread = false,
  hitSlop,
  ...rest
}: TouchableProps) {
  const marks = { dataSet: { touch: ripple, spread: spread || undefined, slop: hitSlop } };
  return <Pressable accessibilityRole="button" {...rest} {...marks} />;
}
