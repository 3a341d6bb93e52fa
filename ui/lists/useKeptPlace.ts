import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useRef } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/**
 * Under another screen a browser gives a list no height. All its rows then shrink to nothing, and whoever came back
 * would be at its start.
 */
export function useKeptPlace<Entry>(list: RefObject<FlashListRef<Entry> | null>) {
  const place = useRef({ at: 0, isCovered: false });
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (!nativeEvent.layout.height) place.current.isCovered = true;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (!place.current.isCovered) place.current.at = nativeEvent.contentOffset.y;
    },
    /** The rows have been laid out. */
    onDrawn: () => {
      const { at, isCovered } = place.current;
      if (!isCovered || !list.current?.getChildContainerDimensions().height) return;
      place.current.isCovered = false;
      list.current.scrollToOffset({ offset: at, animated: false });
    },
  };
}
