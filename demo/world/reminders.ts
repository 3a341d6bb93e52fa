import { addDays, type IsoDay, type IsoInstant, officeHour } from "./days";
import { balanceOn } from "./ledger";
import type { Centimes } from "./money";
import { staffOf } from "./staff";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import { newId, part, type World } from "./world";

export const REMINDER_METHODS = [
  "PHONE_CALL",
  "WHATSAPP",
  "PAPER_BY_HAND",
  "PAPER_BY_POST",
  "IN_PERSON",
  "OTHER",
] as const;

/** How, when and by whom an owner was reminded. */
export interface Given {
  method: (typeof REMINDER_METHODS)[number];
  givenOn: IsoDay;
  note: string;
  /** Nobody for the vendor's support. */
  recordedBy: string | null;
}

/** Somebody of the staff has spoken or written to the owner; the residence itself sends nothing. */
export interface Reminder extends Given {
  id: string;
  unit: Unit;
  debt: Centimes;
  cancelledAt: IsoInstant | null;
  cancelledBy: string | null;
  cancelReason: string | null;
}

export interface FollowUpNote {
  id: string;
  unit: Unit;
  writtenOn: IsoDay;
  body: string;
  writtenBy: string | null;
  withdrawnAt: IsoInstant | null;
  /** Null while the note stands. */
  cancelReason: string | null;
}

/** What a unit owed at the end of a day. */
const debtOn = ({ ledger }: Unit, day: IsoDay): Centimes => Math.max(0, -balanceOn(ledger, day));

const MISTAKE = "Notée sur le mauvais lot";

/** The newest first. */
export const remindersOf = part("reminders", (world, luck): Reminder[] => {
  const debtors = unitsOf(world).filter(({ ledger }) => ledger.balance < 0);
  const [first, second] = staffOf(world);
  return debtors
    .flatMap((unit, index): Reminder[] => {
      const day = addDays(world.madeOn, -luck.between(2, 95));
      const earlier = addDays(day, -luck.between(31, 60));
      // Every third was never spoken to; some of the others more than once.
      const days = index % 3 ? [day, ...(luck.holds(40) ? [earlier] : [])] : [];
      return days.map((givenOn, at) => {
        const isMistake = at === 1 && index % 5 === 1;
        return {
          id: `reminder-${index}-${at}`,
          unit,
          method: luck.pick(["PHONE_CALL", "PHONE_CALL", "WHATSAPP", "PAPER_BY_HAND"]),
          givenOn,
          note: luck.holds(30) ? "Passera au bureau la semaine prochaine." : "",
          debt: debtOn(unit, givenOn),
          recordedBy: (luck.holds(50) ? first?.name : second?.name) ?? null,
          cancelledAt: isMistake ? officeHour(givenOn, index + 60) : null,
          cancelledBy: isMistake ? (first?.name ?? null) : null,
          cancelReason: isMistake ? MISTAKE : null,
        };
      });
    })
    .filter(({ debt }) => debt > 0)
    .sort((one, other) => (one.givenOn < other.givenOn ? 1 : -1));
});

/** Why a unit can't be reminded in this way on this day. */
export function ineligible(world: World, unit: Unit, { method, givenOn }: Given) {
  if (!debtOn(unit, givenOn)) return "UNIT_OWES_NOTHING";
  const same = remindersOf(world).some(
    (each) => each.unit === unit && !each.cancelledAt && each.method === method && each.givenOn === givenOn,
  );
  return same ? "REMINDER_ALREADY_RECORDED" : null;
}

export function recordReminder(world: World, unit: Unit, given: Given): Reminder {
  const reminder: Reminder = {
    ...given,
    id: newId(world, "reminder"),
    unit,
    debt: debtOn(unit, given.givenOn),
    cancelledAt: null,
    cancelledBy: null,
    cancelReason: null,
  };
  remindersOf(world).unshift(reminder);
  return reminder;
}

/** The newest first. */
export const followUpNotes = part("follow-up notes", (world): FollowUpNote[] => {
  const debtor = unitsOf(world).find(({ ledger }) => ledger.balance < -500_000);
  if (!debtor) return [];
  return [
    {
      id: "note-1",
      unit: debtor,
      writtenOn: addDays(world.madeOn, -11),
      body: "Le propriétaire est à l’étranger jusqu’au mois prochain. Sa sœur suit le dossier.",
      writtenBy: staffOf(world)[0]?.name ?? null,
      withdrawnAt: null,
      cancelReason: null,
    },
  ];
});

/** Reminder letters that were made, and when: whether they were handed over, nobody knows. */
export const lettersOf = part("reminder letters", (): { unit: Unit; madeOn: IsoDay }[] => []);
