/*
 * Tells which units owe money and whether a reminder is due, as a list with totals and as the
 * follow-up of one unit. Both routes take a unit in the caller's sight, have its arrears worked
 * out from its ledger, and share the part of the answer that describes its standing. Debts are
 * positive in the answers, although the ledger holds them as negative amounts.
 */
import { on } from "../server/calls";
import { found, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { maySee, visibleUnit, visibleUnits } from "../server/sight";
import { type Arrears, arrearsOf, followed, itemLabel, reminderRule } from "../world/arrears";
import { yearOf } from "../world/days";
import { decimal, sum } from "../world/money";
import { remindersOf } from "../world/reminders";
import type { Unit } from "../world/unit";
import { nameIn } from "../world/words";
import { today } from "../world/world";

/**
 * Only this one kind goes by another name in the answer; the others pass unchanged.
 */
const itemKind = (kind: string) => (kind === "YEAR" ? "YEARLY" : kind);

/** What the list and the follow-up of one unit both tell. */
function standing({ debt, due, nextDueOn, items, reminder }: Arrears) {
  // Relies on the open items running from oldest to newest. With no open item there is no oldest
  // one, and null is told.
  const [first] = items;
  return {
    debt: decimal(debt),
    due,
    next_due_on: nextDueOn,
    oldest_unpaid: first ? { kind: itemKind(first.line.kind), year: first.line.year } : null,
    unpaid_years: items.filter(({ line }) => line.year !== null).length,
    last_reminder: reminder
      ? { given_on: reminder.givenOn, method: reminder.method, recorded_by: reminder.recordedBy }
      : null,
  };
}

/**
 * One flat list for the search: the reference, then the name and phone of each owner, so a unit
 * can be found through any of its owners and not just its main contact.
 */
export const searchable = ({ reference, owners }: Unit) => [
  reference,
  ...owners.flatMap(({ name, phone }) => [name, phone]),
];

on("GET", "/arrears/", "reminders.see", (call) => {
  const { world, query } = call;
  // Worked out once and handed to the arrears of each unit, instead of again for every row.
  const known = followed(world);
  const units = visibleUnits(call);
  // A balance below zero means that the unit owes; units at zero or ahead are left out.
  const owing = units
    .filter(({ ledger }) => ledger.balance < 0)
    .map((unit) => ({ unit, ...arrearsOf(world, unit, known) }));
  const due = owing.filter((row) => row.due);
  const covered = owing.filter((row) => row.covered);
  const view = query.text("view") === "all" ? owing : due;
  // The flag for waiting cheques wins over the view: with it set, the covered units are listed
  // whichever view was asked for. Otherwise it is the due ones, unless the view is "all".
  const asked = query.flag("covered_by_waiting_cheques") ? covered : view;
  const rows = found(query, asked, {
    search: ({ unit }) => searchable(unit),
    orders: { debt: ({ debt }) => debt },
  });
  // Totals are taken from the lists before search and paging. With debts of 300 and 200, of which
  // only the first is due, the summary tells 300 due today and 500 in all, even if the search
  // finds one unit.
  const total = (list: typeof owing) => decimal(sum(list, ({ debt }) => debt));
  return {
    ...paged(query, rows, ({ unit, ...arrears }) => ({
      ...standing(arrears),
      unit: { id: unit.id, reference: unit.reference, is_active: unit.isActive },
      main_contact: unit.owners[0] ? { name: unit.owners[0].name, phone: unit.owners[0].phone } : null,
      waiting_cheques_count: arrears.cheques.length,
      waiting_cheques_total: decimal(sum(arrears.cheques, ({ amount }) => amount)),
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
  const arrears = arrearsOf(world, unit, followed(world));
  // The first owner is the main contact; a unit without owners has none, and null is told below.
  const [contact] = unit.owners;
  const day = today(world);
  // Cancelled reminders count neither in the total nor in this year's number.
  const given = remindersOf(world).filter((each) => each.unit === unit && !each.cancelledAt);
  const { intervalDays, minimumDebt } = reminderRule(world);
  // This year means the calendar year: on 2026-01-05, a reminder given on 2025-12-30 counts in the
  // total only. The unit it is attached to is named only if the caller may see that one too. An
  // item's amount is turned around, so a line of -500 is told as 500 owed, and a cheque without a
  // date of its own takes the day it was received.
  return {
    ...standing(arrears),
    unit: {
      id: unit.id,
      reference: unit.reference,
      building: nameOnly(unit.building?.name),
      unit_type: nameIn(language, unit.type),
      floor: unit.floor,
      attached_to: unit.attachedTo && maySee(call, unit.attachedTo) ? unit.attachedTo.reference : null,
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
    due_reason: arrears.reason,
    policy: { interval_days: intervalDays, minimum_debt: decimal(minimumDebt) },
    as_of: day,
    reminder_count_total: given.length,
    reminders_this_year: given.filter(({ givenOn }) => yearOf(givenOn) === yearOf(day)).length,
    open_items: arrears.items.map(({ line, paid, left }) => ({
      kind: itemKind(line.kind),
      year: line.year,
      label: itemLabel(line.kind, line.year)[language],
      date: line.date,
      owed: decimal(-line.amount),
      paid: decimal(paid),
      left: decimal(left),
    })),
    waiting_cheques: arrears.cheques.map((cheque) => ({
      payment_id: cheque.id,
      bank: cheque.bank,
      reference: cheque.reference,
      received_on: cheque.receivedOn,
      cheque_date: cheque.chequeDate ?? cheque.receivedOn,
      amount: decimal(cheque.amount),
    })),
  };
});
