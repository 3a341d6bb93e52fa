import { type Call, on } from "../server/calls";
import { failsAny, notFound, Refusal, wrongFields } from "../server/refusal";
import { alreadyCancelled, cancelMoney, cashMoney, readReason } from "../world/corrections";
import { expensesOf } from "../world/expenses";
import { cancelOwnerRefund, ownerRefundsOf, payeeRefundsOf } from "../world/givenBack";
import { pastDayTest } from "../world/handover";
import { remember } from "../world/history";
import { repairsOf } from "../world/repairs";
import { visibleMoney } from "../world/sight";
import { withdrawalsOf } from "../world/smallCash";
import { workersOf } from "../world/workers";
import { now, today } from "../world/world";

/** Records that are never erased: they are cancelled with a reason and stay to be seen. */
function cancellable<Item extends { id: string; cancelReason: string | null }>(
  items: readonly Item[],
  id: string,
): Item {
  const item = items.find((each) => each.id === id);
  if (!item) throw notFound();
  if (item.cancelReason !== null) throw alreadyCancelled();
  return item;
}

const CANCELLED = { fr: "Annulé", ar: "أُلغي" };

on("POST", "/expenses/{expense_id}/cancel/", "expenses.correct", (call) => {
  const expense = cancellable(expensesOf(call.world), call.path.expense_id);
  expense.cancelReason = readReason(call);
  expense.status = "CANCELLED";
  expense.cancelledAt = now(call.world);
  remember(call, `expenses ${expense.id}`, CANCELLED, expense.cancelReason);
});

on("POST", "/small-cash/withdrawals/{withdrawal_id}/cancel/", "expenses.correct", (call) => {
  const withdrawal = cancellable(withdrawalsOf(call.world), call.path.withdrawal_id);
  withdrawal.cancelReason = readReason(call);
});

on("POST", "/refunds/{refund_id}/cancel/", "payments.correct", (call) => {
  cancelOwnerRefund(cancellable(ownerRefundsOf(call.world), call.path.refund_id), readReason(call));
});

on("POST", "/payee-refunds/{refund_id}/cancel/", "expenses.correct", (call) => {
  const refund = cancellable(payeeRefundsOf(call.world), call.path.refund_id);
  refund.cancelReason = readReason(call);
});

function repairIn({ world, path }: Call<"{repair_id}">) {
  const repair = repairsOf(world).find(({ id }) => id === path.repair_id);
  if (!repair) throw notFound();
  return repair;
}

on("POST", "/repairs/{repair_id}/cancel/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "CANCELLED" || repair.status === "DONE") throw alreadyCancelled();
  repair.cancelReason = readReason(call);
  repair.cancelledAt = now(call.world);
  repair.status = "CANCELLED";
  remember(call, `repairs ${repair.id}`, CANCELLED, repair.cancelReason);
});

on("POST", "/repairs/{repair_id}/reopen/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "OPEN" || repair.status === "IN_PROGRESS") {
    throw new Refusal(409, "REPAIR_NOT_CLOSED", {
      fr: "Ce problème est déjà ouvert.",
      ar: "هذا المشكل مفتوح من قبل.",
    });
  }
  const reason = readReason(call);
  Object.assign(repair, {
    status: "OPEN",
    repairedOn: null,
    repairer: null,
    cancelledAt: null,
    cancelReason: null,
  });
  remember(call, `repairs ${repair.id}`, { fr: "Rouvert", ar: "أُعيد فتحه" }, reason);
});

function contributionIn(call: Call<"{contribution_id}">) {
  const { contribution_id } = call.path;
  const money = visibleMoney(call).find(({ id, collection }) => collection && id === contribution_id);
  if (!money) throw notFound();
  return money;
}

on("POST", "/contributions/{contribution_id}/cancel/", "contributions.correct", (call) => {
  cancelMoney(call, contributionIn(call));
});

on("POST", "/contributions/{contribution_id}/mark-cashed/", "contributions.record", (call) => {
  cashMoney(call, contributionIn(call));
});

on("POST", "/workers/{worker_id}/end/", "payees.change", (call) => {
  const { world, path, body } = call;
  const worker = workersOf(world).find(({ id }) => id === path.worker_id);
  if (!worker) throw notFound();
  const day = body.text("ended_on");
  const tests = {
    ended_on:
      pastDayTest(day, today(world)) ||
      (day < worker.startedOn && {
        fr: "Ce jour est avant le début du travail.",
        ar: "هذا اليوم قبل بداية العمل.",
      }),
  };
  if (failsAny(tests)) throw wrongFields(tests);
  worker.endedOn = day;
  remember(call, `workers ${worker.id}`, { fr: "Fin du travail", ar: "نهاية العمل" });
});
