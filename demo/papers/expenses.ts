import type { Language } from "@/core/format";
import { type Expense, paidName } from "../world/expenses";
import type { World } from "../world/world";
import type { Paper } from "./files";
import { day, money, paper } from "./paper";

/** Signed by whoever was paid in cash. */
export const cashSlip = (world: World, expense: Expense, language: Language): Paper =>
  paper(world, `Bon de paiement ${expense.paidOn}`, language, [
    `Payé à : ${paidName(expense)}`,
    `Montant : ${money(expense.amount)}`,
    `Pour : ${expense.category.name}`,
    `Payé le : ${day(expense.paidOn)}`,
    "",
    "Signature :",
  ]);
