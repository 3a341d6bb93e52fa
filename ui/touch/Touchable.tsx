import { Pressable } from "react-native";
import { useTheme } from "../theme/theme";
import type { TouchableProps } from "./types";

/** Every pressable of the kit: a ripple while it is held, nothing else. */
export function Touchable({ ripple = "secondaryContainer", spread = false, ...rest }: TouchableProps) {
  const { colors } = useTheme();
  const feedback = ripple === "none" ? undefined : { color: colors[ripple], borderless: spread };
  return <Pressable android_ripple={feedback} accessibilityRole="button" {...rest} />;
}
