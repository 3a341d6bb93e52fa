/*
 * Adds up, category by category, what was paid in a period and what payees returned. Expenses and
 * refunds are narrowed once to those that stand, lie in the period and belong to no collection.
 * Both lists are then summed for each category, so one without either still gets a row of zeros.
 */
import { type Category, categoriesOf } from "./categories";
import type { IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { payeeRefundsOf } from "./payeeRefunds";
import { countedFrom } from "./pot";
import type { World } from "./world";

export interface CategorySpending {
  category: Category;
  spent: Centimes;
  /** Less what payees gave back for it. */
  net: Centimes;
}

/** What was paid from the pot for each category between two days. What collections paid lies apart. */
export function spendingByCategory(world: World, first: IsoDay, to: IsoDay): CategorySpending[] {
  const from = countedFrom(world, first);
  const within = (day: IsoDay) => day >= from && day <= to;
  const paid = expensesOf(world).filter(
    ({ status, collection, paidOn }) => status !== "CANCELLED" && !collection && within(paidOn),
  );
  const givenBack = payeeRefundsOf(world).filter(
    ({ cancelReason, collection, receivedOn }) => cancelReason === null && !collection && within(receivedOn),
  );
  return categoriesOf(world).map((category) => {
    const ofCategory = (item: { category: Category; amount: Centimes }) =>
      item.category === category ? item.amount : 0;
    const spent = sum(paid, ofCategory);
    // A refund counts on the day it came in, so net is -300 when 300 comes back in a period with
    // nothing spent.
    return { category, spent, net: spent - sum(givenBack, ofCategory) };
  });
}
