import type { StoredFile } from "../papers/files";
import type { Building } from "./buildings";
import { type Category, PLUMBING } from "./categories";
import type { Collection } from "./collections";
import { addDays, type IsoDay } from "./days";
import { type Expense, expensesOf } from "./expenses";
import type { Centimes } from "./money";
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

export const payeeRefundsOf = part("payee refunds", (world): PayeeRefund[] => {
  const expense = expensesOf(world).findLast(({ category }) => category.id === PLUMBING);
  if (!expense?.payee) return [];
  return [
    {
      id: "payee-refund-1",
      payee: expense.payee,
      expense,
      category: expense.category,
      building: expense.building,
      collection: expense.collection,
      amount: 20_000,
      receivedOn: [addDays(expense.paidOn, 10), world.madeOn].sort()[0] ?? world.madeOn,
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
