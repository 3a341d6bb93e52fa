/*
 * Restarts the app in a browser by loading its page anew.
 */
import { record } from "./record";
import type * as phone from "./restart";

export const restartApp: typeof phone.restartApp = async () => {
  record("restart");
  location.reload();
  return true;
};
