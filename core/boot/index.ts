export { locale } from "../messages/locale";
export { applyDirection } from "./applyDirection";
export { chooseLanguage } from "./chooseLanguage";
export { usePreferences } from "./preferences";
export { beginStart } from "./start";
export { useBoot } from "./useBoot";
export { useOnline } from "./useOnline";
