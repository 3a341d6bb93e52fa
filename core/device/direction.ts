import { I18nManager } from "react-native";

/** Whether the screens are laid out from right to left in this run. */
export const isRtl = (): boolean => I18nManager.isRTL;

/** Takes effect when the app starts again. */
export function forceRtl(rtl: boolean): void {
  // Allowing it for French would mirror the app on a phone whose own language is Arabic.
  I18nManager.allowRTL(rtl);
  I18nManager.forceRTL(rtl);
}
