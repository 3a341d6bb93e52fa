/*
 * Serves the money that payees gave back: a list with its total, a single record, recording and
 * cancelling. Reads and cancelling look only at the refunds in sight of the call, while a new
 * refund is appended to the world's own list. A refund stands as long as its cancelReason is null,
 * and that one test decides its status, whether it enters the total, and how much of an expense
 * may still be given back. Amounts stay numbers inside the world and pass through decimal on the
 * way out.
 */
import type { SupplierRefund } from "@/features/expenses/data/supplierRefunds";
import { fileRecord } from "../papers/files";
import { type Call, on } from "../server/calls";
import {
  amount,
  choice,
  oneOf,
  pastDay,
  place,
  read,
  readReason,
  required,
  sentAs,
  storedFile,
  text,
} from "../server/fields";
import { cancellable, found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { check, REQUIRED } from "../server/refusal";
import { inSight } from "../server/sight";
import { categoriesOf } from "../world/categories";
import type { Expense } from "../world/expenses";
import { decimal, sum } from "../world/money";
import { type PayeeRefund, payeeRefundsOf } from "../world/payeeRefunds";
import { payeesOf } from "../world/payees";
import { nameIn } from "../world/words";
import { newId, today, type World } from "../world/world";
import { expensesIn } from "./expenses";

const refundsIn = (call: Call) => inSight(call, payeeRefundsOf(call.world));

/**
 * The reason doubles as the mark of cancellation, so there is no separate status to keep in step
 * with it.
 */
const isStanding = ({ cancelReason }: PayeeRefund) => cancelReason === null;

const listed = ({ language }: Pick<Call, "language">, refund: PayeeRefund) => ({
  id: refund.id,
  payee: { name: refund.payee.name },
  received_on: refund.receivedOn,
  category: { name: nameIn(language, refund.category) },
  amount: decimal(refund.amount),
  status: isStanding(refund) ? ("RECORDED" as const) : ("CANCELLED" as const),
});

const record = (call: Call, refund: PayeeRefund): SupplierRefund => {
  const { expense, creditNote } = refund;
  return {
    ...listed(call, refund),
    method: refund.method,
    reference: refund.reference,
    building: nameOnly(refund.building?.name),
    collection: nameOnly(refund.collection?.name),
    description: refund.description,
    expense: expense && { id: expense.id, amount: decimal(expense.amount), paid_on: expense.paidOn },
    credit_note: creditNote && fileRecord(creditNote),
    cancellation_reason: refund.cancelReason,
  };
};

on("GET", "/payee-refunds/", "expenses.see", (call) => {
  const rows = found(call.query, refundsIn(call).toReversed(), {
    search: ({ payee, category, reference }) => [payee.name, category.name, reference],
    orders: { received_on: ({ receivedOn }) => receivedOn },
  });
  // Cancelled refunds stay in the rows but add nothing: 300 standing and 200 cancelled give a
  // total of 300. The sum runs over everything found, before paged is called.
  const total = sum(rows.filter(isStanding), (refund) => refund.amount);
  return {
    ...paged(call.query, rows, (refund) => ({
      ...listed(call, refund),
      has_credit_note: refund.creditNote !== null,
    })),
    summary: { total_recorded: decimal(total) },
  };
});

on("GET", "/payee-refunds/{refund_id}/", "expenses.see", (call) =>
  record(call, itemIn(refundsIn(call), call.path.refund_id)),
);

/** What of an expense was not given back yet. */
const leftOf = (world: World, expense: Expense) =>
  expense.amount -
  sum(payeeRefundsOf(world), (refund) =>
    refund.expense === expense && isStanding(refund) ? refund.amount : 0,
  );

/** What the money is for, where no expense tells it. */
function readPurpose(call: Call<string, "category_id" | "building_id">) {
  return read(call.body, {
    category: sentAs("category_id", required(oneOf(categoriesOf(call.world)))),
    building: sentAs("building_id", place(call)),
  });
}

on("POST", "/payee-refunds/", "expenses.record", (call) => {
  const { world } = call;
  const sent = read(call.body, {
    payee: sentAs("payee_id", required(oneOf(payeesOf(world)))),
    amount: required(amount),
    receivedOn: sentAs("received_on", required(pastDay(today(world)))),
    method: required(choice(["TRANSFER", "CHEQUE"])),
    reference: text(60),
    description: required(text(1000)),
    expense: sentAs("expense_id", oneOf(expensesIn(call).filter(({ status }) => status !== "CANCELLED"))),
    creditNote: sentAs("credit_note_file_id", storedFile(call)),
  });
  const { expense } = sent;
  // A refund tied to an expense takes over its category and building. readPurpose runs only
  // without one, so category_id is required only then.
  const { category, building } = expense ?? readPurpose(call);
  // leftOf counts the standing refunds of the whole world, not just those in sight. An expense of
  // 1000 with 300 given back and a cancelled refund of 200 leaves 700, so 700 passes and 701 is
  // refused. This must come before the push, or the new refund would count against itself.
  check({
    reference: sent.method === "CHEQUE" && !sent.reference && REQUIRED,
    expense_id: expense !== null &&
      expense.payee !== sent.payee && {
        fr: "Cette dépense n’est pas à ce fournisseur.",
        ar: "هذا المصروف ليس لهذا المورد.",
      },
    amount: expense !== null &&
      sent.amount > leftOf(world, expense) && {
        fr: "C’est plus que ce que la dépense a coûté.",
        ar: "هذا أكثر مما كلّفه المصروف.",
      },
  });
  const refund: PayeeRefund = {
    id: newId(world, "payee-refund"),
    ...sent,
    category,
    building,
    collection: expense?.collection ?? null,
    cancelReason: null,
  };
  payeeRefundsOf(world).push(refund);
  return record(call, refund);
});

on("POST", "/payee-refunds/{refund_id}/cancel/", "expenses.correct", (call) => {
  const refund = cancellable(refundsIn(call), call.path.refund_id);
  // Setting the reason is the whole cancellation. The refund stays in the list, but leftOf stops
  // counting it, so the same amount of its expense can be given back again.
  refund.cancelReason = readReason(call);
});
