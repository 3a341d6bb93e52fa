/*
 * Writes an ISO day in French or Arabic, as digits or with the names of its month and weekday. The
 * parts are cut from the text itself, and text of another shape throws.
 */
import type { DateMode, IsoDay, Language } from "./types";

const MONTHS: Record<Language, readonly string[]> = {
  fr: [
    "janvier",
    "février",
    "mars",
    "avril",
    "mai",
    "juin",
    "juillet",
    "août",
    "septembre",
    "octobre",
    "novembre",
    "décembre",
  ],
  ar: [
    "يناير",
    "فبراير",
    "مارس",
    "أبريل",
    "ماي",
    "يونيو",
    "يوليوز",
    "غشت",
    "شتنبر",
    "أكتوبر",
    "نونبر",
    "دجنبر",
  ],
};

/** Monday first. */
const WEEKDAYS: Record<Language, readonly string[]> = {
  fr: ["lundi", "mardi", "mercredi", "jeudi", "vendredi", "samedi", "dimanche"],
  ar: ["الإثنين", "الثلاثاء", "الأربعاء", "الخميس", "الجمعة", "السبت", "الأحد"],
};

const monthName = (language: Language, month: string) => MONTHS[language][Number(month) - 1] ?? month;

export function formatDate(day: IsoDay, language: Language, mode: DateMode = "numeric"): string {
  if (mode === "month") {
    // The pattern is open at its end, so a full day serves as well as a bare month.
    const [, year = "", month = ""] = /^(\d{4})-(\d{2})/.exec(day) ?? [];
    if (!year) throw new TypeError(`Not a month: ${day}`);
    return `${monthName(language, month)} ${year}`;
  }
  const [, year = "", month = "", date = ""] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(day) ?? [];
  if (!year) throw new TypeError(`Not a date: ${day}`);
  if (mode === "numeric") return `${date}/${month}/${year}`;
  const long = `${Number(date)} ${monthName(language, month)} ${year}`;
  if (mode === "long") return long;
  // `getUTCDay` counts from Sunday as 0, so Sunday becomes (0 + 6) % 7 = 6, the last name. Reading
  // and writing in UTC keeps the phone's zone from shifting the day.
  const weekday = (new Date(`${day}T00:00:00Z`).getUTCDay() + 6) % 7;
  return `${WEEKDAYS[language][weekday] ?? ""} ${long}`;
}
