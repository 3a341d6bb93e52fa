import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useRef } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";

const NOWHERE = { startIndex: 0, endIndex: -1 };

/** Under another screen a browser gives a list no height, and whoever came back would be at its start. */
export function useKeptPlace<Entry>(list: RefObject<FlashListRef<Entry> | null>) {
  const place = useRef({ at: 0, isCovered: false, hasRoom: false, sight: NOWHERE });
  const goBack = () => {
    const { at, isCovered, hasRoom } = place.current;
    if (!isCovered || !hasRoom || !list.current?.getChildContainerDimensions().height) return;
    place.current.isCovered = false;
    list.current.scrollToOffset({ offset: at, animated: false });
  };
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      place.current.hasRoom = nativeEvent.layout.height > 0;
      if (!place.current.hasRoom) place.current.isCovered = true;
      goBack();
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // A browser tells the end of a scroll a moment late, when another screen may lie over the list already.
      if (place.current.isCovered || !nativeEvent.layoutMeasurement.height) return;
      place.current.at = nativeEvent.contentOffset.y;
      place.current.sight = list.current?.computeVisibleIndices() ?? NOWHERE;
    },
    /** The rows have been laid out. */
    onDrawn: goBack,
    /** The rows that were in sight when it was scrolled last. */
    sight: () => place.current.sight,
  };
}
