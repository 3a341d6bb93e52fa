export { biometricKind, hasScreenLock, unlockWithBiometrics } from "../device/biometrics";
export { onceOpen } from "./open";
export { useLock } from "./useLock";
