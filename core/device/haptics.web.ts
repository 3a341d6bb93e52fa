/*
 * Passes the kind of each vibration to record, in place of playing one.
 */
import type * as phone from "./haptics";
import { record } from "./record";

export const haptic: typeof phone.haptic = {
  success: () => record("haptic", { kind: "success" }),
  error: () => record("haptic", { kind: "error" }),
  tap: () => record("haptic", { kind: "tap" }),
};
