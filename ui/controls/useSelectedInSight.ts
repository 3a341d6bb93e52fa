import { useRef } from "react";
import type { LayoutChangeEvent, ScrollViewInstance } from "react-native";
import { isRtl } from "@/core/device/direction";
import { metrics } from "../theme/scale";
import { scrollAcross } from "./scrollAcross";

/**
 * A line of chips shows the selected one: a link may have chosen it, and a list's tools that come back are drawn anew.
 * Once the user has moved the line or pressed a chip, it stays where it is until something else is selected.
 */
export function useSelectedInSight(selected: string) {
  const line = useRef<ScrollViewInstance>(null);
  const known = useRef({ view: 0, content: 0, chip: { key: "", x: 0, width: 0 }, left: "" });
  const show = (news: Partial<typeof known.current>) => {
    const { view, content, chip, left } = Object.assign(known.current, news);
    if (left === selected || chip.key !== selected || !view || !content) return;
    const x = isRtl()
      ? Math.min(content - view, chip.x - metrics.screenMargin)
      : Math.max(0, chip.x + chip.width + metrics.screenMargin - view);
    scrollAcross(line.current, x);
  };
  const leave = (key: string) => {
    known.current.left = key;
  };
  return {
    line: {
      ref: line,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => show({ view: nativeEvent.layout.width }),
      onContentSizeChange: (content: number) => show({ content }),
      onScrollBeginDrag: () => leave(selected),
    },
    onChipLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      show({ chip: { ...nativeEvent.layout, key: selected } }),
    onPressed: leave,
  };
}
