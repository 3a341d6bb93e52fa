import type { ViewStyle } from "react-native";

/** Lifts an element off the screen: the phone draws its shadow. */
export const raised = (height: number): ViewStyle => ({ elevation: height });
