/** Digits of a company's number (ICE) and of a bank account (RIB). */
export const ICE_DIGITS = 15;
export const RIB_DIGITS = 24;

/** Such a number as it is kept, without the spaces and hyphens of the paper that it was copied from. */
export const digitsOf = (typed: string): string => typed.replace(/[\s-]/g, "");

/** Something was typed, but not the number that is asked for. */
export function isNoCode(typed: string, length: number): boolean {
  const digits = digitsOf(typed);
  return digits !== "" && (digits.length !== length || !/^\d+$/.test(digits));
}
