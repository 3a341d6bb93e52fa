/**
 * One spelling for all who write the same: accents, case, the sign of an apostrophe, digits, the vowels of Arabic, its
 * stretched letters and the ways to write a hamza decide nothing.
 */
export const folded = (text: string): string =>
  text
    .replace(/[’‘ʼ´`]/g, "'")
    // Takes letters and their marks apart, so that only the letters stay.
    .normalize("NFKD")
    .replace(/[\p{M}\p{Cf}\u0640ء]/gu, "")
    .replace(/ٱ/g, "ا")
    .replace(/ى/g, "ي")
    .replace(/ة/g, "ه")
    .replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .toLowerCase()
    .replace(/œ/g, "oe");

const joined = (text: string) => text.replace(/[\s.()-]/g, "");

const HOME = "+212";

/** The beginning of a number, as it is dialled from anywhere. */
const fromAnywhere = (number: string) => number.replace(/^00/, "+").replace(/^(\+2120|0)/, HOME);

/** A whole phone number in one spelling. */
export function dialled(phone: string): string {
  const number = joined(folded(phone));
  return /^(\+|00|0\d{9}$)/.test(number) ? fromAnywhere(number) : number;
}

const isPhone = (text: string) => /^[+0]\d{8,14}$/.test(joined(text));

/** Units, years and receipts have shorter numbers: only a phone is typed with its 0 or in such length. */
const isOfPhone = (number: string) => /^([+0]\d{3,}|\d{6,})$/.test(number);

function isDialledSo(phone: string, number: string): boolean {
  const whole = dialled(phone);
  return whole.startsWith(fromAnywhere(number)) || whole.replace(HOME, "0").includes(number);
}

/** What can be searched of a record, each by itself: its names and its phones. */
export type Searched = readonly (string | number | null | undefined)[];

/** The groups of a phone number belong together; any other word stands alone. */
const WORDS = /\+?\d[\d.-]*(?:\s+\d[\d.-]*)*(?!\S)|\S+/g;

/** Tells how a record answers a search: it is called just so, with blanks or without; it has every word; or it doesn't. */
export function searcher(search: string): (searched: Searched) => "called" | "found" | null {
  const wanted = folded(search);
  const name = joined(wanted);
  const words = wanted.match(WORDS) ?? [];
  return (searched) => {
    const texts = searched.map((text) => folded(String(text ?? "")));
    const names = texts.filter((text) => !isPhone(text));
    if (names.some((text) => joined(text) === name)) return "called";
    const phones = texts.filter(isPhone);
    const all = names.join(" ");
    const has = (word: string) =>
      word.split(/\s+/).every((part) => all.includes(part)) ||
      (isOfPhone(joined(word)) && phones.some((phone) => isDialledSo(phone, joined(word))));
    return words.every(has) || names.some((text) => joined(text).startsWith(name)) ? "found" : null;
  };
}
