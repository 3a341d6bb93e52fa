import { toWesternDigits } from "./numbers";

/** Nobody sees them, but a number that is copied from a contact or a message brings them along. */
const MARKS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Letterheads write "+212 (0)6…": whoever dials the country's code leaves that zero out. */
const HOME_ZERO = /^(\s*(?:\+|00)[\d\s.-]+)\(\s*0\s*\)\s*/;

/** A phone number as it was typed or pasted, without what is no part of it. */
export const typedPhone = (text: string): string => text.replace(MARKS, "").replace(HOME_ZERO, "$1");

/** Only what a phone dials. */
export const dialledPhone = (phone: string): string =>
  typedPhone(toWesternDigits(phone)).replace(/[^0-9+]/g, "");

/** A Moroccan number in pairs, as people read it; others as they are dialled. */
export function formatPhone(phone: string): string {
  const digits = dialledPhone(phone);
  const national = /^\+212(\d{9})$/.exec(digits)?.[1];
  return national ? `0${national}`.replace(/\d{2}(?=\d)/g, "$& ") : digits;
}
