import { PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { addDays, type IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { residenceOf } from "./residence";
import { part, type World } from "./world";

/** Cash taken from the bank to pay small expenses. */
export interface Withdrawal {
  id: string;
  withdrawnOn: IsoDay;
  amount: Centimes;
  reference: string;
  description: string;
  slip: StoredFile | null;
  cancelReason: string | null;
}

/** Every withdrawal covers the cash expenses since the last one, rounded up to 500 dirhams. */
export const withdrawalsOf = part("withdrawals", (world): Withdrawal[] => {
  const inCash = expensesOf(world).filter(
    ({ method, status }) => method === "CASH" && status !== "CANCELLED",
  );
  const batches = Map.groupBy(
    inCash,
    ({ paidOn }) => `${paidOn.slice(0, 4)}-${Number(paidOn.slice(5, 7)) > 6}`,
  );
  return [...batches.values()].map((expenses, index) => ({
    id: `withdrawal-${index + 1}`,
    withdrawnOn: addDays(expenses[0]?.paidOn ?? world.madeOn, -2),
    amount: Math.ceil(sum(expenses, ({ amount }) => amount) / 50_000) * 50_000,
    reference: `R${4_100 + index}`,
    description: "",
    slip: storeFile(world, {
      name: `Bordereau R${4_100 + index}.pdf`,
      type: PDF,
      bytes: () => pdf(`Retrait R${4_100 + index}`, [residenceOf(world).details.bank_name]),
    }),
    cancelReason: null,
  }));
});

/** Cash expenses, whatever paid them in the end: the money came out of the small cash. */
export const cashExpensesOf = (world: World) => expensesOf(world).filter(({ method }) => method === "CASH");

/** What was taken from the bank, what was paid with it, and what is left. */
export function smallCashOf(world: World) {
  const withdrawals = withdrawalsOf(world).filter(({ cancelReason }) => cancelReason === null);
  const expenses = cashExpensesOf(world).filter(({ status }) => status !== "CANCELLED");
  const withdrawn = sum(withdrawals, ({ amount }) => amount);
  const spent = sum(expenses, ({ amount }) => amount);
  return {
    withdrawn,
    withdrawalCount: withdrawals.length,
    spent,
    expenseCount: expenses.length,
    left: withdrawn - spent,
  };
}
