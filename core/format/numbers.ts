import type { BalanceState, DecimalString, Language } from "./types";

const THIN_SPACE = "\u202f";
const NO_BREAK_SPACE = "\u00a0";

/** Rounds half away from zero on the digits themselves, so any amount is exact. */
function fix(text: DecimalString, places: number) {
  const match = /^(-?)(\d+)(?:\.(\d+))?$/.exec(text.trim());
  if (!match) throw new TypeError(`Not a decimal: ${text}`);
  const [, sign = "", whole = "", fraction = ""] = match;
  const digits = fraction.padEnd(places + 1, "0");
  const up = digits.charAt(places) >= "5" ? 1 : 0;
  const rounded = BigInt(whole + digits.slice(0, places)) + BigInt(up);
  const all = String(rounded).padStart(places + 1, "0");
  return {
    sign: /[1-9]/.test(all) ? sign : "",
    whole: all.slice(0, all.length - places),
    fraction: all.slice(all.length - places),
  };
}

const grouped = (whole: string) => whole.replace(/\B(?=(\d{3})+$)/g, THIN_SPACE);

const CURRENCY: Record<Language, string> = { fr: "DH", ar: "درهم" };

export const currencyLabel = (language: Language): string => CURRENCY[language];

export function formatMoney(
  amount: DecimalString,
  language: Language,
  options: { currency?: boolean } = {},
): string {
  const { sign, whole, fraction } = fix(amount, 2);
  const figure = `${sign}${grouped(whole)},${fraction}`;
  return options.currency === false ? figure : `${figure}${NO_BREAK_SPACE}${currencyLabel(language)}`;
}

/**
 * Four digits stay together, as in a year or a lot number; five and more are grouped. Both languages write numbers
 * alike.
 */
export function formatNumber(
  value: DecimalString | number,
  _language: Language,
  options: { decimals?: number; group?: "auto" | "always" | "never" } = {},
): string {
  const text = String(value);
  const places = options.decimals ?? text.trim().split(".")[1]?.length ?? 0;
  const { sign, whole, fraction } = fix(text, places);
  const group = options.group ?? "auto";
  const groups = group === "always" || (group === "auto" && whole.length >= 5);
  return sign + (groups ? grouped(whole) : whole) + (places > 0 ? `,${fraction}` : "");
}

/** Arabic keyboards type their own digits; the app reads and writes Western ones. */
export function toWesternDigits(text: string): string {
  return text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16));
}

/** Spaces stand between thousands; an amount that was copied here may bring marks of direction, which nobody sees. */
const UNSEEN = /[\s\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

const seen = (typed: string) => toWesternDigits(typed).replace(UNSEEN, "");

/** What the user typed as an amount, or null when it is none. */
export function parseMoneyInput(typed: string): DecimalString | null {
  // Many write 1.500 or 1,500 for fifteen hundred, and nobody types thousandths of a dirham.
  return /[.,\u066b]\d{3}$/.test(seen(typed)) ? null : parseDecimalInput(typed);
}

/** The same for a size, which may well have three decimals as long as the last is a zero. */
export function parseDecimalInput(typed: string): DecimalString | null {
  const match = /^(-?)(\d+)(?:[.,\u066b](\d{0,2})0*)?$/.exec(seen(typed));
  if (!match) return null;
  const [, sign = "", whole = "", fraction = ""] = match;
  const size = `${whole.replace(/^0+(?=\d)/, "")}.${fraction.padEnd(2, "0")}`;
  return size === "0.00" ? size : sign + size;
}

export function balanceState(amount: DecimalString): BalanceState {
  if (!/[1-9]/.test(amount)) return "zero";
  return amount.startsWith("-") ? "owes" : "advance";
}

export const unsigned = (amount: DecimalString): DecimalString => amount.replace(/^[-+]/, "");

/**
 * Keeps a number, phone or reference in its own order inside Arabic text. The Arabic word after an amount follows it
 * as the sentence runs. Messages and lines do this to what they are given, so screens have no need of it.
 */
export const ltr = (text: string): string =>
  /[\u2066-\u2069]/.test(text) ? text : text.replace(/^.*?(?=\s\p{Script=Arabic}|$)/su, "\u2066$&\u2069");
