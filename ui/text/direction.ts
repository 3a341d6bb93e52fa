import type { TextStyle } from "react-native";
import { isRtl } from "@/core/device/direction";

export type TextDirection = "ltr" | "rtl";

/** Latin text stands at the physical left and Arabic at the right, in both layouts. */
export function fixedDirection(direction: TextDirection): TextStyle {
  const along = (direction === "rtl") === isRtl();
  return { writingDirection: direction, textAlign: along ? "start" : "end" };
}
