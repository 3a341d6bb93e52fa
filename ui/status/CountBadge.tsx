import type { ReactNode } from "react";
import { Text, type TextStyle, View, type ViewStyle } from "react-native";
import { nelvoFamily } from "../theme/fonts";
import { useTheme } from "../theme/theme";

/** A count over the top end corner of an icon. */
export function CountBadge({ count, children }: { count: number; children: ReactNode }) {
  return (
    <View>
      {children}
      {count > 0 && <Badge count={count} />}
    </View>
  );
}

/** More digits would hide what is counted; the label beside it says the exact number. */
export const badgeText = (count: number) => (count > 99 ? "99+" : String(count));

export function Badge({ count }: { count: number }) {
  const { colors } = useTheme();
  return (
    <View pointerEvents="none" style={[BADGE, { backgroundColor: colors.destructive }]}>
      <Text allowFontScaling={false} style={[COUNT, { color: colors.destructiveForeground }]}>
        {badgeText(count)}
      </Text>
    </View>
  );
}

const BADGE: ViewStyle = {
  position: "absolute",
  top: -4,
  // Grows away from the icon.
  start: "50%",
  minWidth: 18,
  height: 18,
  borderRadius: 9,
  paddingHorizontal: 4,
};
/** The same digits in both languages. */
const COUNT: TextStyle = {
  fontFamily: nelvoFamily("fr", "600"),
  fontSize: 11,
  lineHeight: 18,
  fontVariant: ["tabular-nums"],
  textAlign: "center",
  writingDirection: "ltr",
};
