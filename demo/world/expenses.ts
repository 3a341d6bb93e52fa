/*
 * Holds the expenses of the residence, both a made-up past and those recorded later. The past is
 * drawn up from habits: a share of a year's charges, spread over its payments and varied by luck,
 * then sorted by day and numbered. spend and spentAlike work on the list that expensesOf gives.
 * The sums by category and by collection read it too, so an expense's status and collection decide
 * where its amount counts.
 */
import { type Paper, PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { type Building, buildingsOf, firstYear, unitTypesOf } from "./buildings";
import { type Category, categoriesOf } from "./categories";
import { type Collection, collectionsOf } from "./collections";
import { addDays, dayOf, type IsoDay, type IsoInstant, minutesAfter, yearOf } from "./days";
import type { Centimes } from "./money";
import { atOffice } from "./moneyIn";
import { type Payee, payeesOf } from "./payees";
import { staffOf } from "./staff";
import { amountFor } from "./unit";
import { unitsOf } from "./units";
import { type Worker, workersOf } from "./workers";
import { newId, notAhead, now, part, type World } from "./world";

/** What is known of an expense when it is recorded. */
export interface Spending {
  category: Category;
  /** A supplier or a worker, never both. */
  payee: Payee | null;
  worker: Worker | null;
  paidOn: IsoDay;
  amount: Centimes;
  method: "TRANSFER" | "CHEQUE" | "CASH";
  reference: string;
  /** Nothing for the whole residence. */
  building: Building | null;
  invoice: string;
  description: string;
  /** What paid it, in place of the common pot. */
  collection: Collection | null;
  recordedBy: string;
  inSupportSession: boolean;
  /**
   * The other side of replacedBy, which spend writes on the old expense.
   */
  replaces: Expense | null;
}

interface Proof {
  id: string;
  file: StoredFile;
  addedAt: IsoInstant;
}

export interface Expense extends Spending {
  id: string;
  recordedAt: IsoInstant;
  proofs: Proof[];
  status: "RECORDED" | "CANCELLED";
  cancelReason: string | null;
  cancelledAt: IsoInstant | null;
  replacedBy: Expense | null;
}

export const paidName = ({ payee, worker }: Spending): string => payee?.name ?? worker?.name ?? "";

/** Who is paid for what, by id: names may change before anybody reads the expenses. */
interface Habit {
  category: string;
  /** A worker where there is none. */
  payee?: string;
  worker?: string;
  /** Share of a year's charges, in thousandths. */
  share: number;
  /** Months between two payments. */
  every: number;
  method: Expense["method"];
  /** Place among the buildings; the whole residence where there is none. */
  building?: number;
}

/**
 * The shares add up to 815 thousandths, so a full year costs about 81.5 % of its charges before
 * luck and rounding. The values of every divide 12, so a year's payments make up the whole share.
 */
const HABITS: readonly Habit[] = [
  { category: "category-1", worker: "worker-1", share: 230, every: 1, method: "TRANSFER" },
  { category: "category-2", payee: "payee-2", share: 130, every: 1, method: "TRANSFER" },
  { category: "category-3", payee: "payee-4", share: 140, every: 1, method: "CHEQUE" },
  { category: "category-4", payee: "payee-1", share: 120, every: 3, method: "CHEQUE" },
  { category: "category-5", payee: "payee-3", share: 50, every: 1, method: "CASH" },
  { category: "category-6", payee: "payee-5", share: 40, every: 4, method: "CASH", building: 0 },
  { category: "category-7", payee: "payee-6", share: 45, every: 12, method: "TRANSFER" },
  { category: "category-8", payee: "payee-7", share: 60, every: 12, method: "CHEQUE" },
];

/**
 * A unit that is inactive now adds nothing, in past years too, and one without an amount for the
 * year counts as zero.
 */
function yearlyCharges(world: World, year: number): Centimes {
  let total = 0;
  for (const unit of unitsOf(world)) total += (unit.isActive && amountFor(unit, year)) || 0;
  return total;
}

const invoiceOf = ({ payee, category }: Spending, number: string): Paper => ({
  name: `Facture ${number}.pdf`,
  type: PDF,
  bytes: () => pdf(`Facture ${number}`, [payee?.name ?? "", category.name]),
});

export const expensesOf = part("expenses", (world, luck): Expense[] => {
  if (!world.recipe.started || !unitTypesOf(world).length) return [];
  const payees = payeesOf(world);
  // A missing or unknown id gives null, so a habit paid to a worker gets a null payee.
  const byId = <Item extends { id: string }>(items: readonly Item[], wanted?: string) =>
    items.find(({ id }) => id === wanted) ?? null;
  const told = {
    payee: null,
    worker: null,
    reference: "",
    building: null,
    invoice: "",
    description: "",
    collection: null,
    recordedBy: staffOf(world)[0]?.name ?? "",
    inSupportSession: false,
    replaces: null,
  };
  const past: Spending[] = [];
  for (let year = firstYear(world); year <= yearOf(world.madeOn); year += 1) {
    const charges = yearlyCharges(world, year);
    for (const { category: categoryId, payee, worker, share, every, method, building } of HABITS) {
      const category = byId(categoriesOf(world), categoryId);
      if (!category) continue;
      // Months count from 0: paid every 3 months, it falls in March, June, September and December,
      // at the end of the span it covers.
      for (let month = every - 1; month < 12; month += every) {
        const paidOn = dayOf(Math.round(Date.UTC(year, month, luck.between(2, 27)) / 86_400_000));
        // ISO days compare as text. In the current year a yearly habit is missing until its day in
        // December has come.
        if (paidOn > world.madeOn) continue;
        // With charges of 12,000,000 centimes, a share of 130 paid monthly gives 130,000; a share
        // of 120 paid every 3 months gives 360,000.
        const fair = (charges * share * every) / 12_000;
        // Applies the percentage and rounds to 1,000 centimes in one go: 130,000 at 103 gives
        // 133.9, rounded to 134, so 134,000.
        const amount = Math.round((fair * luck.between(94, 106)) / 100_000) * 1000;
        past.push({
          ...told,
          category,
          payee: byId(payees, payee),
          worker: byId(workersOf(world), worker),
          paidOn,
          amount,
          method,
          building: building === undefined ? null : (buildingsOf(world)[building] ?? null),
        });
      }
    }
  }
  // The first collection was raised 140 days before madeOn, so a payment 70 days later lies in the
  // past. spendingByCategory leaves it out, as the collection paid it.
  const [gate] = collectionsOf(world);
  const painting = byId(categoriesOf(world), "category-8");
  if (gate && painting) {
    past.push({
      ...told,
      category: painting,
      payee: byId(payees, "payee-7"),
      paidOn: addDays(gate.createdAt.slice(0, 10), 70),
      amount: 140_000,
      method: "TRANSFER",
      description: "Deux couches, portail et poteaux",
      collection: gate,
    });
  }
  // Sorting comes before numbering, as ids, invoice and cheque numbers rise with the index.
  past.sort((one, other) => (one.paidOn < other.paidOn ? -1 : 1));
  const expenses = past.map((spending, index) => recorded(world, spending, index));
  // Its signed slip is still to come.
  const inCash = expenses.findLast(({ method }) => method === "CASH");
  if (inCash) inCash.proofs = [];
  // Leaves out the last four and the one without proof, so the two cases fall on different
  // expenses; with four or fewer, none is cancelled. slice copies the list but not the expenses,
  // so the change shows in what is returned.
  const wrong = expenses.slice(0, -4).findLast((expense) => expense !== inCash);
  if (wrong) {
    wrong.status = "CANCELLED";
    wrong.cancelReason = "Facture saisie deux fois";
    wrong.cancelledAt = notAhead(world, minutesAfter(wrong.recordedAt, 35));
  }
  return expenses;
});

const STANDS = { status: "RECORDED", cancelReason: null, cancelledAt: null, replacedBy: null } as const;

/** One of the past, with its papers in order. */
function recorded(world: World, spending: Spending, index: number): Expense {
  const { method, payee, paidOn } = spending;
  // The running number does not restart with the year: index 41 ends in -0042 whatever year it was
  // paid in.
  const number = `${paidOn.slice(0, 4)}-${String(index + 1).padStart(4, "0")}`;
  const recordedAt = notAhead(world, atOffice(paidOn, index));
  return {
    ...spending,
    ...STANDS,
    id: `expense-${index + 1}`,
    reference:
      method === "CHEQUE" ? String(7_100_200 + index) : method === "TRANSFER" ? `VIR${61_000 + index}` : "",
    invoice: payee ? `F${number}` : "",
    recordedAt,
    proofs: [
      { id: `proof-${index + 1}`, file: storeFile(world, invoiceOf(spending, number)), addedAt: recordedAt },
    ],
  };
}

/** Writes an expense into the books. The pot, its collection and the small cash are counted from there. */
export function spend(world: World, spending: Spending, files: readonly StoredFile[]): Expense {
  const expense: Expense = {
    ...spending,
    ...STANDS,
    id: newId(world, "expense"),
    recordedAt: now(world),
    proofs: [],
  };
  for (const file of files) addProof(world, expense, file);
  // Goes to the end whatever its day, so later expenses may break the order of paidOn that the
  // past was given.
  expensesOf(world).push(expense);
  if (expense.replaces) expense.replaces.replacedBy = expense;
  return expense;
}

export function addProof(world: World, expense: Expense, file: StoredFile): void {
  expense.proofs.push({ id: newId(world, "proof"), file, addedAt: now(world) });
}

const ALIKE_DAYS = 7;

/** Expenses in the books that may be the one being recorded. */
export function spentAlike(world: World, { payee, worker, amount, paidOn }: Spending): Expense[] {
  // Both ends count: for the 10th, from the 3rd to the 17th.
  const [from, to] = [addDays(paidOn, -ALIKE_DAYS), addDays(paidOn, ALIKE_DAYS)];
  // Payee and worker are compared as objects, not by name or id; null equals null, so two expenses
  // paid to the same worker match on payee too.
  return expensesOf(world).filter(
    (expense) =>
      expense.status !== "CANCELLED" &&
      expense.payee === payee &&
      expense.worker === worker &&
      expense.amount === amount &&
      expense.paidOn >= from &&
      expense.paidOn <= to,
  );
}
