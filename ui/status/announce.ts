import { AccessibilityInfo } from "react-native";

/** Has a screen reader say something that shows without the focus going there. */
export const announce = (words: string): void => AccessibilityInfo.announceForAccessibility(words);
