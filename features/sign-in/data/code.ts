import { toWesternDigits } from "@/core/format";

const CODE_LENGTH = 6;

/** What a field for a code of six digits holds. It is cleaned before it is cut, so that a pasted "123 456" is whole. */
export const codeOf = (text: string): string =>
  toWesternDigits(text).replace(/\D/g, "").slice(0, CODE_LENGTH);

export const isWholeCode = (code: string): boolean => code.length === CODE_LENGTH;
