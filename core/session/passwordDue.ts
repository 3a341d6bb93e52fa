import { secure } from "../device/secure";

const KEY = "nelvo.must-choose-password";

/**
 * That the signed-in user must choose a password first. Kept with the session, since the app may restart for its
 * language right after the sign-in. Storage that fails leaves the rule to the server.
 */
export const passwordDue = {
  read: (): Promise<boolean> =>
    secure.read(KEY).then(
      (value) => value !== null,
      () => false,
    ),
  keep: (due: boolean): Promise<void> =>
    (due ? secure.write(KEY, "1") : secure.remove(KEY)).catch(() => undefined),
};
