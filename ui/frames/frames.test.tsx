/*
 * Renders a form frame with the phone's parts mocked: insets, focus, connection and the measured
 * window position. Keyboard events are sent by hand, and the frame's bottom padding shows how much
 * room it made.
 */
import { act, render, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { Text } from "../text/Text";
import { KitFormFrame } from "./KitFormFrame";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);
jest.mock("expo-router", () => ({ useIsFocused: () => true }));
jest.mock("@/core/boot", () => ({ useOnline: () => mockOnline }));
let mockOnline = true;

/**
 * A function, so that each rerender gets a new element; React would skip one that is identical to
 * the last.
 */
const form = () => (
  <KitFormFrame offline="Pas de connexion" foot={<Text>Enregistrer</Text>} testID="form">
    <Text>Montant</Text>
  </KitFormFrame>
);

test.each([
  ["that ends at the bottom edge", 80],
  ["that rises as the keyboard opens", 400],
])("the foot of a form %s makes room for the keyboard and takes it back", async (_what, top) => {
  const { default: native } = jest.requireActual<{ default: { measureInWindow: jest.Mock } }>(
    "@react-native/jest-preset/jest/MockNativeMethods",
  );
  // The screen ends at 800, the keyboard begins at 500.
  native.measureInWindow.mockImplementation((tell) => tell(0, top, 360, 720));
  await render(form());
  await act(() =>
    DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { screenY: 500, height: 300 } }),
  );
  // With top 80 the frame ends at 80 + 720 = 800, which is 300 below the keyboard's edge at 500.
  // With top 400 it reaches 1120, yet the room made is still 300, the keyboard's height.
  expect(screen.getByTestId("form")).toHaveStyle({ paddingBottom: 300 });
  await act(() => DeviceEventEmitter.emit("keyboardDidHide", {}));
  expect(screen.getByTestId("form")).toHaveStyle({ paddingBottom: 0 });
});

test("a lost connection is told without touching the form", async () => {
  await render(form());
  expect(screen.queryByRole("alert")).toBeNull();
  // The mock reads this variable when called but notifies nobody, so the rerender must follow.
  mockOnline = false;
  await screen.rerender(form());
  expect(screen.getByText("Pas de connexion")).toBeOnTheScreen();
  expect(screen.getByText("Montant")).toBeOnTheScreen();
});
