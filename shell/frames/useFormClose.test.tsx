/*
 * Drives a form guarded by useFormClose through a test router, with the dialog mocked. The form
 * reads its state from a store, so that a test can change it from outside while the form is
 * mounted. Each test starts with the form pushed above /home, then checks the path, the dialog
 * calls or the text of the last dialog.
 */
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { useEffect } from "react";
import { create } from "zustand";
import { showDialog } from "@/core/device/dialogs";
import { loadMessages } from "@/core/messages";
import { useHasChangedForm } from "./changedForms";
import { useFormClose } from "./useFormClose";

jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));

const useForm = create(() => ({
  dirty: false,
  sending: false,
  saved: false,
  unanswered: false,
  signedIn: true,
}));
/**
 * Waiting for act lets the redraw, the deferred value and the effects settle, so that the guard is
 * in place before the next step tries to leave.
 */
const become = (state: Partial<ReturnType<typeof useForm.getState>>) => act(() => useForm.setState(state));

let typing = false;

function Root() {
  const { signedIn } = useForm();
  // Read at the root, which outlives the form: the count can still be checked after the form has
  // gone.
  typing = useHasChangedForm();
  return (
    <Stack>
      <Stack.Screen name="index" />
      <Stack.Protected guard={signedIn}>
        <Stack.Screen name="home" />
        <Stack.Screen name="money" />
      </Stack.Protected>
    </Stack>
  );
}

function Form() {
  const { dirty, sending, saved, unanswered } = useForm();
  const close = useFormClose(dirty, sending, saved, { unanswered });
  // Goes back only once saved, the same state that lifts the guard in useFormClose, so that no
  // question comes up.
  useEffect(() => {
    if (saved) router.back();
  }, [saved]);
  return <Stack.Screen options={close} />;
}

/**
 * Runs a button of the latest dialog, found by its label. Without a dialog or such a button it
 * silently does nothing.
 */
const press = (label: string) =>
  act(() => {
    const { buttons = [] } = jest.mocked(showDialog).mock.lastCall?.[0] ?? {};
    buttons.find((button) => button.label === label)?.run?.();
  });

beforeAll(() => loadMessages("fr"));

beforeEach(async () => {
  jest.clearAllMocks();
  // The store is shared by all tests: without this, a saved or signed-out state would reach the
  // next one.
  useForm.setState(useForm.getInitialState());
  await renderRouter(
    {
      _layout: Root,
      index: () => null,
      home: () => null,
      "money/_layout": () => <Stack />,
      "money/payment": Form,
    },
    { initialUrl: "/home" },
  );
  // Pushed, not opened as the first address, so that /home lies below and going back has somewhere
  // to land.
  await act(() => router.push("/money/payment"));
});

test("a form without changes closes at once", async () => {
  await fireEvent.press(screen.getByLabelText("Fermer"));
  expect(screen).toHavePathname("/home");
  expect(showDialog).not.toHaveBeenCalled();
});

test("a changed form asks, stays or goes as told", async () => {
  await become({ dirty: true });
  expect(typing).toBe(true);
  await fireEvent.press(screen.getByLabelText("Fermer"));
  expect(screen).toHavePathname("/money/payment");
  await press("Rester");
  expect(screen).toHavePathname("/money/payment");

  // This attempt comes from the router, not from the close button. The guard catches both, hence
  // two calls.
  await act(() => router.back());
  expect(showDialog).toHaveBeenCalledTimes(2);
  await press("Quitter");
  expect(screen).toHavePathname("/home");
  expect(typing).toBe(false);
});

test("a changed form that was opened by its address goes to the start", async () => {
  // Replacing /home leaves no screen below the form, as when a link opened it. The way out is then
  // an action for the outer navigator, which has to be the one that carries it out.
  await act(() => router.dismissAll());
  await act(() => router.replace("/money/payment"));
  await become({ dirty: true });
  await fireEvent.press(screen.getByLabelText("Fermer"));
  await press("Quitter");
  expect(screen).toHavePathname("/");
});

test("a form that is being sent stays; refused, it asks again; saved, it closes itself", async () => {
  await become({ dirty: true, sending: true });
  await act(() => router.back());
  expect(screen).toHavePathname("/money/payment");
  expect(showDialog).not.toHaveBeenCalled();

  await become({ sending: false });
  await act(() => router.back());
  expect(showDialog).toHaveBeenCalledTimes(1);

  await become({ saved: true });
  expect(screen).toHavePathname("/home");
  // Still the one call from the refused attempt: saving lifted the guard before the form went
  // back.
  expect(showDialog).toHaveBeenCalledTimes(1);
});

test.each([true, false])(
  "a form whose answer was lost never says that nothing was recorded (typed: %s)",
  async (dirty) => {
    // With dirty false, unanswered alone holds the form. With both true, the unanswered text wins
    // over the one about discarding.
    await become({ dirty, unanswered: true });
    await act(() => router.back());
    const { message } = jest.mocked(showDialog).mock.lastCall?.[0] ?? {};
    expect(message).toContain("peut-être fait");
  },
);

test("the end of the session takes a changed form along without a question", async () => {
  await become({ dirty: true });
  // The guard in Root takes the form's route away by itself; no back action is sent that could be
  // held.
  await become({ signedIn: false });
  expect(screen).toHavePathname("/");
  expect(showDialog).not.toHaveBeenCalled();
});
