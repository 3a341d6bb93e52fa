/*
 * Records, corrects and cancels expenses. A new expense and one entered again after a cancellation
 * share one path: the body is read and checked, then likely duplicates and the small cash are
 * looked at, and only then is the expense added to the world. Every refusal comes before that last
 * step, so a refused call leaves no expense behind. Cancelling keeps the expense, which is what
 * allows it to be entered again once.
 */
import type { ExpenseAgainBody } from "@/features/expenses/data/expenseDraft";
import { cashSlip } from "../papers/expenses";
import { fileRecord, type StoredFile, storeFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import {
  amount,
  choice,
  type FieldsOf,
  flag,
  oneOf,
  pastDay,
  place,
  read,
  readReason,
  required,
  sentAs,
  storedFile,
  storedFiles,
  text,
} from "../server/fields";
import { NEW, remember } from "../server/history";
import { cancellable } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { inSight, maySee, visibleCollections, visibleWorkers } from "../server/sight";
import { categoriesOf } from "../world/categories";
import { addProof, type Expense, type Spending, spend, spentAlike } from "../world/expenses";
import { decimal } from "../world/money";
import { payeesOf } from "../world/payees";
import { repairsOf } from "../world/repairs";
import { smallCashOf } from "../world/smallCash";
import { now, today } from "../world/world";
import { expenseIn, expenseRecord, expensesIn } from "./expenses";

const MOST_PROOFS = 10;
const TOO_MANY = { fr: `${MOST_PROOFS} pièces au plus.`, ar: `${MOST_PROOFS} وثائق على الأكثر.` };

/**
 * The choices are narrowed before the body is read: only active categories, and only the workers
 * and collections that the account may see. An id outside them cannot be picked.
 */
const spentOf = (call: Call) =>
  ({
    amount: required(amount),
    category: sentAs(
      "category_id",
      required(oneOf(categoriesOf(call.world).filter(({ isActive }) => isActive))),
    ),
    payee: sentAs("payee_id", oneOf(payeesOf(call.world))),
    worker: sentAs("worker_id", oneOf(visibleWorkers(call))),
    paidOn: sentAs("paid_on", required(pastDay(today(call.world)))),
    method: required(choice(["TRANSFER", "CHEQUE", "CASH"])),
    reference: text(60),
    building: sentAs("building_id", place(call)),
    invoice: sentAs("invoice_reference", text(60)),
    description: text(1000),
    collection: sentAs("collection_id", oneOf(visibleCollections(call))),
  }) satisfies FieldsOf<Omit<Spending, "recordedBy" | "inSupportSession" | "replaces">>;

/**
 * Turns the body into a spending and its proof files, and checks the rules that span several
 * fields. The author and the support mark come from the session.
 */
function readSpending(call: Call<string, keyof ExpenseAgainBody>, replaces: Expense | null) {
  const {
    proof_file_ids: added,
    carry_proofs: carriesProofs,
    ...spent
  } = read(call.body, { ...spentOf(call), proof_file_ids: storedFiles(call), carry_proofs: flag });
  // Proofs are carried over only when an expense is being replaced and the body asks for it. They
  // count towards the limit: 8 carried and 3 added make 11, which is refused.
  const carried = replaces && carriesProofs ? replaces.proofs.map(({ file }) => file) : [];
  const files: StoredFile[] = [...carried, ...added];
  const { payee, worker, method, reference } = spent;
  // Exactly one of payee and worker must be given: with both or neither, the two negations are
  // equal and the check fails. A cheque needs its reference, and only cash may come without a
  // proof.
  check({
    payee_id: !payee === !worker && REQUIRED,
    reference: method === "CHEQUE" && !reference && REQUIRED,
    proof_file_ids: files.length > MOST_PROOFS ? TOO_MANY : method !== "CASH" && !files.length && REQUIRED,
  });
  const { account } = call.session;
  const spending: Spending = {
    ...spent,
    recordedBy: account.name,
    inSupportSession: account.isSupport,
    replaces,
  };
  return { spending, files };
}

/**
 * Shared by both ways of recording; `replaces` is null for a first entry.
 */
function record(call: Call<string, keyof ExpenseAgainBody>, replaces: Expense | null = null) {
  const { world, body } = call;
  const { spending, files } = readSpending(call, replaces);
  // Only duplicates in the account's sight count, so the refusal never reveals an expense of a
  // building it may not see.
  const matches = inSight(call, spentAlike(world, spending));
  // The caller can send the same body again with `confirm_duplicate` to go past this refusal. The
  // small cash check below still applies.
  if (!body.flag("confirm_duplicate") && matches.length) {
    throw new Refusal(
      409,
      "EXPENSE_POSSIBLE_DUPLICATE",
      { fr: "Une dépense comme celle-ci existe déjà.", ar: "يوجد مصروف مثل هذا من قبل." },
      {
        extra: {
          matches: matches.map(({ paidOn, amount }) => ({ paid_on: paidOn, amount: decimal(amount) })),
        },
      },
    );
  }
  const { left } = smallCashOf(world);
  // Spending exactly what is left is allowed: with 500 left, 500 passes and 501 is refused.
  if (spending.method === "CASH" && spending.amount > left) {
    throw new Refusal(
      409,
      "SMALL_CASH_INSUFFICIENT",
      { fr: "Il n’y a pas assez d’argent en petite caisse.", ar: "لا يوجد ما يكفي في الصندوق الصغير." },
      // The small cash is the whole residence's.
      { extra: maySee(call, { building: null }) ? { left: decimal(left) } : {} },
    );
  }
  const expense = spend(world, spending, files);
  // What it was spent on stays as it was.
  for (const { expenses } of repairsOf(world)) {
    // The new expense joins each repair that lists the replaced one. The old one stays listed
    // there too.
    if (replaces && expenses.includes(replaces)) expenses.push(expense);
  }
  return expenseRecord(call, expense);
}

on("POST", "/expenses/", "expenses.record", (call) => record(call));

on("POST", "/expenses/{expense_id}/record-again/", "expenses.record", (call) => {
  const wrong = expenseIn(call, call.path.expense_id);
  // An expense already replaced is refused as well, so each one has at most one successor.
  if (wrong.status !== "CANCELLED" || wrong.replacedBy) {
    throw new Refusal(409, "EXPENSE_NOT_REPLACEABLE", {
      fr: "Seule une dépense annulée se ressaisit, et une seule fois.",
      ar: "لا يُعاد تسجيل إلا مصروف ملغى، ومرة واحدة فقط.",
    });
  }
  remember(call, { id: NEW });
  return record(call, wrong);
});

on("POST", "/expenses/{expense_id}/attachments/", "expenses.record", (call) => {
  const expense = expenseIn(call, call.path.expense_id);
  const { file_id: file } = read(call.body, { file_id: required(storedFile(call)) });
  // Tested before the file is added, hence "at least": with 9 proofs a tenth is accepted, with 10
  // it is refused.
  check({ file_id: expense.proofs.length >= MOST_PROOFS && TOO_MANY });
  addProof(call.world, expense, file);
});

// Asks only for the right to see, since the expense itself is not changed: a slip is made from it
// and stored as a new file under the caller's staff id.
on("POST", "/expenses/{expense_id}/cash-paper/", "expenses.see", (call) => {
  const expense = expenseIn(call, call.path.expense_id);
  return fileRecord(
    storeFile(
      call.world,
      cashSlip(call.world, expense, call.body.language("language")),
      call.session.account.staffId,
    ),
  );
});

on("POST", "/expenses/{expense_id}/cancel/", "expenses.correct", (call) => {
  const expense = cancellable(expensesIn(call), call.path.expense_id);
  // The reason is read first, so if it is refused the expense keeps its status.
  expense.cancelReason = readReason(call);
  expense.status = "CANCELLED";
  expense.cancelledAt = now(call.world);
});
