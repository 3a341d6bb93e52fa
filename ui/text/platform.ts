/** The phone finds other scripts in its own fonts. */
export const familyStack = (family: string) => family;

/** The phone aligns a text without alignment at the start side of the layout. */
export const START = "auto";
