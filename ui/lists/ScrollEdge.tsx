import { View, type ViewStyle } from "react-native";
import { useTheme } from "../theme/theme";

/** The line under a header, drawn as soon as content has moved beneath it. */
export function ScrollEdge({ shown }: { shown: boolean }) {
  const { colors } = useTheme();
  return shown && <View style={[EDGE, { backgroundColor: colors.separator }]} />;
}

const EDGE: ViewStyle = { position: "absolute", top: 0, start: 0, end: 0, height: 1 };
