import type { ViewStyle } from "react-native";

/** What lies behind a menu or a dialog: black by day and by night, or a dark page would light up beneath it. */
export const SCRIM: ViewStyle = { backgroundColor: "#000000", opacity: 0.4 };
