/*
 * Tests the change of language with real preferences, session and query cache, while dialogs and
 * the turning of the reading direction are mocked. `App` stands in for the app around the hook.
 * Each test asks for a language, presses a button of the last dialog, and compares the stored
 * preference with the language in the user's cached record.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { type ReactNode, useEffect, useState } from "react";
import { ApiError } from "@/core/api";
import { keys } from "@/core/api/keys";
import { applyDirection, usePreferences } from "@/core/boot";
import { showDialog } from "@/core/device/dialogs";
import type { Language } from "@/core/format";
import { I18nProvider, loadMessages } from "@/core/messages";
import { queryClient, useSession } from "@/core/session";
import { useLanguageOfMe } from "@/shell/gate/useLanguageOfMe";
import { useChangeLanguage } from "./useChangeLanguage";

jest.mock("@/core/device/dialogs", () => ({ showDialog: jest.fn() }));
// Only `applyDirection` is replaced; `usePreferences` must stay real, as the tests read what the
// hook stored in it.
jest.mock("@/core/boot", () => ({
  ...jest.requireActual("@/core/boot"),
  applyDirection: jest.fn(async () => true),
}));

/** The app around the screen: it speaks the stored language, and follows the one of its user. */
function App({ children }: { children: ReactNode }) {
  const stored = usePreferences(({ language }) => language) ?? "fr";
  const [shown, setShown] = useState<Language>(stored);
  useLanguageOfMe(shown, setShown);
  // The texts of a language take a moment to load.
  useEffect(() => {
    // The delay leaves a moment in which the stored language is already new and the shown one
    // still old. That is when `useLanguageOfMe` could turn the change back.
    const loaded = setTimeout(() => setShown(stored), 20);
    return () => clearTimeout(loaded);
  }, [stored]);
  return <I18nProvider language={shown}>{children}</I18nProvider>;
}

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <App>{children}</App>
  </QueryClientProvider>
);

const lastDialog = () => jest.mocked(showDialog).mock.lastCall?.[0];
const press = (label: string) =>
  act(async () =>
    lastDialog()
      ?.buttons.find((button) => button.label === label)
      ?.run?.(),
  );
/**
 * The wait of 50 ms outlasts the 20 ms that `App` takes to show a language, so the checks see the
 * settled state.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
const spoken = () => [
  usePreferences.getState().language,
  queryClient.getQueryData<{ language: string }>(keys.me.of())?.language,
];

// The tests find buttons by their French labels, so the texts must be loaded before the first
// render.
beforeAll(() => Promise.all([loadMessages("fr"), loadMessages("ar")]));
// Preferences, session and cache are shared by the whole module, so each test must start again
// from French.
beforeEach(() => {
  jest.clearAllMocks();
  usePreferences.setState({ language: "fr" });
  useSession.setState({ status: "signedIn" });
  queryClient.setQueryData(keys.me.of(), { language: "fr", syndic: {} });
});

// What was read is kept for minutes, and the tests would wait for it.
afterAll(() => queryClient.clear());

const open = async () => (await renderHook(useChangeLanguage, { wrapper })).result;

test("the language that is shown asks nothing; a question declined changes nothing", async () => {
  const change = await open();
  change.current("fr");
  expect(showDialog).not.toHaveBeenCalled();
  change.current("ar");
  await press("Annuler");
  expect(spoken()).toEqual(["fr", "fr"]);
  expect(applyDirection).not.toHaveBeenCalled();
});

test("the app restarts only once the server knows the language, and nothing turns it back meanwhile", async () => {
  let answer = () => {};
  const change = await open();
  // The promise stays open until the test calls `answer`, which holds the change between the new
  // language being spoken and the restart.
  change.current("ar", () => new Promise<void>((resolve) => (answer = resolve)));
  await press("Redémarrer");
  await settle();
  expect(spoken()).toEqual(["ar", "ar"]);
  expect(applyDirection).not.toHaveBeenCalled();
  await act(async () => answer());
  expect(applyDirection).toHaveBeenCalledTimes(1);
  expect(applyDirection).toHaveBeenCalledWith("ar", { asked: true });
  expect(spoken()).toEqual(["ar", "ar"]);
});

test("a refusal brings the old language back, says so and restarts nothing", async () => {
  const change = await open();
  change.current("ar", async () => {
    throw new ApiError({ status: 403, code: "FORBIDDEN", message: "Refusé." });
  });
  await press("Redémarrer");
  await settle();
  // The hook spoke Arabic before it asked the server, so French here proves that both the
  // preference and the cached record were put back.
  expect(spoken()).toEqual(["fr", "fr"]);
  expect(applyDirection).not.toHaveBeenCalled();
  // The last dialog is now the error, no longer the question that was answered above.
  expect(lastDialog()?.message).toBe("Refusé.");
});
