import { ltr } from "@/core/format";

const RTL_LETTER = /[\u0590-\u08FF]/;

/** The phone finds other scripts in its own fonts. */
export const familyStack = (family: string) => family;

/** The phone aligns a text without alignment at the start side of the layout. */
export const START = "auto";

/** Android reads a text's direction from its first letter, whatever the style says. */
export const leftToRight = <T>(children: T) =>
  typeof children === "string" && RTL_LETTER.test(children) ? ltr(children) : children;
