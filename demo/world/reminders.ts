import { addDays, daysBetween, type IsoDay, type IsoInstant, yearOf } from "./days";
import { openItems } from "./ledger";
import { type Centimes, sum } from "./money";
import { type MoneyIn, moneyBook } from "./moneyIn";
import { staffOf } from "./staff";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import type { Words } from "./words";
import { part, today, type World } from "./world";

export const REMINDER_METHODS = [
  "PHONE_CALL",
  "WHATSAPP",
  "PAPER_BY_HAND",
  "PAPER_BY_POST",
  "IN_PERSON",
  "OTHER",
] as const;

/** Somebody of the staff has spoken or written to the owner; the residence itself sends nothing. */
export interface Reminder {
  id: string;
  unit: Unit;
  method: (typeof REMINDER_METHODS)[number];
  givenOn: IsoDay;
  note: string;
  debt: Centimes;
  recordedBy: string;
  inSupportSession: boolean;
  cancelledAt: IsoInstant | null;
  cancelledBy: string | null;
  cancelReason: string;
}

export interface FollowUpNote {
  id: string;
  unit: Unit;
  writtenOn: IsoDay;
  body: string;
  writtenBy: string;
  inSupportSession: boolean;
  withdrawnAt: IsoInstant | null;
  withdrawReason: string;
}

export const reminderPolicy = part("reminder policy", () => ({
  intervalDays: 30,
  minimumDebt: 50_000 as Centimes,
}));

/** The newest first. */
export const remindersOf = part("reminders", (world, luck): Reminder[] => {
  const debtors = unitsOf(world).filter(({ ledger }) => ledger.balance < 0);
  const [first, second] = staffOf(world);
  return debtors
    .flatMap((unit, index): Reminder[] =>
      index % 3
        ? [
            {
              id: `reminder-${index}`,
              unit,
              method: luck.pick(["PHONE_CALL", "PHONE_CALL", "WHATSAPP", "PAPER_BY_HAND"]),
              givenOn: addDays(world.madeOn, -luck.between(2, 95)),
              note: luck.holds(30) ? "Passera au bureau la semaine prochaine." : "",
              debt: -unit.ledger.balance,
              recordedBy: (luck.holds(50) ? first?.name : second?.name) ?? "",
              inSupportSession: false,
              cancelledAt: null,
              cancelledBy: null,
              cancelReason: "",
            },
          ]
        : [],
    )
    .sort((one, other) => (one.givenOn < other.givenOn ? 1 : -1));
});

export const followUpNotes = part("follow-up notes", (world): FollowUpNote[] => {
  const debtor = unitsOf(world).find(({ ledger }) => ledger.balance < -500_000);
  if (!debtor) return [];
  return [
    {
      id: "note-1",
      unit: debtor,
      writtenOn: addDays(world.madeOn, -11),
      body: "Le propriétaire est à l’étranger jusqu’au mois prochain. Sa sœur suit le dossier.",
      writtenBy: staffOf(world)[0]?.name ?? "",
      inSupportSession: false,
      withdrawnAt: null,
      withdrawReason: "",
    },
  ];
});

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

/** Whether a unit in arrears is to be reminded today, by the residence's rule. */
export function arrearsOf(world: World, unit: Unit, { last, waiting }: Followed) {
  const day = today(world);
  const { intervalDays, minimumDebt } = reminderPolicy(world);
  const debt = Math.max(0, -unit.ledger.balance);
  const reminder = last.get(unit);
  const cheques = waiting.get(unit) ?? [];
  const covered = debt > 0 && sum(cheques, ({ amount }) => amount) >= debt;
  const counts = debt >= minimumDebt && !covered;
  const thisYear = reminder !== undefined && yearOf(reminder.givenOn) === yearOf(day);
  const elapsed = reminder !== undefined && daysBetween(reminder.givenOn, day) >= intervalDays;
  const due = counts && (!thisYear || elapsed);
  const reason = !due ? null : thisYear ? "INTERVAL_ELAPSED" : "NOT_REMINDED_THIS_YEAR";
  return {
    debt,
    due,
    reason,
    covered,
    cheques,
    reminder,
    nextDueOn: counts && !due && reminder ? addDays(reminder.givenOn, intervalDays) : null,
    items: openItems(unit.ledger),
  };
}

export const itemLabel = (kind: string, year: number | null): Words =>
  kind === "YEAR"
    ? { fr: `Année ${year}`, ar: `سنة ${year}` }
    : kind === "FEE"
      ? { fr: "Frais de banque", ar: "مصاريف بنكية" }
      : kind === "STARTING_VALUE"
        ? { fr: "Solde de départ", ar: "رصيد البداية" }
        : { fr: "Correction", ar: "تصحيح" };
