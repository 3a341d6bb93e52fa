import { AccessibilityInfo } from "react-native";

/** Has a screen reader say what shows elsewhere than where somebody is. */
export const say = (words: string): void => AccessibilityInfo.announceForAccessibility(words);
