import type { Language } from "../format";

type User = { language?: string | null; syndic?: { default_language?: string | null } | null };

const isLanguage = (value: unknown): value is Language => value === "ar" || value === "fr";

/** The user's own language, else the residence's; before anybody is known, the one that the phone remembers. */
export function chooseLanguage(stored: Language | null, user?: User | null): Language {
  const wanted = user ? [user.language, user.syndic?.default_language] : [stored];
  return wanted.find(isLanguage) ?? "ar";
}
