/*
 * Takes one screen with a secret through its stages in a test router and tries to go back at each:
 * answer still awaited, shown but not copied, printed, copied. The device modules are mocked, so
 * the pathname tells whether the screen was left, and the number of `showDialog` calls whether it
 * asked first. The counts run on from stage to stage, so their order matters.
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

/**
 * Resolves the promise that `ask` waits for. Pressing Créer sets it, so it can't be called before
 * that press.
 */
let give: (password: string) => void;

function Password() {
  const { value, ask, kept, handed } = useSecret<string>();
  const create = () => ask(new Promise((resolve) => (give = resolve)));
  if (!value) return <Button label="Créer" onPress={() => void create()} />;
  return (
    <Secret>
      <SecretText text={value} />
      <CopyRow title="Copier" text={value} onCopied={kept} isSecret />
      <Button label="Imprimer" onPress={handed} />
    </Secret>
  );
}

test("a secret holds its screen from the moment it is asked for until it was really copied", async () => {
  await loadMessages("fr");
  await renderRouter({ _layout: () => <Stack />, index: () => null, home: Password }, { initialUrl: "/" });
  await act(() => router.push("/home"));
  expect(usePreventScreenCapture).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText("Créer"));
  // There is no value yet: `asked` alone holds the screen. The count of one further down shows
  // that this attempt opened no dialog.
  await act(() => router.back());
  expect(screen).toHavePathname("/home");
  await act(() => give("olive-474"));
  expect(usePreventScreenCapture).toHaveBeenCalled();

  // A copy that reports false leaves the secret unkept, so going back has to ask.
  jest.mocked(copyText).mockResolvedValueOnce(false);
  await fireEvent.press(screen.getByText("Copier"));
  await act(() => router.back());
  expect(showDialog).toHaveBeenCalledTimes(1);
  expect(screen).toHavePathname("/home");

  // The phone's print dialog closes in the same way when nothing was printed.
  await fireEvent.press(screen.getByText("Imprimer"));
  await act(() => router.back());
  expect(showDialog).toHaveBeenCalledTimes(2);
  expect(screen).toHavePathname("/home");

  jest.mocked(copyText).mockResolvedValueOnce(true);
  await fireEvent.press(screen.getByText("Copier"));
  expect(copyText).toHaveBeenLastCalledWith("olive-474", true);
  await act(() => router.back());
  expect(screen).toHavePathname("/");
  // Still two: once `kept` has run, going back asks nothing.
  expect(showDialog).toHaveBeenCalledTimes(2);
});
