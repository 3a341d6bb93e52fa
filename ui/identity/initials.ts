/** First letters of the first and the last word, or the first two of a single word. */
export function initialsOf(name: string): string {
  const words = name.replace(/[()]/g, " ").split(/\s+/).filter(Boolean);
  const [first = ""] = words;
  const letters = [...first];
  const second = words.length > 1 ? [...(words.at(-1) ?? "")][0] : letters[1];
  return `${letters[0] ?? ""}${second ?? ""}`.toUpperCase();
}
