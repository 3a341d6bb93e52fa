import { View, type ViewStyle } from "react-native";
import { NelvoMark } from "../identity/NelvoMark";
import { useTheme } from "../theme/theme";

/** Hides what is on screen while the app is not in front. */
export function Cover() {
  const { colors } = useTheme();
  return (
    <View style={[FILL, { backgroundColor: colors.background }]} testID="cover">
      <NelvoMark height={72} />
    </View>
  );
}

const FILL: ViewStyle = {
  position: "absolute",
  top: 0,
  bottom: 0,
  start: 0,
  end: 0,
  alignItems: "center",
  justifyContent: "center",
};
