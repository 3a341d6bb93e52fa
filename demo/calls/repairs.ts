import { type Call, on } from "../server/calls";
import { readReason } from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { alreadyCancelled, Refusal } from "../server/refusal";
import { repairsOf } from "../world/repairs";
import { now } from "../world/world";

on("GET", "/repairs/summary/", "repairs.see", ({ world }) => {
  const open = repairsOf(world).filter(({ status }) => status === "OPEN" || status === "IN_PROGRESS");
  return { in_progress: open.length, urgent_in_progress: open.filter(({ isUrgent }) => isUrgent).length };
});

const repairIn = ({ world, path }: Call<"{repair_id}">) => itemIn(repairsOf(world), path.repair_id);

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
