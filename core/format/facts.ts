import type { Language } from "./types";

const ARABIC = /[\u0590-\u08FF]/;
const LATIN = /[A-Za-z\u00C0-\u024F]/;
const START: Record<Language, string> = { fr: "\u200e", ar: "\u200f" };

type Fact = string | number | false | null | undefined;

/**
 * Facts in one line, in the reading order of the language whatever script each is written in: without a mark,
 * the first letter of the line would turn the whole of it around.
 */
export function joinFacts(facts: readonly Fact[], language: Language): string {
  const shown = facts.filter((fact) => fact || fact === 0).map(String);
  const line = shown.join(" · ");
  if (!ARABIC.test(line) || !LATIN.test(line)) return line;
  return START[language] + shown.map((fact) => `\u2068${fact}\u2069`).join(" · ");
}
