/** The phone's input is as wide as its text. */
export const fitContent = {};

/** The phone's input grows with its text. */
export const growing = {};
