import { formatMoney, parseMoneyInput } from "./numbers";
import type { DecimalString } from "./types";

/** What was typed in an amount field, or null when it is no amount. */
export const amountOf = parseMoneyInput;

/** An amount as a form opens with it, in either language. */
export const typedAmount = (amount: DecimalString): string => formatMoney(amount, "fr", { currency: false });

/** Something was typed that can't be read as an amount. */
export const isNoAmount = (typed: string): boolean => typed.trim() !== "" && amountOf(typed) === null;

export function isPositive(amount: DecimalString | null): amount is DecimalString {
  return amount !== null && !amount.startsWith("-") && /[1-9]/.test(amount);
}

/** A minus sign before zeros is not below zero. */
export const isNegative = (amount: DecimalString | null): boolean =>
  amount !== null && /^-.*[1-9]/.test(amount);

/** Amounts are added as whole cents; the server never gives more than two decimals of money. */
function centsOf(amount: DecimalString): bigint {
  const match = /^(-?)(\d+)(?:\.(\d{1,2})0*)?$/.exec(amount.trim());
  if (!match) throw new TypeError(`Not an amount: ${amount}`);
  const [, sign, whole = "", fraction = ""] = match;
  return BigInt(`${sign}${whole}${fraction.padEnd(2, "0")}`);
}

function amountFrom(cents: bigint): DecimalString {
  const text = String(cents).replace("-", "").padStart(3, "0");
  return `${cents < 0 ? "-" : ""}${text.slice(0, -2)}.${text.slice(-2)}`;
}

export function add(...amounts: readonly DecimalString[]): DecimalString {
  return amountFrom(amounts.reduce((sum, amount) => sum + centsOf(amount), BigInt(0)));
}

export function subtract(from: DecimalString, amount: DecimalString): DecimalString {
  return amountFrom(centsOf(from) - centsOf(amount));
}

/** Below zero when the first is the smaller one, for sorting too. */
export function compare(one: DecimalString, other: DecimalString): number {
  const difference = centsOf(one) - centsOf(other);
  return difference < 0 ? -1 : difference > 0 ? 1 : 0;
}
