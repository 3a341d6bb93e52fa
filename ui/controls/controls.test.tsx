/*
 * Checks that the chips scroll to a selection that came from outside and stay still after a press.
 * Layout events are fired by hand, and the scroll is a mock that records its calls.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { SegmentedControl } from "./SegmentedControl";
import { scrollAcross } from "./scrollAcross";

jest.mock("./scrollAcross");

const SEGMENTS = ["all", "owing", "paid"].map((key) => ({ key, label: key }));
const views = (value: string) => (
  <SegmentedControl segments={SEGMENTS} value={value} onChange={jest.fn()} testID="view" />
);
const lay = (chip: string, x: number) =>
  fireEvent(screen.getByTestId(`view-${chip}`), "layout", { nativeEvent: { layout: { x, width: 100 } } });

// The chip ends at 284 + 100 = 384, so with a margin of 16 the line of 300 must move by 100. The
// press marks "owing" as left, so its layout adds no second call.
test("a line of views shows the one that a link chose, and stays put under a finger", async () => {
  await render(views("paid"));
  const line = screen.getByRole("radio", { name: "all" }).parent?.parent;
  if (!line) throw new Error("no line");
  await fireEvent(line, "layout", { nativeEvent: { layout: { width: 300 } } });
  await fireEvent(line, "contentSizeChange", 400, 48);
  await lay("paid", 284);
  expect(scrollAcross).toHaveBeenLastCalledWith(expect.anything(), 100);

  await fireEvent.press(screen.getByTestId("view-owing"));
  await screen.rerender(views("owing"));
  await lay("owing", 150);
  expect(scrollAcross).toHaveBeenCalledTimes(1);
});
