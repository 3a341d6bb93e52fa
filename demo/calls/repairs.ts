import { type Call, on } from "../server/calls";
import { oneOf, read, readReason, required } from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { alreadyCancelled, Refusal } from "../server/refusal";
import { repairsOf } from "../world/repairs";
import { now } from "../world/world";
import { expensesIn } from "./expenses";

on("GET", "/repairs/summary/", "repairs.see", ({ world }) => {
  const open = repairsOf(world).filter(({ status }) => status === "OPEN" || status === "IN_PROGRESS");
  return { in_progress: open.length, urgent_in_progress: open.filter(({ isUrgent }) => isUrgent).length };
});

const repairIn = ({ world, path }: Call<"{repair_id}">) => itemIn(repairsOf(world), path.repair_id);

on("GET", "/repairs/{repair_id}/", "repairs.see", (call) => {
  const { id, title, building } = repairIn(call);
  return { id, title, building: building && { id: building.id, name: building.name } };
});

on("POST", "/repairs/{repair_id}/expenses/", "repairs.change", (call) => {
  const repair = repairIn(call);
  const { expense_id: expense } = read(call.body, { expense_id: required(oneOf(expensesIn(call))) });
  if (!repair.expenses.includes(expense)) repair.expenses.push(expense);
  remember(call, `repairs ${repair.id}`, { fr: "Dépense liée", ar: "رُبط المصروف" });
});

on("POST", "/repairs/{repair_id}/cancel/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "CANCELLED" || repair.status === "DONE") throw alreadyCancelled();
  repair.cancelReason = readReason(call);
  repair.cancelledAt = now(call.world);
  repair.status = "CANCELLED";
  remember(call, `repairs ${repair.id}`, { fr: "Annulé", ar: "أُلغي" }, repair.cancelReason);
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
