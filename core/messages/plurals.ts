/*
 * Picks the plural branch of a message by arithmetic alone, without asking the engine.
 */
import type { Language } from "../format";

type Plural = "zero" | "one" | "two" | "few" | "many" | "other";

/** The rules of our two languages, since the phone's engine has none. */
const RULES: Record<Language, (count: number) => Plural> = {
  // Fractions below two count as "one" too: 1.5 does.
  fr: (count) => (Math.abs(count) < 2 ? "one" : "other"),
  ar: (count) => {
    if (count === 0) return "zero";
    if (count === 1) return "one";
    if (count === 2) return "two";
    // 111 leaves 11, "many"; 101 leaves 1, "other".
    const rest = Math.abs(count) % 100;
    if (rest >= 3 && rest <= 10) return "few";
    return rest >= 11 && rest <= 99 ? "many" : "other";
  },
};

export const pluralOf = (language: Language, count: number): Plural => RULES[language](count);
