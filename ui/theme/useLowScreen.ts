import { useWindowDimensions } from "react-native";

/** Most cheap phones have 640 points, and their own bars take some. */
const LOW = 700;

/** On a low screen a list's rows come before the size of what stands above them. */
export const useLowScreen = (): boolean => useWindowDimensions().height < LOW;
