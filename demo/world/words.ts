import type { Language } from "@/core/format";

/** A sentence in both languages of the app. */
export interface Words {
  fr: string;
  ar: string;
}

interface Named {
  name: string;
  nameAr: string;
}

/** A name in the language that is asked for, or else in the other one. */
export const nameIn = (language: Language, { name, nameAr }: Named): string =>
  (language === "ar" && nameAr) || name || nameAr;

/** Between the things of a list, and between a name and what it stands for. */
export const COMMA: Words = { fr: ", ", ar: "، " };
export const COLON: Words = { fr: " : ", ar: ": " };
