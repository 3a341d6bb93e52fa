import type { ViewStyle } from "react-native";
import { metrics } from "./scale";

/** Where the app stands in a window wider than a phone. */
export const COLUMN: ViewStyle = {
  flex: 1,
  width: "100%",
  maxWidth: metrics.contentWidth,
  alignSelf: "center",
};
