/** How wide a line of text is at most, nearly, in parts of its font's size. */
export function widthOf(text: string): number {
  const count = (letters: RegExp) => text.match(letters)?.length ?? 0;
  return 0.53 * text.length + 0.07 * count(/\d/g) + 0.37 * count(/[mw@]/gi);
}
