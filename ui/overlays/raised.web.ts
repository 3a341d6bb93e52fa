import type { ViewStyle } from "react-native";

/** The phone's shadow, as a browser draws it. */
export const raised = (height: number): ViewStyle => ({
  boxShadow: `0 ${height / 3}px ${height}px rgba(0, 0, 0, 0.3), 0 ${height}px ${height * 2}px rgba(0, 0, 0, 0.12)`,
});
