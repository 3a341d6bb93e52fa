import type { StoredFile } from "../papers/files";
import { addDays, type IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { part } from "./world";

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
    slip: null,
    cancelReason: null,
  }));
});
