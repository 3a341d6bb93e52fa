import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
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

/** The system's prompt; the phone's own PIN or pattern will do too. */
export async function unlockWithBiometrics(prompt: string, cancel: string): Promise<boolean> {
  try {
    const { success } = await authenticateAsync({
      promptMessage: prompt,
      cancelLabel: cancel,
      disableDeviceFallback: false,
    });
    return success;
  } catch {
    return false;
  }
}
