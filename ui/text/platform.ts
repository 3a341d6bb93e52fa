import type { StyleProp, TextStyle } from "react-native";

/** The phone itself writes so many times larger, as its user has set it. */
export const enlarged = (style: StyleProp<TextStyle>, _scale: number): StyleProp<TextStyle> => style;

/** The phone finds other scripts in its own fonts. */
export const familyStack = (family: string) => family;

/** The phone aligns a text without alignment at the start side of the layout. */
export const START = "auto";

/** The phone itself ends a hint that is too long for its field with "…". */
export const HINT = {};
