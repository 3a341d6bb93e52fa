import { firstYear, unitTypesOf } from "./buildings";
import { type Category, categoriesOf } from "./categories";
import { type Collection, collectionsOf } from "./collections";
import { addDays, dayOf, type IsoDay, type IsoInstant, yearOf } from "./days";
import type { Centimes } from "./money";
import { atOffice } from "./moneyIn";
import { type Payee, payeesOf } from "./payees";
import { amountFor } from "./unit";
import { unitsOf } from "./units";
import { type Worker, workersOf } from "./workers";
import { part, type World } from "./world";

export interface Expense {
  id: string;
  category: Category;
  /** A supplier or a worker, never both. */
  payee: Payee | null;
  worker: Worker | null;
  paidOn: IsoDay;
  amount: Centimes;
  method: "TRANSFER" | "CHEQUE" | "CASH";
  /** What paid it, in place of the common pot. */
  collection: Collection | null;
  status: "RECORDED" | "CANCELLED";
  cancelReason: string | null;
  cancelledAt: IsoInstant | null;
}

interface Habit {
  category: string;
  /** Place among the payees; a worker where there is none. */
  payee?: number;
  worker?: string;
  /** Share of a year's charges, in thousandths. */
  share: number;
  /** Months between two payments. */
  every: number;
  method: Expense["method"];
}

const HABITS: readonly Habit[] = [
  { category: "Gardiennage", worker: "Lahcen Oubella", share: 230, every: 1, method: "TRANSFER" },
  { category: "Nettoyage", payee: 1, share: 130, every: 1, method: "TRANSFER" },
  { category: "Eau et électricité", payee: 3, share: 140, every: 1, method: "CHEQUE" },
  { category: "Ascenseurs", payee: 0, share: 120, every: 3, method: "CHEQUE" },
  { category: "Jardin", payee: 2, share: 50, every: 1, method: "CASH" },
  { category: "Plomberie", payee: 4, share: 40, every: 4, method: "CASH" },
  { category: "Assurance", payee: 5, share: 45, every: 12, method: "TRANSFER" },
  { category: "Peinture", payee: 6, share: 60, every: 12, method: "CHEQUE" },
];

function yearlyCharges(world: World, year: number): Centimes {
  let total = 0;
  for (const unit of unitsOf(world)) total += (unit.isActive && amountFor(unit, year)) || 0;
  return total;
}

const RECORDED = { collection: null, status: "RECORDED", cancelReason: null, cancelledAt: null } as const;

export const expensesOf = part("expenses", (world, luck): Expense[] => {
  if (!world.recipe.started || !unitTypesOf(world).length) return [];
  const payees = payeesOf(world);
  const named = (wanted: string) => categoriesOf(world).find(({ name }) => name === wanted);
  const expenses: Expense[] = [];
  for (let year = firstYear(world); year <= yearOf(world.madeOn); year += 1) {
    const charges = yearlyCharges(world, year);
    for (const { category: name, payee, worker, share, every, method } of HABITS) {
      const category = named(name);
      if (!category) continue;
      for (let month = every - 1; month < 12; month += every) {
        const paidOn = dayOf(Math.round(Date.UTC(year, month, luck.between(2, 27)) / 86_400_000));
        if (paidOn > world.madeOn) continue;
        const fair = (charges * share * every) / 12_000;
        const amount = Math.round((fair * luck.between(94, 106)) / 100_000) * 1000;
        expenses.push({
          id: "",
          category,
          payee: payee === undefined ? null : (payees[payee] ?? null),
          worker: workersOf(world).find((each) => each.name === worker) ?? null,
          paidOn,
          amount,
          method,
          ...RECORDED,
        });
      }
    }
  }
  const [gate] = collectionsOf(world);
  const painting = named("Peinture");
  if (gate && painting) {
    expenses.push({
      ...RECORDED,
      id: "",
      category: painting,
      payee: payees[6] ?? null,
      worker: null,
      paidOn: addDays(gate.createdAt.slice(0, 10), 70),
      amount: 140_000,
      method: "TRANSFER",
      collection: gate,
    });
  }
  expenses.sort((one, other) => (one.paidOn < other.paidOn ? -1 : 1));
  for (const [index, expense] of expenses.entries()) expense.id = `expense-${index + 1}`;
  const wrong = expenses.at(-5);
  if (wrong) {
    wrong.status = "CANCELLED";
    wrong.cancelReason = "Facture saisie deux fois";
    wrong.cancelledAt = atOffice(wrong.paidOn, 40);
  }
  return expenses;
});
