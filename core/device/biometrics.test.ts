/*
 * Plays a phone that lost a prompt, with a clock set by hand, to tell a double press from a later
 * one.
 */
import { authenticateAsync, cancelAuthenticate } from "expo-local-authentication";
import { unlockWithBiometrics } from "./biometrics";

jest.mock("expo-local-authentication", () => ({
  authenticateAsync: jest.fn(),
  cancelAuthenticate: jest.fn(),
}));

const unlock = () => unlockWithBiometrics("Qui est là ?", "Annuler");

/** The phone's side: one prompt at a time, and silence for one that it dropped. */
let answer: ((success: boolean) => void) | undefined;
beforeEach(() => {
  // Cancelling is what finally answers the lost prompt and makes room for another.
  jest.mocked(cancelAuthenticate).mockImplementation(async () => {
    answer?.(false);
    answer = undefined;
  });
  jest.mocked(authenticateAsync).mockImplementation(
    () =>
      new Promise((resolve) => {
        const tell = (success: boolean) => resolve(success ? { success } : { success, error: "app_cancel" });
        // A prompt on top of an open one fails at once, so the code must cancel before it asks.
        if (answer) tell(false);
        else answer = tell;
      }),
  );
});

test("a prompt that the phone dropped keeps nobody out: a later press asks anew", async () => {
  const clock = jest.spyOn(performance, "now").mockReturnValue(0);
  const dropped = unlock();
  // Two presses at once are one.
  await expect(unlock()).resolves.toBe(false);
  expect(authenticateAsync).toHaveBeenCalledTimes(1);
  // Well past the 1000 ms in which a second press counts as the same.
  clock.mockReturnValue(5000);
  const pressed = unlock();
  await expect(dropped).resolves.toBe(false);
  // The dropped prompt has ended by now, but must not have cleared the time of the newer one: this
  // press is still refused.
  await expect(unlock()).resolves.toBe(false);
  expect(authenticateAsync).toHaveBeenCalledTimes(2);
  answer?.(true);
  await expect(pressed).resolves.toBe(true);
});
