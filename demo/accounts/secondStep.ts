import { randomInt } from "node:crypto";
import type { Account } from "./accounts";

/** The authenticator of the demonstration always shows the same code. */
export const CODE = "123456";
const RECOVERY_CODE = "DEMO-DEMO";

/** Left out are the letters and digits that are taken for each other. */
const SIGNS = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";

const signs = (count: number) => Array.from({ length: count }, () => SIGNS[randomInt(SIGNS.length)]).join("");

/** A key as authenticators take it: they know no digits but 2 to 7. */
export const newKey = () => signs(32).replace(/[89]/g, "7");

const codes = new WeakMap<Account, string[]>();

export function newRecoveryCodes(account: Account): string[] {
  const list = Array.from({ length: 10 }, () => `${signs(4)}-${signs(4)}`);
  codes.set(account, list);
  return [...list];
}

/** Whether a recovery code is right. Each works once. */
export function takeRecoveryCode(account: Account, code: string): boolean {
  const list = codes.get(account);
  if (!list) return code === RECOVERY_CODE;
  const at = list.indexOf(code.toUpperCase());
  if (at >= 0) list.splice(at, 1);
  return at >= 0;
}
