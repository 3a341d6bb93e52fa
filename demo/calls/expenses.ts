import { on } from "../server/calls";
import { readReason } from "../server/fields";
import { remember } from "../server/history";
import { cancellable, found, paged } from "../server/lists";
import { expensesOf } from "../world/expenses";
import { payeeRefundsOf } from "../world/givenBack";
import { decimal } from "../world/money";
import { withdrawalsOf } from "../world/smallCash";
import { nameIn } from "../world/words";
import { now } from "../world/world";

on("GET", "/expenses/", "expenses.see", ({ world, query, language }) => {
  const collection = query.text("collection");
  const expenses = expensesOf(world).filter(
    (expense) => !collection || expense.collection?.id === collection,
  );
  const rows = found(query, expenses.toReversed(), { orders: { paid_on: ({ paidOn }) => paidOn } });
  return paged(query, rows, ({ id, amount, status, method, paidOn, category, payee, worker }) => ({
    id,
    amount: decimal(amount),
    status,
    method,
    paid_on: paidOn,
    category: { name: nameIn(language, category) },
    payee: payee && { name: payee.name },
    worker: worker && { name: worker.name },
  }));
});

on("POST", "/expenses/{expense_id}/cancel/", "expenses.correct", (call) => {
  const expense = cancellable(expensesOf(call.world), call.path.expense_id);
  expense.cancelReason = readReason(call);
  expense.status = "CANCELLED";
  expense.cancelledAt = now(call.world);
  remember(call, `expenses ${expense.id}`, { fr: "Annulé", ar: "أُلغي" }, expense.cancelReason);
});

on("POST", "/small-cash/withdrawals/{withdrawal_id}/cancel/", "expenses.correct", (call) => {
  const withdrawal = cancellable(withdrawalsOf(call.world), call.path.withdrawal_id);
  withdrawal.cancelReason = readReason(call);
});

on("POST", "/payee-refunds/{refund_id}/cancel/", "expenses.correct", (call) => {
  const refund = cancellable(payeeRefundsOf(call.world), call.path.refund_id);
  refund.cancelReason = readReason(call);
});
