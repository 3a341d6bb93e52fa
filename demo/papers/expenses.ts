/*
 * Makes the slip that records a cash payment, with payee, amount, purpose and day, and a place to
 * sign at the end.
 */
import type { Language } from "@/core/format";
import { type Expense, paidName } from "../world/expenses";
import { nameIn } from "../world/words";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { AMOUNT, paper, SIGNATURE, writing } from "./paper";

/** Signed by whoever was paid in cash. */
export function cashSlip(world: World, expense: Expense, language: Language): Paper {
  const { say, fact, money, day } = writing(language);
  // The title carries the day as stored, in the same form for both languages; the line further
  // down writes it out for the reader.
  const title = { fr: `Bon de paiement ${expense.paidOn}`, ar: `وصل أداء نقدا ${expense.paidOn}` };
  return paper(world, say(title), language, [
    fact({ fr: "Payé à", ar: "المستفيد" }, paidName(expense)),
    fact(AMOUNT, money(expense.amount)),
    fact({ fr: "Pour", ar: "مقابل" }, nameIn(language, expense.category)),
    fact({ fr: "Payé le", ar: "أُدي في" }, day(expense.paidOn)),
    "",
    say(SIGNATURE),
  ]);
}
