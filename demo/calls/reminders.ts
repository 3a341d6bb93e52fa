/*
 * Lists, exports, records and cancels the reminders given to units. The list and the export share
 * one search and one status filter, so they select the same reminders. Recording for one unit or
 * for many reads the same fields through `readGiven`, asks `ineligible` about the unit and ends in
 * `given`, which notes the history and stores the reminder. Eligibility has to be settled before
 * `given` is called, since it doesn't ask again. Support staff are recorded as null instead of by
 * name.
 */
import type { ReminderBody, ReminderRecord } from "@/features/reminders/data/reminders";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { choice, flag, pastDay, read, readReason, required, text } from "../server/fields";
import { remember } from "../server/history";
import type { Query } from "../server/input";
import { cancellable, found, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { check, Refusal } from "../server/refusal";
import { inSight, visibleUnit, visibleUnits } from "../server/sight";
import { addDays } from "../world/days";
import { decimal, dirhams } from "../world/money";
import {
  type Given,
  ineligible,
  REMINDER_METHODS,
  type Reminder,
  recordReminder,
  remindersOf,
} from "../world/reminders";
import type { Unit } from "../world/unit";
import type { Words } from "../world/words";
import { now, today } from "../world/world";
import { searchable } from "./arrears";

export const reminderRecord = (reminder: Reminder): ReminderRecord => ({
  id: reminder.id,
  unit_id: reminder.unit.id,
  unit: { reference: reminder.unit.reference },
  main_contact: nameOnly(reminder.unit.owners[0]?.name),
  method: reminder.method,
  given_on: reminder.givenOn,
  note: reminder.note || null,
  status: reminder.cancelledAt ? "CANCELLED" : "RECORDED",
  debt_on_record: decimal(reminder.debt),
  recorded_by: nameOnly(reminder.recordedBy),
  recorded_in_support_session: reminder.recordedBy === null,
  cancelled_at: reminder.cancelledAt,
  cancelled_by: nameOnly(reminder.cancelledBy),
  cancellation_reason: reminder.cancelReason,
});

/**
 * Counts reminders by the recorder's name and returns the highest. Those made by support have no
 * name and are passed over, so the result is null when no named recorder is left. The sort is
 * stable, so in a tie the name met first wins: A, B, B and a null give B with 2.
 */
function mostActive(reminders: readonly Reminder[]) {
  const counts = new Map<string, number>();
  for (const { recordedBy } of reminders)
    if (recordedBy) counts.set(recordedBy, (counts.get(recordedBy) ?? 0) + 1);
  const [top] = [...counts].sort(([, one], [, other]) => other - one);
  return top ? { name: top[0], count: top[1] } : null;
}

const remindersIn = (call: Call) => inSight(call, remindersOf(call.world));

const searched = (call: Call) =>
  found(call.query, remindersIn(call), {
    // Notes are searched together with what `searchable` gives for the unit, the helper shared
    // with the arrears calls.
    search: ({ unit, note }) => [...searchable(unit), note],
    orders: { given_on: ({ givenOn }) => givenOn },
  });

/**
 * Without a status everything is kept. CANCELLED keeps the cancelled reminders, and any other
 * value keeps those that still stand.
 */
function withStatus(query: Query, reminders: readonly Reminder[]): Reminder[] {
  const status = query.text("status");
  return reminders.filter(
    ({ cancelledAt }) => !status || (status === "CANCELLED") === (cancelledAt !== null),
  );
}

on("GET", "/reminders/", "reminders.see", (call) => {
  const all = searched(call);
  // The summary is built from `all`, before the status filter, so its counts stay put when the
  // caller switches status. With 5 matches of which 2 are cancelled, it says 5, 3 and 2 even while
  // the page shows just the cancelled ones.
  const recorded = all.filter(({ cancelledAt }) => !cancelledAt);
  return {
    ...paged(call.query, withStatus(call.query, all), reminderRecord),
    summary: {
      count: recorded.length,
      unit_count: new Set(recorded.map(({ unit }) => unit)).size,
      by_status: { all: all.length, recorded: recorded.length, cancelled: all.length - recorded.length },
      top_recorder: mostActive(recorded),
    },
  };
});

/**
 * Keyed by the method type, so a method added there without words here fails to compile. The
 * export and the unit's history both take their words from this table.
 */
const WAYS: Record<Given["method"], Words> = {
  PHONE_CALL: { fr: "Appel téléphonique", ar: "مكالمة هاتفية" },
  WHATSAPP: { fr: "WhatsApp", ar: "واتساب" },
  PAPER_BY_HAND: { fr: "Lettre remise en main propre", ar: "رسالة سُلّمت باليد" },
  PAPER_BY_POST: { fr: "Lettre envoyée par la poste", ar: "رسالة أُرسلت بالبريد" },
  IN_PERSON: { fr: "De vive voix", ar: "شفهيًا" },
  OTHER: { fr: "Autre", ar: "طريقة أخرى" },
};

// Takes the search and the status from the query as the list does, but hands over the matching
// rows without paging them.
on("GET", "/reminders/export/", "reminders.see", (call) =>
  exportList(call, {
    title: { fr: "Relances", ar: "التذكيرات" },
    rows: withStatus(call.query, searched(call)),
    columns: [
      { fr: "Jour", ar: "اليوم", of: ({ givenOn }) => givenOn },
      { fr: "Lot", ar: "الوحدة", of: ({ unit }) => unit.reference },
      { fr: "Propriétaire", ar: "المالك", of: ({ unit }) => unit.owners[0]?.name },
      { fr: "Façon", ar: "الطريقة", of: ({ method }, language) => WAYS[method][language] },
      { fr: "Dette", ar: "الدين", of: ({ debt }) => dirhams(debt) },
      { fr: "Note", ar: "ملاحظة", of: ({ note }) => note },
    ],
  }),
);

const TOO_EARLY: Words = { fr: "Ce jour est à plus d’un an.", ar: "هذا اليوم قبل أكثر من سنة." };
const NOTE_MISSING: Words = { fr: "Dites comment la relance a été faite.", ar: "اذكر كيف تم التذكير." };

/**
 * Reads how and when a reminder was given, for the single and the bulk route alike. `pastDay`
 * limits the day towards the future, and the check below limits it towards the past.
 */
function readGiven({ world, body, session }: Call<string, keyof ReminderBody>): Given {
  const { account } = session;
  const { method, given_on, note } = read(body, {
    method: required(choice(REMINDER_METHODS)),
    given_on: required(pastDay(today(world))),
    note: text(500),
  });
  // The limit is 366 days back, and that day itself still passes: on 2025-03-10 the earliest
  // accepted day is 2024-03-09. The method OTHER says nothing by itself, so it needs a note.
  check({
    given_on: given_on < addDays(today(world), -366) && TOO_EARLY,
    note: method === "OTHER" && !note && NOTE_MISSING,
  });
  return { method, givenOn: given_on, note, recordedBy: account.isSupport ? null : account.name };
}

const REFUSED: Record<string, Words> = {
  UNIT_OWES_NOTHING: {
    fr: "Ce lot ne doit rien à cette date : il n’y a rien à relancer.",
    ar: "هذه الوحدة لا تدين بشيء في هذا التاريخ: لا شيء للتذكير.",
  },
  REMINDER_ALREADY_RECORDED: {
    fr: "Une relance de cette façon est déjà notée ce jour-là pour ce lot.",
    ar: "تذكير بهذه الطريقة مسجَّل بالفعل في ذلك اليوم لهذه الوحدة.",
  },
};
const UNKNOWN: Words = { fr: "Un des lots est introuvable.", ar: "إحدى الوحدات غير موجودة." };

/**
 * A code without its own words in `REFUSED`, such as UNIT_NOT_FOUND from the bulk route, gets the
 * words for a unit that wasn't found. The code itself is passed on unchanged.
 */
const refuse = (code: string) => new Refusal(409, code, REFUSED[code] ?? UNKNOWN);

/**
 * The caller must already have found the unit eligible for `how`. The history entry is filed under
 * the unit's id, not the reminder's, with the method as its summary.
 */
function given(call: Call, unit: Unit, how: Given): ReminderRecord {
  remember(call, { id: unit.id, summary: WAYS[how.method][call.language] });
  return reminderRecord(recordReminder(call.world, unit, how));
}

on("POST", "/units/{unit_id}/reminders/", "reminders.record", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const how = readGiven(call);
  // `ineligible` gives a code when the reminder may not be recorded and something falsy when it
  // may. It needs the method and the day too, because a refusal can depend on them.
  const code = ineligible(call.world, unit, how);
  if (code) throw refuse(code);
  return given(call, unit, how);
});

