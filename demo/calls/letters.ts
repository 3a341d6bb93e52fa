/*
 * Makes reminder letters, for one unit at once or for many in a job. Both routes pair units with
 * their arrears, hand the pairs to the same letter maker and note each unit in the world's book of
 * letters. The single route refuses a unit that owes nothing or has no owner, while the batch
 * leaves such units out and reports those that owe but have no owner.
 */
import { storeFile } from "../papers/files";
import { reminderLetters } from "../papers/letters";
import { on } from "../server/calls";
import { choice, language, read, required, text } from "../server/fields";
import { startJob } from "../server/jobs";
import { Refusal } from "../server/refusal";
import { visibleUnit, visibleUnits } from "../server/sight";
import { arrearsOf, followed } from "../world/arrears";
import { lettersOf } from "../world/reminders";
import type { Unit } from "../world/unit";
import { today, type World } from "../world/world";

/**
 * Asks only for the unit, so the pairs can be passed as they are. New letters go to the front of
 * the book, in the order in which they are printed.
 */
const remembered = (world: World, units: readonly { unit: Unit }[]) =>
  lettersOf(world).unshift(...units.map(({ unit }) => ({ unit, madeOn: today(world) })));

on("POST", "/units/{unit_id}/reminder-letter/", "reminders.see", (call) => {
  const { world } = call;
  const unit = visibleUnit(call, call.path.unit_id);
  // Debt is a negative balance, so a balance of exactly 0 is refused too.
  if (unit.ledger.balance >= 0) {
    throw new Refusal(409, "UNIT_OWES_NOTHING", {
      fr: "Ce lot ne doit rien : il n’y a pas de lettre à faire.",
      ar: "هذه الوحدة غير مدينة: لا حاجة إلى رسالة.",
    });
  }
  if (!unit.owners.length) {
    throw new Refusal(409, "UNIT_HAS_NO_MAIN_CONTACT", {
      fr: "Ce lot n’a pas de contact principal.",
      ar: "ليس لهذه الوحدة جهة اتصال رئيسية.",
    });
  }
  const addressed = [{ unit, arrears: arrearsOf(world, unit, followed(world)) }];
  const how = { language: call.body.language("language") };
  remembered(world, addressed);
  return {
    file_id: storeFile(world, reminderLetters(world, addressed, how), call.session.account.staffId).id,
  };
});

on("POST", "/reminder-letters/batch/", "reminders.see", (call) => {
  const { world } = call;
  const asked = read(call.body, {
    selection: required(choice(["TODAY", "ALL"])),
    language,
    order: required(choice(["BUILDING_REFERENCE", "DEBT"])),
    message: text(500),
  });
  const known = followed(world);
  // TODAY takes the units whose reminder is due, ALL those with any debt. Debt is a positive
  // number here, unlike the balance of the ledger.
  const wanted = visibleUnits(call)
    .map((unit) => ({ unit, arrears: arrearsOf(world, unit, known) }))
    .filter(({ arrears }) => (asked.selection === "TODAY" ? arrears.due : arrears.debt > 0));
  // Splits the wanted units in two: those with an owner get a letter, the others are listed as
  // skipped further down.
  const addressed = wanted.filter(({ unit }) => unit.owners.length);
  if (!addressed.length) {
    throw new Refusal(409, "NOTHING_TO_PRINT", {
      fr: "Aucune lettre à imprimer : aucun lot ne correspond.",
      ar: "لا توجد رسالة للطباعة: لا وحدة مطابقة.",
    });
  }
  // The largest debt first: 200, 900 and 500 are printed as 900, 500, 200. For the other order the
  // units stay as visibleUnits gave them.
  if (asked.order === "DEBT") addressed.sort((one, other) => other.arrears.debt - one.arrears.debt);
  const skipped = wanted
    .filter(({ unit }) => !unit.owners.length)
    .map(({ unit: { id, reference } }) => ({ unit_id: id, reference, code: "UNIT_HAS_NO_MAIN_CONTACT" }));
  // Passed to the job as a function, so the letters enter the book when the job calls it and not
  // when it is asked for.
  const make = () => {
    remembered(world, addressed);
    return reminderLetters(world, addressed, asked);
  };
  // Counts only the letters to print: of 12 wanted units with 2 lacking an owner, 10 are produced
  // and 2 skipped.
  const total = addressed.length;
  return { job_id: startJob(call, make, { total, outcome: { produced: total, skipped } }).id };
});
