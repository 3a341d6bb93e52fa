export { locale } from "../locale";
export { applyDirection, directionDecision } from "./applyDirection";
export { chooseLanguage } from "./chooseLanguage";
export { fetchPolicy, isBelowMinimum, POLICY_INTERVAL_MS, type VersionPolicy } from "./policy";
export {
  type Appearance,
  DEFAULT_PREFERENCES,
  type Preferences,
  readPreferences,
  usePreferences,
  writePreferences,
} from "./preferences";
export { useBoot } from "./useBoot";
export { useOnline } from "./useOnline";
