import { Pressable } from "react-native";
import type { TouchableProps } from "./types";

type KeyPress = Parameters<NonNullable<TouchableProps["onKeyUp"]>>[0];

/** Where an element isn't the browser's own button, the library lets Enter press it, but not the space bar. */
function pressedBySpace({ nativeEvent, target, currentTarget }: KeyPress): HTMLElement | undefined {
  if (nativeEvent.key !== " " || target !== currentTarget) return undefined;
  const isOwnButton = currentTarget instanceof HTMLButtonElement;
  return currentTarget instanceof HTMLElement && !isOwnButton ? currentTarget : undefined;
}

const space = {
  // It would scroll the page.
  onKeyDown: (event: KeyPress) => pressedBySpace(event) && event.preventDefault(),
  onKeyUp: (event: KeyPress) => pressedBySpace(event)?.click(),
};

/** The browser has no ripple: the page's style sheet draws ground and touch area from these marks. */
export function Touchable({
  ripple = "secondaryContainer",
  spread = false,
  hitSlop,
  accessibilityRole = "button",
  "aria-selected": selected,
  ...rest
}: TouchableProps) {
  const marks = { ...space, dataSet: { touch: ripple, spread: spread || undefined, slop: hitSlop } };
  // A browser knows no selected buttons, only pressed ones.
  const chosen =
    accessibilityRole === "button" ? { "aria-pressed": selected } : { "aria-selected": selected };
  return <Pressable accessibilityRole={accessibilityRole} {...rest} {...chosen} {...marks} />;
}
