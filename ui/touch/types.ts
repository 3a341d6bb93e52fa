import type { Ref } from "react";
import type { HostInstance, PressableProps, StyleProp, ViewStyle } from "react-native";

export type TouchableProps = Omit<PressableProps, "style" | "hitSlop" | "android_ripple"> & {
  /** To bring the focus back here. */
  ref?: Ref<HostInstance>;
  style?: StyleProp<ViewStyle>;
  hitSlop?: number;
  ripple?: "secondaryContainer" | "muted" | "none";
  /** The ripple is a circle that may leave the element's bounds. */
  spread?: boolean;
};
