import { ActivityIndicator, View, type ViewStyle } from "react-native";
import { useT } from "@/core/messages";
import { Cover, spacing, Text, useTheme } from "@/ui";

/** A bad line keeps the first screen waiting: the start picture stays, and says so. */
export function Awaited() {
  const { colors } = useTheme();
  return (
    <>
      <Cover />
      <View style={BELOW_MARK}>
        <ActivityIndicator color={colors.brand} />
        <Text tone="secondary" align="center" accessibilityLiveRegion="polite">
          {useT("mobile.states")("starting")}
        </Text>
      </View>
    </>
  );
}

const BELOW_MARK: ViewStyle = {
  position: "absolute",
  top: "50%",
  start: 0,
  end: 0,
  gap: spacing.sm,
  paddingTop: 72,
  paddingHorizontal: spacing.xl,
};
