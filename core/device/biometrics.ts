import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from "expo-local-authentication";

export type BiometricKind = "fingerprint" | "face";

/** What the phone's owner can unlock with; null when there is nothing usable. */
export async function biometricKind(): Promise<BiometricKind | null> {
  try {
    if (!(await hasHardwareAsync()) || !(await isEnrolledAsync())) return null;
    const kinds = await supportedAuthenticationTypesAsync();
    if (kinds.includes(AuthenticationType.FINGERPRINT)) return "fingerprint";
    return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? "face" : null;
  } catch {
    return null;
  }
}

/** Whether the phone has anything to ask for. Without a screen lock every prompt fails unseen. */
export const hasScreenLock = (): Promise<boolean> =>
  getEnrolledLevelAsync().then(
    (level) => level !== SecurityLevel.NONE,
    () => true,
  );

/** A prompt needs a moment to cover the button that called it: a second press by then is the same one. */
const PROMPT_MS = 1000;
let askedAt = Number.NEGATIVE_INFINITY;

/** The system's prompt; the phone's own PIN or pattern will do too. */
export async function unlockWithBiometrics(prompt: string, cancel: string): Promise<boolean> {
  const now = performance.now();
  if (now - askedAt < PROMPT_MS) return false;
  askedAt = now;
  try {
    // A prompt that the phone dropped, since the app had left the front, never answers and bars all others.
    await cancelAuthenticate();
    const { success } = await authenticateAsync({
      promptMessage: prompt,
      cancelLabel: cancel,
      disableDeviceFallback: false,
    });
    return success;
  } catch {
    return false;
  } finally {
    // A dropped prompt answers only when the next one is asked for, whose time it must not take.
    if (askedAt === now) askedAt = Number.NEGATIVE_INFINITY;
  }
}
