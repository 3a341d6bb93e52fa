/*
 * Checks that a secret on show keeps its screen from being left until a copy of it succeeded. A
 * small screen is driven by its buttons in a test router; the pathname tells whether it was left,
 * and the `showDialog` count whether it asked.
 */
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { copyText } from "@/core/device/clipboard";
import { showDialog } from "@/core/device/dialogs";
import { usePreventScreenCapture } from "@/core/device/screenCapture";
import { loadMessages } from "@/core/messages";
import { Button } from "@/ui";
import { CopyRow } from "./copy";
import { Secret, SecretText, useSecret } from "./secret";

jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/core/device/clipboard", () => ({ copyText: jest.fn() }));
jest.mock("@/core/device/screenCapture", () => ({ usePreventScreenCapture: jest.fn() }));

function Password() {
  const { value, show, kept } = useSecret<string>();
  if (!value) return <Button label="Créer" onPress={() => show("olive-474")} />;
  return (
    <Secret>
      <SecretText text={value} />
      <CopyRow title="Copier" text={value} onCopied={kept} />
    </Secret>
  );
}

test("a secret holds its screen until it was really copied", async () => {
  await loadMessages("fr");
  await renderRouter({ _layout: () => <Stack />, index: () => null, home: Password }, { initialUrl: "/" });
  await act(() => router.push("/home"));
  // `Secret` is drawn only once there is a value, so opening the screen must not block capture
  // yet.
  expect(usePreventScreenCapture).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText("Créer"));
  expect(usePreventScreenCapture).toHaveBeenCalled();

  // False for this one call: the secret must not count as kept, and going back asks.
  jest.mocked(copyText).mockResolvedValueOnce(false);
  await fireEvent.press(screen.getByText("Copier"));
  await act(() => router.back());
  expect(showDialog).toHaveBeenCalledTimes(1);
  expect(screen).toHavePathname("/home");

  jest.mocked(copyText).mockResolvedValueOnce(true);
  await fireEvent.press(screen.getByText("Copier"));
  expect(copyText).toHaveBeenLastCalledWith("olive-474");
  await act(() => router.back());
  expect(screen).toHavePathname("/");
  // The one dialog is that of the failed copy; the second way back asked nothing.
  expect(showDialog).toHaveBeenCalledTimes(1);
});
