export { biometricKind, unlockWithBiometrics } from "../device/biometrics";
export { useLock } from "./useLock";
