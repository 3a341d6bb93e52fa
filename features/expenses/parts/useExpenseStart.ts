import type { Named } from "@/core/api";
import { useMoney } from "@/core/messages";
import { useCollection } from "@/features/money/data/collections";
import { type Repair, useRepair } from "@/features/upkeep/data/repairs";
import { useParams } from "@/shell/addresses";
import { onlyBuilding, useBuildings } from "@/shell/kits/buildings";
import { optional, type Read, together } from "@/shell/kits/read";
import { usePayee } from "@/shell/kits/record/payeeReads";
import { useMe, useToday } from "@/shell/me";
import { draftFromExpense, type ExpenseDraft, emptyExpense } from "../data/expenseDraft";
import { type Expense, useExpense } from "../data/expenses";
import { useWorker } from "../data/workers";

/** What the form of an expense opens with. */
export type ExpenseStart = {
  allBuildings: boolean;
  start: ExpenseDraft;
  /** The cancelled expense. */
  replaces?: Expense;
  /** Pays in place of the common pot. */
  collection?: Named | null;
  repair?: Repair;
};

/**
 * Reads what the form's address names. The form can't do without the collection, the cancelled expense or the repair:
 * the money would be booked elsewhere.
 */
export function useExpenseStart(): Read<ExpenseStart> {
  const given = useParams("again", "collection", "repair", "payee", "worker", "method");
  const { figure } = useMoney();
  const today = useToday();
  const me = useMe();
  const buildings = useBuildings();
  const again = useExpense(given.again);
  const paying = useCollection(given.collection, !!given.collection);
  const mended = useRepair(given.repair);
  const supplier = usePayee(given.payee);
  const employee = useWorker(given.worker);
  const read = together(
    me,
    // Whoever works in some buildings only has to name one.
    me.data?.all_buildings ? optional(buildings) : buildings,
    given.again && again,
    given.collection && paying,
    given.repair && mended,
    given.payee && optional(supplier),
    given.worker && optional(employee),
  );
  if (!read.data) return { ...read, data: undefined };
  const [{ all_buildings: allBuildings }, choices, replaces, collection, repair, payee, worker] = read.data;
  if (replaces) {
    const start = draftFromExpense(replaces, figure);
    const { collection } = replaces;
    return { ...read, data: { allBuildings, start, replaces, collection, repair } };
  }
  const start = emptyExpense(today, {
    method: given.method === "CASH" ? "CASH" : "TRANSFER",
    payee: payee
      ? { kind: "PAYEE", id: payee.id, name: payee.name }
      : worker && { kind: "WORKER", id: worker.id, name: worker.name },
    building: (worker?.building ?? repair?.building ?? onlyBuilding(allBuildings, choices))?.id,
  });
  return { ...read, data: { allBuildings, start, collection, repair } };
}
