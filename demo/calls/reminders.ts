import { reminderLetter } from "../papers/accounts";
import { storeFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { found, paged } from "../server/lists";
import { Refusal } from "../server/refusal";
import { maySee, visibleUnit, visibleUnits } from "../server/sight";
import type { OpenItem } from "../world/ledger";
import { decimal, sum } from "../world/money";
import {
  arrearsOf,
  followed,
  followUpNotes,
  itemLabel,
  type Reminder,
  reminderPolicy,
  remindersOf,
} from "../world/reminders";
import type { Unit } from "../world/unit";
import { nameIn } from "../world/words";
import { today } from "../world/world";

const lastReminder = (reminder: Reminder | undefined) =>
  reminder ? { given_on: reminder.givenOn, method: reminder.method, recorded_by: reminder.recordedBy } : null;

const itemKind = (kind: string) => (kind === "YEAR" ? "YEARLY" : kind);

const oldest = ([first]: readonly OpenItem[]) =>
  first ? { kind: itemKind(first.line.kind), year: first.line.year } : null;

const yearsOf = (items: readonly OpenItem[]) => items.filter(({ line }) => line.year !== null).length;

const searchable = ({ reference, owners }: Unit) =>
  [reference, ...owners.flatMap(({ name, phone }) => [name, phone ?? ""])].join(" ");

on("GET", "/arrears/", "reminders.see", (call) => {
  const { world, query } = call;
  const known = followed(world);
  const units = visibleUnits(call);
  const owing = units
    .filter(({ ledger }) => ledger.balance < 0)
    .map((unit) => ({ unit, ...arrearsOf(world, unit, known) }));
  const due = owing.filter((row) => row.due);
  const covered = owing.filter((row) => row.covered);
  const asked = query.flag("covered_by_waiting_cheques")
    ? covered
    : query.text("view") === "all"
      ? owing
      : due;
  const rows = found(query, asked, {
    search: ({ unit }) => searchable(unit),
    orders: { debt: ({ debt }) => debt },
  });
  const total = (list: typeof owing) => decimal(sum(list, ({ debt }) => debt));
  return {
    ...paged(query, rows, ({ unit, debt, due: isDue, nextDueOn, items, reminder, cheques }) => ({
      unit: { id: unit.id, reference: unit.reference, is_active: unit.isActive },
      main_contact: unit.owners[0] ? { name: unit.owners[0].name, phone: unit.owners[0].phone } : null,
      debt: decimal(debt),
      due: isDue,
      next_due_on: nextDueOn,
      oldest_unpaid: oldest(items),
      unpaid_years: yearsOf(items),
      last_reminder: lastReminder(reminder),
      waiting_cheques_count: cheques.length,
      waiting_cheques_total: decimal(sum(cheques, ({ amount }) => amount)),
    })),
    summary: {
      debt_due_today: total(due),
      units_due_today: due.length,
      total_debt: total(owing),
      units_owing: owing.length,
      active_units: units.filter(({ isActive }) => isActive).length,
      units_covered: covered.length,
    },
  };
});

on("GET", "/units/{unit_id}/arrears/", "reminders.see", (call) => {
  const { world, path, language } = call;
  const unit = visibleUnit(call, path.unit_id);
  const { debt, due, reason, nextDueOn, items, reminder, cheques } = arrearsOf(world, unit, followed(world));
  const [contact] = unit.owners;
  const given = remindersOf(world).filter((each) => each.unit === unit && !each.cancelledAt);
  const { intervalDays, minimumDebt } = reminderPolicy(world);
  return {
    unit: {
      id: unit.id,
      reference: unit.reference,
      building: unit.building && { name: unit.building.name },
      unit_type: nameIn(language, unit.type),
      floor: unit.floor,
      attached_to: unit.attachedTo?.reference ?? null,
      is_active: unit.isActive,
    },
    main_contact: contact
      ? {
          name: contact.name,
          contact_person: contact.contactPerson,
          phone: contact.phone,
          lives_abroad: contact.livesAbroad === true,
        }
      : null,
    debt: decimal(debt),
    oldest_unpaid: oldest(items),
    unpaid_years: yearsOf(items),
    due,
    due_reason: reason,
    policy: { interval_days: intervalDays, minimum_debt: decimal(minimumDebt) },
    next_due_on: nextDueOn,
    as_of: today(world),
    last_reminder: lastReminder(reminder),
    reminder_count_total: given.length,
    reminders_this_year: given.filter(({ givenOn }) => givenOn.slice(0, 4) === today(world).slice(0, 4))
      .length,
    open_items: items.map(({ line, paid, left }) => ({
      kind: itemKind(line.kind),
      year: line.year,
      label: itemLabel(line.kind, line.year)[language],
      date: line.date,
      owed: decimal(-line.amount),
      paid: decimal(paid),
      left: decimal(left),
    })),
    waiting_cheques: cheques.map((cheque) => ({
      payment_id: cheque.id,
      bank: cheque.bank,
      reference: cheque.reference,
      received_on: cheque.receivedOn,
      cheque_date: cheque.chequeDate,
      amount: decimal(cheque.amount),
    })),
  };
});

const named = (name: string | null) => (name ? { name } : null);

const record = (reminder: Reminder) => ({
  id: reminder.id,
  unit_id: reminder.unit.id,
  unit: { reference: reminder.unit.reference },
  main_contact: named(reminder.unit.owners[0]?.name ?? null),
  method: reminder.method,
  given_on: reminder.givenOn,
  note: reminder.note || null,
  status: reminder.cancelledAt ? "CANCELLED" : "RECORDED",
  debt_on_record: decimal(reminder.debt),
  recorded_by: named(reminder.recordedBy),
  recorded_in_support_session: reminder.inSupportSession,
  cancelled_at: reminder.cancelledAt,
  cancelled_by: named(reminder.cancelledBy),
  cancellation_reason: reminder.cancelReason,
});

function mostActive(reminders: readonly Reminder[]) {
  const counts = new Map<string, number>();
  for (const { recordedBy } of reminders) counts.set(recordedBy, (counts.get(recordedBy) ?? 0) + 1);
  const [top] = [...counts].sort(([, one], [, other]) => other - one);
  return top ? { name: top[0], count: top[1] } : null;
}

on("GET", "/reminders/", "reminders.see", (call) => {
  const { query, world } = call;
  const seen = remindersOf(world).filter(({ unit }) => maySee(call, unit));
  const all = found(query, seen, {
    search: ({ unit, note }) => `${searchable(unit)} ${note}`,
    orders: { given_on: ({ givenOn }) => givenOn },
  });
  const cancelled = all.filter(({ cancelledAt }) => cancelledAt);
  const recorded = all.filter(({ cancelledAt }) => !cancelledAt);
  const status = query.text("status");
  return {
    ...paged(query, status === "CANCELLED" ? cancelled : status === "RECORDED" ? recorded : all, record),
    summary: {
      count: all.length,
      unit_count: new Set(all.map(({ unit }) => unit)).size,
      by_status: { all: all.length, recorded: recorded.length, cancelled: cancelled.length },
      top_recorder: mostActive(recorded),
    },
  };
});

function timeline(call: Call, unit: Unit) {
  const reminders = remindersOf(call.world).flatMap((reminder) =>
    reminder.unit === unit
      ? [{ kind: "REMINDER", day: reminder.givenOn, reminder: record(reminder), note: null }]
      : [],
  );
  const notes = followUpNotes(call.world).flatMap((note) =>
    note.unit === unit
      ? [
          {
            kind: "NOTE",
            day: note.writtenOn,
            reminder: null,
            note: {
              id: note.id,
              body: note.body,
              status: note.withdrawnAt ? "WITHDRAWN" : "ACTIVE",
              written_by: named(note.writtenBy),
              written_in_support_session: note.inSupportSession,
              withdrawn_at: note.withdrawnAt,
              withdrawal_reason: note.withdrawReason,
            },
          },
        ]
      : [],
  );
  return [...reminders, ...notes].sort((one, other) => (one.day < other.day ? 1 : -1));
}

on("GET", "/units/{unit_id}/timeline/", "reminders.see", (call) => {
  const entries = timeline(call, visibleUnit(call, call.path.unit_id));
  const kind = call.query.text("kind");
  const count = (wanted: string) => entries.filter((entry) => entry.kind === wanted).length;
  return {
    ...paged(
      call.query,
      entries.filter((entry) => !kind || entry.kind === kind),
      (entry) => entry,
    ),
    summary: { all: entries.length, reminders: count("REMINDER"), papers: 0, notes: count("NOTE") },
  };
});

on("POST", "/units/{unit_id}/reminder-letter/", "reminders.see", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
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
  const language = call.body.language();
  return { file_id: storeFile(call.world, reminderLetter(call.world, unit, language)).id };
});
