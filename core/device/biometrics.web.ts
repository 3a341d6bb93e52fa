import type * as phone from "./biometrics";
import { record } from "./record";

declare global {
  /** A browser has no biometrics that a page may ask for; a journey sets what the phone would answer. */
  var NELVO_BIOMETRICS: { kind: phone.BiometricKind | null; unlocks: boolean } | undefined;
}

export const biometricKind: typeof phone.biometricKind = async () =>
  globalThis.NELVO_BIOMETRICS?.kind ?? null;

export const hasScreenLock: typeof phone.hasScreenLock = async () =>
  globalThis.NELVO_BIOMETRICS !== undefined;

export const unlockWithBiometrics: typeof phone.unlockWithBiometrics = async (prompt) => {
  record("biometrics", { prompt });
  return globalThis.NELVO_BIOMETRICS?.unlocks ?? false;
};
