/** The phone finds other scripts in its own fonts. */
export const familyStack = (family: string) => family;

/** The phone aligns a text without alignment at the start side of the layout. */
export const START = "auto";

/** The phone itself ends a hint that is too long for its field with "…". */
export const HINT = {};
