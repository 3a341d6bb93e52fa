export { type BiometricKind, biometricKind, unlockWithBiometrics } from "../device/biometrics";
export { LOCK_AFTER_BACKGROUND_MINUTES, lockDue, useLock } from "./useLock";
