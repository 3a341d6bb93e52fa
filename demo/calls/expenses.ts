/*
 * Answers the read calls on expenses: the list with its totals, the export, one expense and its
 * history. All of them start from the expenses in the account's sight. List and export share one
 * reading of the query, so the same filters give the same expenses in both. The short row of the
 * list is also the base of the full record, which adds proofs, refunds and the links between a
 * cancelled expense and its replacement.
 */
import type { Expense as ExpenseRecord } from "@/features/expenses/data/expenses";
import { fileRecord } from "../papers/files";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { history } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { inSight } from "../server/sight";
import { type Expense, expensesOf, paidName } from "../world/expenses";
import { decimal, dirhams, sum } from "../world/money";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { repairsOf } from "../world/repairs";
import { nameIn } from "../world/words";

/** The building decides who sees an expense. */
export const expensesIn = (call: Call) => inSight(call, expensesOf(call.world));

export const expenseIn = (call: Call, id: string) => itemIn(expensesIn(call), id);

/**
 * Needs only the language from the call, to name the category; the other values do not depend on
 * who asks.
 */
const expenseRow = ({ language }: Pick<Call, "language">, expense: Expense) => ({
  id: expense.id,
  amount: decimal(expense.amount),
  status: expense.status,
  method: expense.method,
  paid_on: expense.paidOn,
  category: { id: expense.category.id, name: nameIn(language, expense.category) },
  payee: expense.payee && named(expense.payee),
  worker: expense.worker && named(expense.worker),
});

/**
 * Refunds are matched to the expense by identity, not by id, so this must receive the world's own
 * object. A refund counts as cancelled as soon as its reason is anything but null. The replaced
 * and replacing expenses are given as ids only, which keeps two linked records from nesting in
 * each other.
 */
export const expenseRecord = (call: Call, expense: Expense): ExpenseRecord => ({
  ...expenseRow(call, expense),
  reference: expense.reference,
  building: expense.building && named(expense.building),
  invoice_reference: expense.invoice,
  collection: expense.collection && named(expense.collection),
  in_support_session: expense.inSupportSession,
  recorded_by: { name: expense.recordedBy },
  cancelled_at: expense.cancelledAt,
  cancellation_reason: expense.cancelReason,
  description: expense.description,
  attachments: expense.proofs.map(({ id, file, addedAt }) => ({
    id,
    file: fileRecord(file),
    added_at: addedAt,
  })),
  refunds: payeeRefundsOf(call.world)
    .filter((refund) => refund.expense === expense)
    .map(({ id, receivedOn, amount, cancelReason }) => ({
      id,
      received_on: receivedOn,
      amount: decimal(amount),
      status: cancelReason === null ? "RECORDED" : "CANCELLED",
    })),
  replaces: expense.replaces?.id ?? null,
  replaced_by: expense.replacedBy?.id ?? null,
});

/** As the query asks; of one day, the last recorded comes first. */
function askedExpenses(call: Call): Expense[] {
  const { query } = call;
  // Both limits are included, and ISO days compare correctly as text: after 2024-03-01 and before
  // 2024-03-31 keeps the whole of March.
  const [after, before] = [query.text("paid_on_after"), query.text("paid_on_before")];
  // Gathered once into a set, so the repair filter is a lookup for each expense instead of a
  // search through every repair.
  const mended = new Set(repairsOf(call.world).flatMap(({ expenses }) => expenses));
  const expenses = expensesIn(call).filter(
    (expense) => (!after || expense.paidOn >= after) && (!before || expense.paidOn <= before),
  );
  // `toReversed` works on a copy, so the order in which expenses were recorded is left as it was.
  return found(query, expenses.toReversed(), {
    filters: {
      collection: ({ collection }) => collection?.id,
      building: ({ building }) => building?.id,
      status: ({ status }) => status,
      linked_to_repair: (expense) => mended.has(expense),
    },
    // The category is searched under both its names, so a word in either language finds it
    // whatever the language of the call.
    search: (expense) => {
      const { category, reference, invoice, description } = expense;
      return [paidName(expense), category.name, category.nameAr, reference, invoice, description];
    },
    orders: { paid_on: ({ paidOn }) => paidOn },
  });
}

on("GET", "/expenses/", "expenses.see", (call) => {
  const rows = askedExpenses(call);
  // Cancelled expenses stay in the list but not in the total. For rows of 100, 200 and a cancelled
  // 50, the total is 300, the count 3 and the cancelled count 1. The figures cover all matching
  // rows, not just the page sent.
  const standing = rows.filter(({ status }) => status !== "CANCELLED");
  return {
    ...paged(call.query, rows, (expense) => expenseRow(call, expense)),
    summary: {
      total_recorded: decimal(sum(standing, ({ amount }) => amount)),
      count: rows.length,
      count_cancelled: rows.length - standing.length,
    },
  };
});

// Passes on every matching row without paging, cancelled ones included unless the query filters by
// status.
on("GET", "/expenses/export/", "expenses.see", (call) => {
  const rows = askedExpenses(call);
  return exportList(call, {
    title: { fr: "Dépenses", ar: "المصاريف" },
    rows,
    columns: [
      { fr: "Date", ar: "التاريخ", of: ({ paidOn }) => paidOn },
      { fr: "Payé à", ar: "المستفيد", of: paidName },
      { fr: "Catégorie", ar: "الصنف", of: ({ category }, language) => nameIn(language, category) },
      { fr: "Montant", ar: "المبلغ", of: ({ amount }) => dirhams(amount) },
    ],
  });
});

on("GET", "/expenses/{expense_id}/", "expenses.see", (call) =>
  expenseRecord(call, expenseIn(call, call.path.expense_id)),
);

// The id is taken from the expense that was found, not straight from the path, so history is given
// only for an expense in the account's sight.
on("GET", "/expenses/{record_id}/history/", "expenses.see", (call) =>
  history(call, `expenses ${expenseIn(call, call.path.record_id).id}`),
);
