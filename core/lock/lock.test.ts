/*
 * Drives `useLock` through sign-in states and trips to the background, with the app-state watcher
 * and both clocks under the test's control. `open` mounts the hook and returns helpers that change
 * the status or replay a move away and back, after which the tests read `locked` and `covered`.
 */
import { act, renderHook } from "@testing-library/react-native";
import { usePreferences } from "../boot";
import type { AppPlace } from "../device/appState";
import type { SessionStatus } from "../session";
import { useLock } from ".";

let move: (place: AppPlace) => void = () => undefined;
jest.mock("../device/appState", () => ({
  isInFront: () => true,
  watchAppState: (tell: typeof move) => {
    move = tell;
    return () => undefined;
  },
}));

const MINUTES = 60_000;

async function open(status: SessionStatus, biometricUnlock = true) {
  // Set before the hook mounts, since its first render decides whether a cold start is locked.
  usePreferences.setState({ biometricUnlock });
  const { result, rerender } = await renderHook((now: SessionStatus) => useLock(now), {
    initialProps: status,
  });
  /** Leaves the app and comes back after a time by the phone's clock, of which the phone was awake for `awake`. */
  const leaveFor = async (ms: number, awake = 0) => {
    // Both clocks are mocked for this trip alone: the settable one moves by `ms`, the steady one
    // by `awake`.
    const clock = jest.spyOn(Date, "now").mockReturnValue(1e12);
    const steady = jest.spyOn(performance, "now").mockReturnValue(0);
    await act(() => move("background"));
    const covered = result.current.covered;
    clock.mockReturnValue(1e12 + ms);
    steady.mockReturnValue(awake);
    await act(() => move("active"));
    clock.mockRestore();
    steady.mockRestore();
    return covered;
  };
  // `lock` is a function because `result.current` changes as the hook renders again.
  return { lock: () => result.current, leaveFor, become: (next: SessionStatus) => rerender(next) };
}

test("a cold start of a signed-in user is locked until it is unlocked", async () => {
  const { lock } = await open("signedIn");
  expect(lock().locked).toBe(true);
  await act(() => lock().unlock());
  expect(lock().locked).toBe(false);
});

test("five minutes away lock the app, a moment less does not; meanwhile it is covered", async () => {
  const { lock, leaveFor } = await open("signedIn");
  await act(() => lock().unlock());
  await expect(leaveFor(5 * MINUTES - 1)).resolves.toBe(true);
  expect(lock()).toMatchObject({ locked: false, covered: false });
  await leaveFor(5 * MINUTES);
  expect(lock().locked).toBe(true);
});

// In the first row the time away is negative, which locks at once. In the second the settable
// clock shows one minute but the steady one five, and the larger counts.
test.each([
  ["to before the app was left", -1, 0],
  ["to just after it was left", MINUTES, 5 * MINUTES],
])("a clock set back %s locks the app", async (_when, ms, awake) => {
  const { lock, leaveFor } = await open("signedIn");
  await act(() => lock().unlock());
  await leaveFor(ms, awake);
  expect(lock().locked).toBe(true);
});

// `due` starts false when signed out, and signing in leaves it so; the step from unreachable to
// signed in raises it.
test("a sign-in during the run is not locked, a start that only now reaches the server is", async () => {
  const signIn = await open("signedOut");
  await signIn.become("signedIn");
  expect(signIn.lock().locked).toBe(false);
  const retry = await open("unreachable");
  await retry.become("signedIn");
  expect(retry.lock().locked).toBe(true);
});

test("nobody is locked out who did not ask for it", async () => {
  const { lock, leaveFor } = await open("signedIn", false);
  await leaveFor(60 * MINUTES);
  expect(lock().locked).toBe(false);
});
