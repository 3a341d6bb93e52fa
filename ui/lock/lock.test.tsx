/*
 * Renders the lock screen over a mocked lock module and checks when it asks, when it reports an
 * unlock, and what becomes of menus and dialogs around it. The tests share one fake prompt, which
 * refuses unless a test says otherwise, and they read its recorded calls to tell how often the
 * screen asked. The app state, the alert and the menu store are the real modules, spied on or set
 * by hand where a test needs them.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Alert, AppState } from "react-native";
import { showDialog } from "@/core/device/dialogs";
import { unlockWithBiometrics } from "@/core/lock";
import { showMenu } from "../overlays/menuStore";
import { LockScreen } from "./LockScreen";

jest.mock("@/core/lock", () => ({
  biometricKind: jest.fn().mockResolvedValue("face"),
  // With a screen lock reported, a refused prompt leaves canAsk true, so the text in noScreenLock
  // stays out of these tests.
  hasScreenLock: async () => true,
  unlockWithBiometrics: jest.fn(),
}));
const prompt = jest.mocked(unlockWithBiometrics);
const words = {
  prompt: "Qui est là ?",
  cancel: "Annuler",
  title: "Verrouillé",
  noScreenLock: "Rien à demander",
  unlock: "Déverrouiller",
  signOut: "Quitter",
};

beforeEach(() => {
  // The state is shared by all tests, and the one about a slow start leaves it at "background".
  AppState.currentState = "active";
  // The reset also drops recorded calls, so counts start at zero in each test.
  prompt.mockReset().mockResolvedValue(false);
});

test("asks once by itself, then at each press, and opens with a success only", async () => {
  const unlocked = jest.fn();
  await render(<LockScreen words={words} onUnlocked={unlocked} onSignOut={jest.fn()} />);
  // Nothing has been pressed yet: this one call comes from the effect that runs on mount.
  expect(prompt.mock.calls).toEqual([["Qui est là ?", "Annuler"]]);
  await fireEvent.press(screen.getByRole("button", { name: "Déverrouiller" }));
  expect(unlocked).not.toHaveBeenCalled();
  prompt.mockResolvedValue(true);
  await fireEvent.press(screen.getByRole("button", { name: "Déverrouiller" }));
  expect(unlocked).toHaveBeenCalledTimes(1);
});

test("a start that ends behind another app asks once the user is back", async () => {
  AppState.currentState = "background";
  const listen = jest.spyOn(AppState, "addEventListener");
  await render(<LockScreen words={words} onUnlocked={jest.fn()} onSignOut={jest.fn()} />);
  expect(prompt).not.toHaveBeenCalled();
  // The handler registered for "change" is taken from the spy, so that the test can play the
  // phone's part.
  const tell = listen.mock.calls.find(([event]) => event === "change")?.[1];
  // Inactive doesn't count as in front, so the prompt must go on waiting.
  await act(() => tell?.("inactive"));
  expect(prompt).not.toHaveBeenCalled();
  await act(() => tell?.("active"));
  expect(prompt).toHaveBeenCalledTimes(1);
});

test("leaves no lock for the next user after a sign-out", async () => {
  const order: string[] = [];
  const signOut = async () => void order.push("signed out");
  await render(<LockScreen words={words} onUnlocked={() => order.push("unlocked")} onSignOut={signOut} />);
  await fireEvent.press(screen.getByRole("button", { name: "Quitter" }));
  // The lock may open only after the awaited sign-out has ended; the reverse order would show the
  // old user's screens.
  expect(order).toEqual(["signed out", "unlocked"]);
});

test("a question that comes meanwhile waits until the app is open", async () => {
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const lock = await render(<LockScreen words={words} onUnlocked={jest.fn()} onSignOut={jest.fn()} />);
  showDialog({ title: "Ce paiement existe déjà.", buttons: [{ label: "OK" }] });
  expect(alert).not.toHaveBeenCalled();
  // Unmounting runs the cleanup of the effect that holds dialogs back, which lets the waiting one
  // out.
  await lock.unmount();
  expect(alert).toHaveBeenCalledTimes(1);
});

test("closes a menu that was open", async () => {
  const cancelled = jest.fn();
  const option = { label: "Photo", run: jest.fn() };
  // The menu opens before the lock is rendered, so its cancel callback can only come from the
  // lock's mount.
  showMenu("", [option, option, option], "Annuler", cancelled);
  await render(<LockScreen words={words} onUnlocked={jest.fn()} onSignOut={jest.fn()} />);
  expect(cancelled).toHaveBeenCalledTimes(1);
});
