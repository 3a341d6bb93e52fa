/*
 * Holds the calls that change repairs: reporting, editing, deleting, moving between states, and
 * adding or removing notes, files and expenses. A route that names a repair first finds it through
 * `repairIn`, which keeps to the caller's sight, and then changes that object in place. Most of
 * them test its status before reading the body. Starting, completing, cancelling and reopening
 * also leave a note through `tell`, so the notes follow those steps. Completing a repair and
 * reporting one as already done share `readRepaired`.
 */
import type { RepairedBody } from "@/features/upkeep/data/repaired";
import { type Call, on } from "../server/calls";
import {
  choice,
  type FieldsOf,
  flag,
  oneOf,
  pastDay,
  place,
  read,
  readChanges,
  readReason,
  required,
  sentAs,
  storedFile,
  storedFiles,
  text,
} from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { inSight } from "../server/sight";
import { equipmentOf } from "../world/equipment";
import { payeesOf } from "../world/payees";
import { attach, type Details, noteOn, type Repair, repairsOf, report } from "../world/repairs";
import type { Words } from "../world/words";
import { now, today } from "../world/world";
import { expensesIn } from "./expenses";
import { isOpen, repairIn, repairRecord } from "./repairs";

const MOST_FILES = 10;
const TOO_MANY: Words = { fr: `${MOST_FILES} fichiers au plus.`, ar: `${MOST_FILES} ملفات على الأكثر.` };
const TOO_EARLY: Words = {
  fr: "La réparation ne peut pas précéder le signalement.",
  ar: "لا يمكن أن يسبق الإصلاح التبليغ.",
};

/**
 * Builds the refusal without throwing it. The callers write `throw` themselves, so the type
 * checker knows that the code after it runs with an allowed status.
 */
const wrongState = () =>
  new Refusal(409, "REPAIR_STATUS_INVALID", {
    fr: "L’état de ce problème ne le permet plus.",
    ar: "حالة هذا المشكل لم تعد تسمح بذلك.",
  });

/**
 * Made anew for each call, because the buildings and equipment on offer depend on the caller and
 * the latest day on the world's today. Reporting reads these fields through `read` and editing
 * through `readChanges`, so a field added here reaches both.
 */
const detailsOf = (call: Call) =>
  ({
    title: required(text(200)),
    description: text(5000),
    building: sentAs("building_id", place(call)),
    location: text(200),
    equipment: sentAs("equipment_id", oneOf(inSight(call, equipmentOf(call.world)))),
    reportedOn: sentAs("reported_on", required(pastDay(today(call.world)))),
    isUrgent: sentAs("is_urgent", flag),
  }) satisfies FieldsOf<Details>;

/**
 * Neither the payee nor the name is required by itself. That at least one must be there is checked
 * by the callers.
 */
const repairedOf = ({ world }: Call) => ({
  repairedOn: sentAs("repaired_on", required(pastDay(today(world)))),
  payee: sentAs("repaired_by_payee_id", oneOf(payeesOf(world))),
  name: sentAs("repaired_by_name", text(200)),
});

/** When and by whom, as a completion says it. */
function readRepaired(call: Call<string, keyof RepairedBody>, reportedOn: string) {
  const { repairedOn, ...repairer } = read(call.body, repairedOf(call));
  // A repair on the day of the report is accepted, but an earlier one isn't. Either a known payee
  // or a plain name is enough to say who did it.
  check({
    repaired_on: repairedOn < reportedOn && TOO_EARLY,
    repaired_by: !repairer.payee && !repairer.name && REQUIRED,
  });
  return { repairedOn, repairer };
}

/** The notes of a problem tell each of its steps, and why it was taken. */
function tell(call: Call, repair: Repair, label: Words, reason?: string): void {
  // Without a reason the note is just the label, since `filter` drops the empty part and no colon
  // is added. French puts a space before the colon, so a reason "doublon" gives "Annulé :
  // doublon".
  const body = [label[call.language], reason].filter(Boolean).join(call.language === "fr" ? " : " : ": ");
  noteOn(call.world, repair, { body, kind: "STATUS", account: call.session.account });
}

on("POST", "/repairs/", "repairs.create", (call) => {
  const { world, body, session } = call;
  const {
    status,
    attachment_file_ids: files,
    ...details
  } = read(body, {
    ...detailsOf(call),
    status: choice(["OPEN", "IN_PROGRESS", "DONE"]),
    attachment_file_ids: storedFiles(call),
  });
  check({ attachment_file_ids: files.length > MOST_FILES && TOO_MANY });
  // A problem reported as already DONE must say when and by whom, like one completed later. This
  // is read before `report`, so a refusal here leaves no new repair behind.
  const repaired = status === "DONE" ? readRepaired(call, details.reportedOn) : null;
  const repair = report(world, {
    ...details,
    status: status ?? "OPEN",
    repairedOn: repaired?.repairedOn ?? null,
    repairer: repaired?.repairer ?? null,
    reportedBy: session.account.name,
    inSupportSession: session.account.isSupport,
  });
  // Files are attached after `report`, because they need the repair it returns.
  for (const file of files) attach(world, repair, file, session.account.name);
  return repairRecord(call, repair);
});

