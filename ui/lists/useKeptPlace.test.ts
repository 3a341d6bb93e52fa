/*
 * Replays the events a list gets when another screen covers it and leaves again, and checks that
 * the hook returns to the old offset. The order of the calls is the test itself.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { renderHook } from "@testing-library/react-native";
import { useKeptPlace } from "./useKeptPlace";

type Kept = ReturnType<typeof useKeptPlace>;
const laidOut = (height: number) =>
  ({ nativeEvent: { layout: { height } } }) as Parameters<Kept["onLayout"]>[0];
const scrolled = (y: number, height: number) =>
  ({ nativeEvent: { contentOffset: { y }, layoutMeasurement: { height } } }) as Parameters<
    Kept["onScroll"]
  >[0];

test("a row pressed while the list still moves leads back to where it was", async () => {
  const scrollToOffset = jest.fn();
  const list = {
    scrollToOffset,
    // Content of 9000 in a view of 700 leaves the offset of 4000 within reach.
    getChildContainerDimensions: () => ({ height: 9000 }),
    computeVisibleIndices: () => ({ startIndex: 7, endIndex: 9 }),
  } as unknown as FlashListRef<string>;
  const { result } = await renderHook(() => useKeptPlace({ current: list }));
  const { onLayout, onScroll, sight } = result.current;
  onLayout(laidOut(700));
  onScroll(scrolled(4000, 700));
  // The end of the scroll is told when the record lies over the list, and before the list is laid out anew.
  onScroll(scrolled(0, 0));
  // A height of zero means covered, and the 700 after it means back in sight.
  onLayout(laidOut(0));
  onLayout(laidOut(700));
  expect(scrollToOffset).toHaveBeenLastCalledWith({ offset: 4000, animated: false });
  // The first visible row is still known afterwards, not only the offset.
  expect(sight().startIndex).toBe(7);
});
