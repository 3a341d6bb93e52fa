import type { ScrollViewInstance } from "react-native";

/** `x` is counted from the left edge of the content, in both layouts. */
export const scrollAcross = (line: ScrollViewInstance | null, x: number): void =>
  line?.scrollTo({ x, animated: false });
