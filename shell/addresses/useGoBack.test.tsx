/*
 * Mounts small screens in a test router and checks which address is left after going back.
 * `Picker` hands its callback out through `goBack`, so it must have rendered before a test calls
 * it.
 */
import { router } from "expo-router";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { useGoBack } from "./useGoBack";

let goBack = () => {};
function Picker() {
  goBack = useGoBack();
  return null;
}

const Empty = () => null;

test("a choice that is pressed twice closes its picker, not the form below", async () => {
  await renderRouter(
    { home: Empty, "money/payment": Empty, "money/unit": Picker, index: Empty },
    { initialUrl: "/home" },
  );
  await act(() => router.push("/money/payment"));
  await act(() => router.push("/money/unit"));
  // Both calls come well within `LEAVING_MS`; without that guard the second would leave the
  // payment form too.
  await act(() => {
    goBack();
    goBack();
  });
  expect(screen).toHavePathname("/money/payment");
});

test("a screen that was opened by its address leads to the start", async () => {
  await renderRouter({ picker: Picker, index: Empty }, { initialUrl: "/picker" });
  await act(() => goBack());
  expect(screen).toHavePathname("/");
});
