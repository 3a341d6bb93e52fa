import type { ReactNode } from "react";
import { View } from "react-native";

/** The page's style sheet holds the motion, and drops it where the system asks for less. */
export const Pulse = ({ children }: { children: ReactNode }) => (
  <View {...{ dataSet: { pulse: "" } }}>{children}</View>
);
