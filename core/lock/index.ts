export { biometricKind, hasScreenLock, unlockWithBiometrics } from "../device/biometrics";
export { useLock } from "./useLock";