const MOST = 500;
const WRONG_COUNT: Words = { fr: `De 1 à ${MOST} lots à la fois.`, ar: `من 1 إلى ${MOST} وحدة في المرة.` };

on("POST", "/reminders/bulk/", "reminders.record", (call) => {
  const how = readGiven(call);
  const ids = call.body.texts("unit_ids");
  // An empty list is refused as well as one of more than 500 ids, while exactly 500 pass.
  check({ unit_ids: (!ids.length || ids.length > MOST) && WRONG_COUNT });
  const { skip_ineligible } = read(call.body, { skip_ineligible: flag });
  // Built from the units in the caller's sight, so an id outside it is reported as not found, just
  // like one that doesn't exist.
  const known = new Map(visibleUnits(call).map((unit) => [unit.id, unit]));
  // The whole list is judged before anything is recorded. That way the refusal below leaves no
  // part of the batch behind.
  const asked = ids.map((id) => {
    const unit = known.get(id);
    return { id, unit, code: unit ? ineligible(call.world, unit, how) : "UNIT_NOT_FOUND" };
  });
  const skipped = asked.flatMap(({ id, unit, code }) =>
    code ? [{ unit_id: id, reference: unit?.reference ?? "", code }] : [],
  );
  // Unless skipping was asked for, one ineligible unit refuses the batch with the code of the
  // first such unit. Of three units where one owes nothing, none is recorded without the flag.
  // With it, two are recorded and the third is listed under `skipped` with its code.
  if (skipped[0] && !skip_ineligible) throw refuse(skipped[0].code);
  return {
    recorded: asked.flatMap(({ unit, code }) => (unit && !code ? [given(call, unit, how)] : [])),
    skipped,
  };
});

on("POST", "/reminders/{reminder_id}/cancel/", "reminders.correct", (call) => {
  const reminder = cancellable(remindersIn(call), call.path.reminder_id);
  remember(call, { id: reminder.unit.id });
  // The reason is read before `cancelledAt` is set, so if reading it fails the reminder still
  // counts as recorded.
  reminder.cancelReason = readReason(call);
  reminder.cancelledAt = now(call.world);
  reminder.cancelledBy = call.session.account.isSupport ? null : call.session.account.name;
  return reminderRecord(reminder);
});
