import { useRef, useState } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/**
 * Whether some of the content lies under what stands above and below it: an edge there says that it goes on. The
 * handlers are for the scroll view.
 */
export function useEdges() {
  const size = useRef({ height: 0, content: 0, scrolled: 0 });
  const [under, setUnder] = useState({ top: false, foot: false });
  const measure = (change: Partial<typeof size.current>) => {
    Object.assign(size.current, change);
    const { height, content, scrolled } = size.current;
    const top = scrolled > 1;
    const foot = content - scrolled - height > 1;
    setUnder((now) => (now.top === top && now.foot === foot ? now : { top, foot }));
  };
  return {
    under,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      measure({ scrolled: nativeEvent.contentOffset.y }),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ height: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, content: number) => measure({ content }),
  };
}
