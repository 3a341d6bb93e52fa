import { ActivityIndicator, View, type ViewStyle } from "react-native";
import { useTheme } from "../theme/theme";
import { Layer } from "./Layer";

/** A window with a spinner over the whole app: nothing can be pressed, nor left, before the outcome. */
export function WaitLayer({ label }: { label: string }) {
  const { colors } = useTheme();
  return (
    <Layer onClose={() => undefined}>
      <View style={SCRIM} testID="wait">
        <View style={[DISC, { backgroundColor: colors.surfaceContainer }]}>
          <ActivityIndicator size="large" color={colors.brand} accessibilityLabel={label} />
        </View>
      </View>
    </Layer>
  );
}

const SCRIM: ViewStyle = {
  flex: 1,
  alignItems: "center",
  justifyContent: "center",
  backgroundColor: "rgba(0, 0, 0, 0.32)",
};
const DISC: ViewStyle = {
  width: 72,
  height: 72,
  borderRadius: 36,
  alignItems: "center",
  justifyContent: "center",
};
