import type { Collection } from "./collections";
import { expensesOf } from "./expenses";
import { sum } from "./money";
import { moneyBook } from "./moneyIn";
import { payeeRefundsOf } from "./payeeRefunds";
import type { World } from "./world";

/** Gifts that count: neither cancelled nor a cheque that still waits. */
export const giftsTo = (world: World, collection: Collection) =>
  moneyBook(world).all.filter((money) => money.collection === collection && money.status === "RECORDED");

/** What a collection brought in, and what was paid with it. */
export function collectionAccount(world: World, collection: Collection) {
  const collected = sum(giftsTo(world, collection), ({ amount }) => amount);
  const paid = sum(expensesOf(world), (expense) =>
    expense.collection === collection && expense.status !== "CANCELLED" ? expense.amount : 0,
  );
  const givenBack = sum(payeeRefundsOf(world), (refund) =>
    refund.collection === collection && refund.cancelReason === null ? refund.amount : 0,
  );
  const spent = paid - givenBack;
  return { collected, spent, left: collected - spent };
}
