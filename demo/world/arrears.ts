import { addDays, daysBetween, type IsoInstant, yearOf } from "./days";
import { openItems } from "./ledger";
import { type Centimes, sum } from "./money";
import { type MoneyIn, moneyBook } from "./moneyIn";
import { type Reminder, remindersOf } from "./reminders";
import type { Unit } from "./unit";
import type { Words } from "./words";
import { part, today, type World } from "./world";

export const RULE_DEFAULTS = { intervalDays: 30, minimumDebt: 50_000 as Centimes };

interface ReminderRule {
  intervalDays: number;
  minimumDebt: Centimes;
  changed: { at: IsoInstant; by: string | null } | null;
}

/** Who is due for a reminder: a unit that owes enough, and was left in peace for long enough. */
export const reminderRule = part("reminder rule", (): ReminderRule => ({ ...RULE_DEFAULTS, changed: null }));

interface Followed {
  last: Map<Unit, Reminder>;
  waiting: Map<Unit, MoneyIn[]>;
}

/** The latest reminder and the waiting cheques of every unit, gathered in one go for long lists. */
export function followed(world: World): Followed {
  const last = new Map<Unit, Reminder>();
  for (const reminder of remindersOf(world)) {
    const known = last.get(reminder.unit);
    if (!reminder.cancelledAt && (!known || known.givenOn < reminder.givenOn))
      last.set(reminder.unit, reminder);
  }
  const waiting = new Map<Unit, MoneyIn[]>();
  for (const money of moneyBook(world).all) {
    if (money.status !== "WAITING" || money.collection) continue;
    waiting.set(money.unit, [...(waiting.get(money.unit) ?? []), money]);
  }
  return { last, waiting };
}

/**
 * What a unit owes, and whether it is to be reminded today. A waiting cheque changes nothing about that: it counts once
 * it is cashed. With a new year everybody who owes is due again.
 */
export function arrearsOf(world: World, unit: Unit, { last, waiting }: Followed) {
  const day = today(world);
  const { intervalDays, minimumDebt } = reminderRule(world);
  const debt = Math.max(0, -unit.ledger.balance);
  const reminder = last.get(unit);
  const cheques = waiting.get(unit) ?? [];
  const counts = debt > 0 && debt >= minimumDebt;
  const thisYear = reminder !== undefined && yearOf(reminder.givenOn) === yearOf(day);
  const elapsed = reminder !== undefined && daysBetween(reminder.givenOn, day) >= intervalDays;
  const due = counts && (!thisYear || elapsed);
  const newYear = `${yearOf(day) + 1}-01-01`;
  const afterInterval = reminder ? addDays(reminder.givenOn, intervalDays) : newYear;
  return {
    debt,
    due,
    reason: !due ? null : thisYear ? "INTERVAL_ELAPSED" : "NOT_REMINDED_THIS_YEAR",
    covered: debt > 0 && sum(cheques, ({ amount }) => amount) >= debt,
    cheques,
    reminder,
    nextDueOn: counts && !due ? (afterInterval < newYear ? afterInterval : newYear) : null,
    items: openItems(unit.ledger),
  };
}

export type Arrears = ReturnType<typeof arrearsOf>;

export const itemLabel = (kind: string, year: number | null): Words =>
  kind === "YEAR"
    ? { fr: `Année ${year}`, ar: `سنة ${year}` }
    : kind === "FEE"
      ? { fr: "Frais de banque", ar: "مصاريف بنكية" }
      : kind === "STARTING_VALUE"
        ? { fr: "Solde de départ", ar: "الرصيد الافتتاحي" }
        : { fr: "Correction", ar: "تصحيح" };
