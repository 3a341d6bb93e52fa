import type { StoredFile } from "../papers/files";
import type { Building } from "./buildings";
import { type Category, PLUMBING } from "./categories";
import type { Collection } from "./collections";
import { addDays, type IsoDay, yearOf } from "./days";
import { type Expense, expensesOf } from "./expenses";
import { ownerRefundsOf } from "./givenBack";
import { type Centimes, sum } from "./money";
import type { Payee } from "./payees";
import { countGivenBack } from "./pot";
import { part } from "./world";

/** Money that a payee gave back to the residence. */
export interface PayeeRefund {
  id: string;
  payee: Payee;
  /** What it gives back of; its category, building and collection are then that expense's. */
  expense: Expense | null;
  category: Category;
  building: Building | null;
  collection: Collection | null;
  amount: Centimes;
  receivedOn: IsoDay;
  method: "TRANSFER" | "CHEQUE";
  reference: string;
  description: string;
  creditNote: StoredFile | null;
  cancelReason: string | null;
}

/**
 * A year begins with as much back from payees as went back to owners, or nothing of either: what was in the pot, came in
 * and was spent then tells what is left.
 */
export const payeeRefundsOf = part("payee refunds", (world): PayeeRefund[] => {
  const newYear = `${yearOf(world.madeOn)}-01-01`;
  const toOwners = sum(ownerRefundsOf(world), ({ refundedOn, amount }) =>
    refundedOn >= newYear ? amount : 0,
  );
  const until = toOwners ? world.madeOn : newYear;
  const expense = expensesOf(world).findLast(
    ({ category, paidOn, status }) => category.id === PLUMBING && status !== "CANCELLED" && paidOn < until,
  );
  if (!expense?.payee) return [];
  return [
    {
      id: "payee-refund-1",
      payee: expense.payee,
      expense,
      category: expense.category,
      building: expense.building,
      collection: expense.collection,
      amount: toOwners || 20_000,
      receivedOn: toOwners ? addDays(world.madeOn, -1) : addDays(expense.paidOn, 3),
      method: "TRANSFER",
      reference: "VIR55120",
      description: "Joint remplacé sous garantie",
      creditNote: null,
      cancelReason: null,
    },
  ];
});

countGivenBack("byPayees", (world) =>
  payeeRefundsOf(world)
    // What a collection had paid goes back to the collection.
    .filter(({ cancelReason, collection }) => cancelReason === null && !collection)
    .map(({ receivedOn, amount }) => ({ day: receivedOn, amount })),
);
