/*
 * Answers the reading calls for repairs, and supplies the lookup, the open test and the full
 * record that the writing calls use. Repairs come from `repairsIn`, so an id out of sight is
 * treated like one that isn't in the list. The list answers with the short `row`, and
 * `repairRecord` adds the rest to it, including notes, files and cost. Cost and linked expenses
 * depend on a further right, so two callers can get different records of one repair.
 */
import type { Repair as RepairRecord } from "@/features/upkeep/data/repairs";
import { isGranted } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { fileRecord } from "../papers/files";
import { type Call, on } from "../server/calls";
import { history } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { inSight } from "../server/sight";
import type { Expense } from "../world/expenses";
import { decimal, sum } from "../world/money";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { type Repair, repairsOf } from "../world/repairs";
import type { World } from "../world/world";

export const repairsIn = (call: Call): Repair[] => inSight(call, repairsOf(call.world));

export const repairIn = (call: Call<"{repair_id}">) => itemIn(repairsIn(call), call.path.repair_id);

/**
 * Both unfinished states count as open. The calls that complete, cancel or reopen a repair rely on
 * this test, so a new status has to be placed on one side of it.
 */
export const isOpen = ({ status }: Repair) => status === "OPEN" || status === "IN_PROGRESS";

/**
 * `building`, `repairer` and the payee within it may be missing, and `&&` passes the missing value
 * on instead of naming it. An empty repairer name becomes null.
 */
const row = (repair: Repair) => ({
  id: repair.id,
  title: repair.title,
  building: repair.building && named(repair.building),
  location: repair.location,
  repairer: repair.repairer && {
    payee: repair.repairer.payee && named(repair.repairer.payee),
    name: repair.repairer.name || null,
  },
  status: repair.status,
  is_urgent: repair.isUrgent,
  reported_on: repair.reportedOn,
  repaired_on: repair.repairedOn,
});

/** What stands of the linked expenses, less what the suppliers gave back. */
function costOf(world: World, expenses: readonly Expense[]): number {
  const standing = expenses.filter(({ status }) => status !== "CANCELLED");
  // A refund counts if it hasn't been cancelled itself and its expense is among those standing.
  // Take expenses of 1,000 and 400, the second cancelled, with 150 given back on the first: the
  // cost is 1,000 - 150 = 850. Money given back on the cancelled one is left out, or it would be
  // subtracted from a cost that never included it.
  const back = payeeRefundsOf(world).filter(
    ({ expense, cancelReason }) => cancelReason === null && expense && standing.includes(expense),
  );
  return sum(standing, ({ amount }) => amount) - sum(back, ({ amount }) => amount);
}

const linked = (expense: Expense) => ({
  expense: {
    id: expense.id,
    amount: decimal(expense.amount),
    paid_on: expense.paidOn,
    status: expense.status,
    payee: expense.payee && named(expense.payee),
    worker: expense.worker && named(expense.worker),
  },
});

export function repairRecord(call: Call, repair: Repair): RepairRecord {
  const seesCost = isGranted(rightsOf(call.session.account), "expenses.see");
  // Without the right the list is empty, so `cost` is null just as for a repair with no expenses
  // in sight. `cost_visible` lets the reader tell the two apart. With the right, the cost still
  // covers just the expenses this caller may see.
  const expenses = seesCost ? inSight(call, repair.expenses) : [];
  return {
    ...row(repair),
    number: repair.number,
    description: repair.description,
    equipment: repair.equipment && named(repair.equipment),
    created_by: { name: repair.reportedBy },
    in_support_session: repair.inSupportSession,
    cancelled_at: repair.cancelledAt,
    cancellation_reason: repair.cancelReason,
    notes: repair.notes.map(({ id, body, kind, author, inSupportSession, at }) => ({
      id,
      body,
      kind,
      author: { name: author },
      in_support_session: inSupportSession,
      created_at: at,
    })),
    attachments: repair.files.map(({ id, file, addedAt, addedBy }) => ({
      id,
      file: fileRecord(file),
      added_at: addedAt,
      added_by: { name: addedBy },
    })),
    cost_visible: seesCost,
    cost: expenses.length ? decimal(costOf(call.world, expenses)) : null,
    expenses: expenses.map(linked),
  };
}

/** What is open and urgent comes first, then the latest reported. */
function inOrder(one: Repair, other: Repair): number {
  // Gives 1 or 0, and the difference below puts the ones first. An open urgent problem from
  // January comes before an ordinary one from March, but once it is done its urgency no longer
  // lifts it.
  const presses = (repair: Repair) => Number(repair.isUrgent && isOpen(repair));
  return presses(other) - presses(one) || (one.reportedOn < other.reportedOn ? 1 : -1);
}

on("GET", "/repairs/", "repairs.see", (call) => {
  const { query } = call;
  // `toSorted` leaves the stored order alone. This first pass applies the search without the
  // filters, and its result feeds both the counts and the second pass.
  const known = found(query, repairsIn(call).toSorted(inOrder), {
    search: ({ title, location, building, repairer, number }) => [
      title,
      location,
      building?.name,
      repairer?.payee?.name,
      repairer?.name,
      number,
    ],
    orders: { repaired_on: ({ repairedOn }) => repairedOn, reported_on: ({ reportedOn }) => reportedOn },
  });
  // Filters are applied in a pass of their own, so that the counts below don't depend on them.
  // `in_progress` here means open in the sense of `isOpen`, so it also matches repairs not yet
  // started.
  const asked = found(query, known, {
    filters: {
      in_progress: isOpen,
      is_urgent: ({ isUrgent }) => isUrgent,
      status: ({ status }) => status,
      equipment: ({ equipment }) => equipment?.id,
    },
  });
  // Counts in `known`, the rows before filtering. With 4 open and 3 done, both numbers stay the
  // same while the page is filtered to DONE.
  const count = (wanted: Repair["status"]) => known.filter((repair) => repair.status === wanted).length;
  return {
    ...paged(query, asked, row),
    summary: {
      count_by_status: {
        OPEN: count("OPEN"),
        IN_PROGRESS: count("IN_PROGRESS"),
        DONE: count("DONE"),
        CANCELLED: count("CANCELLED"),
      },
    },
  };
});

on("GET", "/repairs/summary/", "repairs.see", (call) => {
  // As in the list's filter, `in_progress` takes in both OPEN and IN_PROGRESS, and the urgent
  // count is a part of it.
  const open = repairsIn(call).filter(isOpen);
  return { in_progress: open.length, urgent_in_progress: open.filter(({ isUrgent }) => isUrgent).length };
});

on("GET", "/repairs/{repair_id}/", "repairs.see", (call) => repairRecord(call, repairIn(call)));

on("GET", "/repairs/{record_id}/history/", "repairs.see", (call) => {
  // The report itself is told from the repair's own fields, and is handed to `history` as an entry
  // beside whatever is kept under the repair's key.
  const { id, reportedAt: at, reportedBy: actor } = itemIn(repairsIn(call), call.path.record_id);
  return history(call, `repairs ${id}`, [
    { label: { fr: "Problème signalé", ar: "بُلّغ عن المشكل" }, actor, at },
  ]);
});
