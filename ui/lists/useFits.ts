import { useRef, useState } from "react";
import type { LayoutChangeEvent } from "react-native";

/** Whether all of a list is in sight at once. Then nothing of it lies under its floating button. */
export function useFits() {
  const [fits, setFits] = useState(false);
  const heights = useRef({ content: Number.POSITIVE_INFINITY, view: 0 });
  const know = (known: Partial<typeof heights.current>) => {
    Object.assign(heights.current, known);
    setFits(heights.current.content <= heights.current.view);
  };
  return {
    fits,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => know({ view: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, height: number) => know({ content: height }),
  };
}
