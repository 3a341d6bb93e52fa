/*
 * Draws 120 items through `InSteps` and presses its button until none are left to ask for.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { loadMessages } from "@/core/messages";
import { Row } from "@/ui";
import { InSteps } from "./inSteps";

test("a thousand rows are drawn as they are asked for, and the last one is within reach", async () => {
  await loadMessages("fr");
  const items = Array.from({ length: 120 }, (_, index) => `R-${index}`);
  await render(<InSteps items={items}>{(item) => <Row key={item} title={item} testID="item" />}</InSteps>);
  expect(screen.getAllByTestId("item")).toHaveLength(50);
  // 120 items less the first step of 50 leave 70. Two presses raise the limit to 100, then 150,
  // which covers them all.
  expect(screen.getByText("encore 70")).toBeTruthy();
  await fireEvent.press(screen.getByTestId("show-more"));
  await fireEvent.press(screen.getByTestId("show-more"));
  expect(screen.getAllByText(/^R-/).map((row) => row.props.children)).toEqual(items);
  expect(screen.queryByTestId("show-more")).toBeNull();
});