on("PATCH", "/repairs/{repair_id}/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "CANCELLED") throw wrongState();
  // The defaults stand in for fields left undefined by `readChanges`, so the checks see the repair
  // as it would be after the change. A null that was sent isn't replaced by a default.
  const {
    repairedOn = repair.repairedOn,
    payee = repair.repairer?.payee ?? null,
    name = repair.repairer?.name ?? "",
    ...details
  } = readChanges(call.body, { ...detailsOf(call), ...repairedOf(call) });
  const { reportedOn = repair.reportedOn } = details;
  const done = repair.status === "DONE";
  // Tested on the merged values, so moving the report day alone can fail: a repair done on 5 March
  // can't have its report moved to 8 March. These rules hold for a DONE repair; in the other
  // states the fields aren't used.
  check({
    repaired_on: done && repairedOn && repairedOn < reportedOn && TOO_EARLY,
    repaired_by_payee_id: done && !payee && !name && REQUIRED,
  });
  // When the repair isn't done, the last argument is false, which `Object.assign` ignores. A
  // repair day or repairer sent for an open problem is therefore dropped.
  Object.assign(repair, details, done && { repairedOn, repairer: { payee, name } });
  return repairRecord(call, repair);
});

on("DELETE", "/repairs/{repair_id}/", "repairs.delete", (call) => {
  const repairs = repairsOf(call.world);
  // `indexOf` compares by identity, so `repairIn` has to return the very object held in this list.
  // With a copy it would give -1, and `splice` would remove the last repair instead.
  repairs.splice(repairs.indexOf(repairIn(call)), 1);
});

on("POST", "/repairs/{repair_id}/start/", "repairs.change", (call) => {
  const repair = repairIn(call);
  // Stricter than `isOpen`: a repair already IN_PROGRESS can't be started a second time.
  if (repair.status !== "OPEN") throw wrongState();
  repair.status = "IN_PROGRESS";
  tell(call, repair, { fr: "Réparation commencée", ar: "بدأ الإصلاح" });
});

on("POST", "/repairs/{repair_id}/complete/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (!isOpen(repair)) throw wrongState();
  // `readRepaired` runs before `Object.assign` does, so a refused body leaves the repair as it
  // was, still open and without a note.
  Object.assign(repair, readRepaired(call, repair.reportedOn), { status: "DONE" });
  tell(call, repair, { fr: "Problème réparé", ar: "أُصلح المشكل" });
});

on("POST", "/repairs/{repair_id}/cancel/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (!isOpen(repair)) throw wrongState();
  // Read ahead of the three changes below, so that a failure here can't leave the repair half
  // cancelled.
  const reason = readReason(call);
  repair.cancelReason = reason;
  repair.cancelledAt = now(call.world);
  repair.status = "CANCELLED";
  tell(call, repair, { fr: "Annulé", ar: "أُلغي" }, reason);
});

on("POST", "/repairs/{repair_id}/reopen/", "repairs.change", (call) => {
  const repair = repairIn(call);
  // The reverse of the other steps: just DONE and CANCELLED can be reopened.
  if (isOpen(repair)) throw wrongState();
  const reason = readReason(call);
  // Either closed state may lead here, so the marks of both are cleared: the day of the repair and
  // the cancellation.
  Object.assign(repair, { status: "OPEN", repairedOn: null, cancelledAt: null, cancelReason: null });
  tell(call, repair, { fr: "Rouvert", ar: "أُعيد فتحه" }, reason);
});

on("POST", "/repairs/{repair_id}/notes/", "repairs.change", (call) => {
  const repair = repairIn(call);
  const { body } = read(call.body, { body: required(text(2000)) });
  noteOn(call.world, repair, { body, kind: "NOTE", account: call.session.account });
});

on("POST", "/repairs/{repair_id}/attachments/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "CANCELLED") throw wrongState();
  const { file_id: file } = read(call.body, { file_id: required(storedFile(call)) });
  // The new file isn't in the list yet, hence `>=`: a repair with 9 files takes one more, and one
  // with 10 refuses. Reporting counts the files it was sent, so there the test is `>`.
  check({ file_id: repair.files.length >= MOST_FILES && TOO_MANY });
  attach(call.world, repair, file, call.session.account.name);
  remember(call, { summary: file.name });
});

on("DELETE", "/repairs/{repair_id}/attachments/{attachment_id}/", "repairs.change", (call) => {
  const repair = repairIn(call);
  const gone = itemIn(repair.files, call.path.attachment_id);
  // Puts a new array in place of the old one, so an array taken from `repair.files` earlier still
  // holds the removed file.
  repair.files = repair.files.filter((file) => file !== gone);
  remember(call, { summary: gone.file.name });
});

on("POST", "/repairs/{repair_id}/expenses/", "repairs.change", (call) => {
  const repair = repairIn(call);
  if (repair.status === "CANCELLED") throw wrongState();
  const { expense_id: expense } = read(call.body, { expense_id: required(oneOf(expensesIn(call))) });
  // Looks through the repairs of the whole world, not just those in sight. An expense tied to a
  // repair the caller can't see is refused too, which keeps its amount from counting for two
  // problems.
  const other = repairsOf(call.world).find((each) => each !== repair && each.expenses.includes(expense));
  if (other) {
    throw new Refusal(409, "EXPENSE_ALREADY_LINKED", {
      fr: "Cette dépense compte déjà pour un autre problème.",
      ar: "هذا المصروف محسوب على مشكل آخر.",
    });
  }
  // Linking an expense again to the same repair changes nothing and isn't refused.
  if (!repair.expenses.includes(expense)) repair.expenses.push(expense);
});

on("DELETE", "/repairs/{repair_id}/expenses/{expense_id}/", "repairs.change", (call) => {
  const repair = repairIn(call);
  const gone = itemIn(repair.expenses, call.path.expense_id);
  repair.expenses = repair.expenses.filter((expense) => expense !== gone);
});
