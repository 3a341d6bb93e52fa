import { type Centimes, sum } from "./money";
import type { Deposit, MoneyIn } from "./moneyIn";
import { newId, part, type World } from "./world";

export const depositsOf = part("deposits", (): Deposit[] => []);

export const depositAmount = ({ items }: Deposit): Centimes => sum(items, ({ amount }) => amount);

/** Cash that came in and is not at the bank. */
export const isInTill = ({ method, status, deposit }: MoneyIn) =>
  method === "CASH" && status === "RECORDED" && !deposit;

/** Empties the till of these. */
export function takeToBank(
  world: World,
  told: Omit<Deposit, "id" | "cancelReason">,
  id = newId(world, "deposit"),
): Deposit {
  const deposit = { ...told, id, cancelReason: null };
  depositsOf(world).push(deposit);
  for (const money of deposit.items) money.deposit = deposit;
  return deposit;
}

/** Its cash is in the till again. */
export function cancelDeposit(deposit: Deposit, reason: string): void {
  deposit.cancelReason = reason;
  for (const money of deposit.items) money.deposit = null;
}
