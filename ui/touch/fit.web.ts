/** Marks an input that the page's style sheet makes as wide as its text. */
export const fitContent = { dataSet: { fit: "" } };

/** Marks an input that the page's style sheet makes as high as its text. */
export const growing = { dataSet: { grows: "" } };
