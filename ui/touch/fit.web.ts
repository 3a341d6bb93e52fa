/** Marks an input that the page's style sheet makes as wide as its text. */
export const fitContent = { dataSet: { fit: "" } };
