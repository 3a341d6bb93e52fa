/*
 * Shows the state of the small cash, lists its movements, and records, reads and cancels the
 * withdrawals that feed it. Movements merge two sources, withdrawals coming in and cash expenses
 * going out, into one row shape. Only withdrawals are written here, and nothing is removed:
 * cancelling marks the record, and smallCashOf is asked for the balance at each need.
 */
import type { SmallCashMovement, SmallCashWithdrawal } from "@/features/expenses/data/smallCash";
import { WHOLE_BOOKS } from "@/shell/permissions";
import { fileRecord } from "../papers/files";
import { on } from "../server/calls";
import { amount, pastDay, read, readReason, required, sentAs, storedFile, text } from "../server/fields";
import { cancellable, itemIn, paged } from "../server/lists";
import { Refusal } from "../server/refusal";
import { type Expense, paidName } from "../world/expenses";
import { decimal } from "../world/money";
import { cashExpensesOf, smallCashOf, type Withdrawal, withdrawalsOf } from "../world/smallCash";
import { nameIn } from "../world/words";
import { newId, today } from "../world/world";

on("GET", "/small-cash/", WHOLE_BOOKS, ({ world }) => {
  const { left, withdrawn, withdrawalCount, spent, expenseCount } = smallCashOf(world);
  return {
    left: decimal(left),
    as_of: today(world),
    withdrawn: decimal(withdrawn),
    withdrawal_count: withdrawalCount,
    spent: decimal(spent),
    expense_count: expenseCount,
  };
});

/**
 * A withdrawal has no status of its own: a null cancelReason reads as recorded, anything else as
 * cancelled. Cancelled ones stay in the list.
 */
const intoCash = (withdrawal: Withdrawal): SmallCashMovement => ({
  type: "WITHDRAWAL",
  id: withdrawal.id,
  date: withdrawal.withdrawnOn,
  amount: decimal(withdrawal.amount),
  status: withdrawal.cancelReason === null ? "RECORDED" : "CANCELLED",
  reference: withdrawal.reference,
  description: withdrawal.description,
  paid_to: null,
  category: null,
  has_paper: withdrawal.slip !== null,
});

on("GET", "/small-cash/movements/", WHOLE_BOOKS, ({ world, query, language }) => {
  // Defined inside the call because the category's name depends on the reader's language. Unlike a
  // withdrawal, an expense carries its own status.
  const outOfCash = (expense: Expense): SmallCashMovement => ({
    type: "EXPENSE",
    id: expense.id,
    date: expense.paidOn,
    amount: decimal(expense.amount),
    status: expense.status,
    reference: expense.reference,
    description: expense.description,
    paid_to: { name: paidName(expense) },
    category: { name: nameIn(language, expense.category) },
    has_paper: expense.proofs.length > 0,
  });
  // The sort below is stable and calls equal dates a tie, so the reversal decides the order within
  // a day. Withdrawals A then B and expense C, all of one day, come out as C, B, A.
  const movements = [...withdrawalsOf(world).map(intoCash), ...cashExpensesOf(world).map(outOfCash)];
  // Of one day, the last recorded comes first.
  movements.reverse().sort((one, other) => (one.date === other.date ? 0 : one.date < other.date ? 1 : -1));
  return paged(query, movements, (movement) => movement);
});

const record = ({ id, amount, slip }: Withdrawal): SmallCashWithdrawal => ({
  id,
  amount: decimal(amount),
  slip: slip && fileRecord(slip),
});

on("GET", "/small-cash/withdrawals/{withdrawal_id}/", WHOLE_BOOKS, ({ world, path }) =>
  record(itemIn(withdrawalsOf(world), path.withdrawal_id)),
);

on("POST", "/small-cash/withdrawals/", { code: "expenses.record", allBuildings: true }, (call) => {
  const { world, body } = call;
  // The keys are those of the stored Withdrawal, and sentAs names the field of the body where the
  // two differ, so the result can be spread straight into the record.
  const given = read(body, {
    withdrawnOn: sentAs("withdrawn_on", required(pastDay(today(world)))),
    amount: required(amount),
    reference: text(60),
    description: text(1000),
    slip: sentAs("slip_file_id", storedFile(call)),
  });
  // A null cancelReason marks the withdrawal as in force.
  const withdrawal: Withdrawal = { ...given, id: newId(world, "withdrawal"), cancelReason: null };
  withdrawalsOf(world).push(withdrawal);
  return record(withdrawal);
});

on("POST", "/small-cash/withdrawals/{withdrawal_id}/cancel/", "expenses.correct", (call) => {
  const withdrawal = cancellable(withdrawalsOf(call.world), call.path.withdrawal_id);
  const reason = readReason(call);
  const { left } = smallCashOf(call.world);
  // Cancelling takes the money back out of the cash, so what is left must cover it. With 300 left,
  // a withdrawal of 300 can be cancelled and one of 500 cannot.
  if (withdrawal.amount > left) {
    throw new Refusal(
      409,
      "SMALL_CASH_INSUFFICIENT",
      {
        fr: "L’argent de ce retrait est déjà dépensé. Annulez d’abord les dépenses qu’il a payées.",
        ar: "مال هذا السحب قد صُرف. ألغِ أولًا المصاريف التي أداها.",
      },
      { extra: { left: decimal(left) } },
    );
  }
  // This single field is the whole cancellation, written last so that a refusal changes nothing.
  withdrawal.cancelReason = reason;
});
