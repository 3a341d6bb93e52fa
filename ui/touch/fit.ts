/** The phone's input is as wide as its text. */
export const fitContent = {};
