/** The number that was typed, when it is written with the digits 0 to 9 alone. */
export const wholeNumber = (text: string): number | null =>
  /^[0-9]+$/.test(text.trim()) ? Number(text.trim()) : null;
