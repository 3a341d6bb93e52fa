import { Pressable, type ViewStyle } from "react-native";
import { useTheme } from "../theme/theme";
import type { TouchableProps } from "./types";

/** Every pressable of the kit: a ripple while it is held, nothing else. */
export function Touchable({ ripple = "secondaryContainer", spread = false, style, ...rest }: TouchableProps) {
  const { colors } = useTheme();
  const drawn = ripple !== "none";
  return (
    <Pressable
      // The phone rounds a ripple off only in the foreground of an element that clips.
      android_ripple={drawn ? { color: colors[ripple], borderless: spread, foreground: !spread } : undefined}
      accessibilityRole="button"
      {...rest}
      style={[drawn && !spread && CLIPPED, style]}
    />
  );
}

const CLIPPED: ViewStyle = { overflow: "hidden" };
