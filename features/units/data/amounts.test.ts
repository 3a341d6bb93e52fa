/*
 * Checks which years a new amount may start in, and how a typed correction becomes a signed amount
 * or null.
 */
import { yearsOffered } from "./amounts";
import { correctionAmount } from "./corrections";

test("a year that was charged is no longer offered", () => {
  expect(yearsOffered(2026)).toEqual([2027, 2028, 2029, 2030, 2031]);
  // While the residence waits, the offer starts one year earlier.
  expect(yearsOffered(2026, true)[0]).toBe(2026);
});

test.each([
  ["credit", "100", "100.00"],
  ["debit", "1 250,5", "-1250.50"],
  ["debit", "0", null],
  ["credit", "-3", null],
] as const)("a %s of %j", (direction, text, amount) => {
  expect(correctionAmount(direction, text)).toBe(amount);
});
