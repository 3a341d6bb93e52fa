import { keyValue } from "../device/keyValue";

const KEY = "nelvo.must-choose-password";

/**
 * That the signed-in user must choose a password first. Kept on the phone, since the app may restart for its language
 * right after the sign-in. Storage that fails leaves the rule to the server.
 */
export const passwordDue = {
  read: (): Promise<boolean> =>
    keyValue.read(KEY).then(
      (value) => value !== null,
      () => false,
    ),
  keep: (due: boolean): Promise<void> =>
    (due ? keyValue.write(KEY, "1") : keyValue.remove(KEY)).catch(() => undefined),
};
