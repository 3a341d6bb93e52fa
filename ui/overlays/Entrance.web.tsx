import { View } from "react-native";
import type { EntranceProps } from "./Entrance";

/** The page's style sheet holds the motion, and drops it where the system asks for less. */
export function Entrance({ kind, ...rest }: EntranceProps) {
  return <View {...rest} {...{ dataSet: { enter: kind } }} />;
}
