import { useWindowDimensions } from "react-native";

/** How many times the usual size the user has set for texts, in the phone's settings. */
export const useTextSize = (): number => useWindowDimensions().fontScale;
