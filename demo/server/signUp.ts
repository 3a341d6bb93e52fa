/*
 * Builds a whole HTML page that explains, in French or Arabic, why no account can be opened here;
 * one language picks title, text and writing direction.
 */
import type { Language } from "@/core/format";
import type { Words } from "../world/words";

const TITLE: Words = { fr: "Créer un compte", ar: "إنشاء حساب" };
/**
 * Goes into the markup as it stands, so a sign that HTML reserves must be written here as an
 * entity.
 */
const TEXT: Words = {
  fr: "Ceci est une démonstration : on n’y crée pas de compte, et aucun e-mail n’en part. Des comptes y sont prêts. Leurs adresses et leur mot de passe se lisent là où elle a été lancée.",
  ar: "هذا عرض تجريبي: لا تُنشأ فيه حسابات ولا تُرسل منه رسائل. توجد فيه حسابات جاهزة، وعناوينها وكلمة مرورها مكتوبة حيث شُغّل.",
};

const STYLE =
  ":root{color-scheme:light dark}body{max-width:32rem;margin:15vh auto;padding:0 1.5rem;font:1.1rem/1.6 system-ui}h1{font-size:1.6rem}";

/** Stands where the vendor's site has the page on which accounts are opened. */
export const signUpPage = (language: Language): string => `<!doctype html>
<html lang="${language}" dir="${language === "ar" ? "rtl" : "ltr"}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${TITLE[language]}</title><style>${STYLE}</style>
<h1>${TITLE[language]}</h1><p>${TEXT[language]}</p>
</html>`;
