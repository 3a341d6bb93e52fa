import { firstYear } from "./buildings";
import type { Collection } from "./collections";
import { addDays, dayNumber, dayOf, type IsoDay } from "./days";
import { isInTill, takeToBank } from "./deposits";
import { gifts } from "./gifts";
import { refundOwner } from "./givenBack";
import type { Centimes } from "./money";
import { atOffice, cancel, cash, type Handover, type MoneyIn, moneyBook, receive } from "./moneyIn";
import { BANKS } from "./people";
import type { Chance } from "./random";
import { staffOf } from "./staff";
import { answerTickets } from "./tickets";
import type { Unit } from "./unit";
import { chargeNewYears, unitsOf } from "./units";
import { notAhead, part, type World } from "./world";

interface Paid {
  unit: Unit;
  amount: Centimes;
  day: IsoDay;
  collection?: Collection;
}

/** When in the year an owner pays, and which share in thousandths. */
type Habit = readonly (readonly [month: number, share: number])[];

/** The first of these whose bound lies above the unit's own number, from 0 to 99. */
const HABITS: readonly { below: number; habit: Habit }[] = [
  { below: 36, habit: [[2, 1000]] },
  {
    below: 54,
    habit: [
      [1, 500],
      [7, 500],
    ],
  },
  {
    below: 64,
    habit: [
      [0, 250],
      [3, 250],
      [6, 250],
      [9, 250],
    ],
  },
  { below: 72, habit: [[9, 1000]] },
  { below: 86, habit: [[4, 500]] },
  { below: 100, habit: [] },
];

const habitOf = ({ place }: Unit): Habit => {
  const own = (place * 37 + 11) % 100;
  return HABITS.find(({ below }) => own < below)?.habit ?? [];
};

/** What a unit has paid over the years, following its habit. */
function paidBy(unit: Unit, world: World, luck: Chance): Paid[] {
  const habit = habitOf(unit);
  const paid: Paid[] = [];
  for (const { kind, year, amount } of unit.ledger.lines) {
    if (kind !== "YEAR" || year === null) continue;
    // Debtors of today once paid: their first year is settled.
    const months: Habit = habit.length || year > firstYear(world) ? habit : [[5, 1000]];
    for (const [month, share] of months) {
      const day = dayOf(Math.round(Date.UTC(year, month, luck.between(3, 28)) / 86_400_000));
      if (day < world.madeOn) paid.push({ unit, amount: Math.round((-amount * share) / 1000), day });
    }
  }
  return paid;
}

function debtsAfter(world: World, paid: readonly Paid[]): { unit: Unit; debt: Centimes }[] {
  const settled = new Map<Unit, Centimes>();
  for (const { unit, amount } of paid) settled.set(unit, (settled.get(unit) ?? 0) + amount);
  return unitsOf(world).map((unit) => ({ unit, debt: -unit.ledger.balance - (settled.get(unit) ?? 0) }));
}

/** Four who pay more than they owe, in January as in December. */
const paysAhead = (unit: Unit) => unit.place % 19 === 4 && unit.place < 80;

/** Some came by in the last days, so that today is a day like any other: debtors, and a few ahead of time. */
function lately(world: World, paid: readonly Paid[]): Paid[] {
  const debts = debtsAfter(world, paid).filter(({ unit }) => unit.isActive);
  const wanted = Math.min(50, Math.ceil(debts.length / 7));
  const debtors = debts.filter(({ unit, debt }) => debt > 0 && !paysAhead(unit));
  const some = debtors.filter((_, index) => index % 2 === 0).slice(0, wanted);
  return [...some, ...debts.filter(({ unit }) => paysAhead(unit))].map(({ unit, debt }, index) => {
    const round = 80_000 + 10_000 * (index % 6);
    return {
      unit,
      amount: paysAhead(unit) ? debt + round : debt > 150_000 ? round : debt,
      day: addDays(world.madeOn, -Math.floor(index * 0.9)),
    };
  });
}

function handover({ unit, amount, day, collection }: Paid, world: World, luck: Chance): Handover {
  const method = luck.pick(["CASH", "CASH", "CHEQUE", "TRANSFER"]);
  const cheque = method === "CHEQUE";
  const active = staffOf(world).filter(({ isActive }) => isActive);
  const who = active[luck.between(0, active.length - 1)]?.name ?? "";
  return {
    unit,
    collection: collection ?? null,
    amount,
    method,
    receivedOn: day,
    reference: cheque
      ? String(luck.between(1_000_000, 9_999_999))
      : method === "TRANSFER"
        ? `VIR${luck.between(10_000, 99_999)}`
        : "",
    bank: cheque ? luck.pick(BANKS) : "",
    chequeDate: cheque ? day : null,
    receiptWhenCashed: false,
    paidBy: luck.holds(8) ? unit.occupantName : "",
    note: luck.holds(5) ? "Remis au gardien" : "",
    receivedBy: who,
    recordedBy: who,
    inSupportSession: false,
    language: luck.holds(25) ? "ar" : "fr",
    replaces: null,
  };
}

/** Cheques dated later than they were handed over: some due by now, others in the months to come. */
function waitingCheques(world: World, paid: readonly Paid[], luck: Chance): Handover[] {
  const debts = debtsAfter(world, paid).filter(({ debt, unit }) => unit.isActive && debt >= 100_000);
  const step = Math.max(1, Math.floor(debts.length / 9));
  return debts
    .filter((_, index) => index % step === 0)
    .slice(0, 9)
    .map(({ unit, debt }, index) => ({
      ...handover(
        {
          unit,
          // Some cover the whole debt.
          amount: index % 3 === 1 ? debt : Math.min(debt, 150_000),
          day: addDays(world.madeOn, -20 + index),
        },
        world,
        luck,
      ),
      method: "CHEQUE",
      reference: String(luck.between(1_000_000, 9_999_999)),
      bank: luck.pick(BANKS),
      chequeDate: addDays(world.madeOn, -13 + 9 * index),
      receiptWhenCashed: index % 3 === 2,
    }));
}

const DEPOSIT_EVERY = 14;

/** Cash goes to the bank every other week; what came in during the last week still lies in the till. */
function depositCash(world: World): void {
  const lastDay = dayNumber(world.madeOn) - 7;
  const batches = new Map<number, MoneyIn[]>();
  for (const money of moneyBook(world).all.filter(isInTill)) {
    const age = lastDay - dayNumber(money.receivedOn);
    if (age < 0) continue;
    const batch = Math.floor(age / DEPOSIT_EVERY);
    batches.set(batch, [...(batches.get(batch) ?? []), money]);
  }
  for (const [batch, items] of batches) {
    const told = {
      depositedOn: dayOf(lastDay + 1 - batch * DEPOSIT_EVERY),
      bankReference: `BV${70_000 - batch}`,
      note: "",
      recordedBy: staffOf(world)[0]?.name ?? "",
      items,
    };
    takeToBank(world, told, `deposit-${batch + 1}`);
  }
}

/** An owner who was far ahead has some of it back. */
function refundSome(world: World): void {
  const unit = unitsOf(world).find(({ ledger }) => ledger.balance >= 60_000);
  if (!unit) return;
  const told = {
    unit,
    amount: 30_000,
    refundedOn: addDays(world.madeOn, -1),
    method: "TRANSFER" as const,
    reference: "VIR40217",
    paidTo: unit.owners[0]?.name ?? "",
    reason: "Payé deux fois",
  };
  refundOwner(world, told, "refund-1");
}

/** Money that went wrong: one entered on the wrong unit, one cheque that came back unpaid. */
function mishaps(world: World): void {
  const { all } = moneyBook(world);
  const who = staffOf(world)[0]?.name ?? "";
  const recent = all.filter(
    ({ status, receivedOn, collection }) => !collection && status === "RECORDED" && receivedOn < world.madeOn,
  );
  const wrong = recent.at(-4);
  if (wrong) {
    const at = notAhead(world, atOffice(addDays(wrong.receivedOn, 1), 3));
    cancel(world, wrong, { reason: "Montant mal saisi", who, fee: null, at });
    const past = { id: `${wrong.id}-b`, at: notAhead(world, atOffice(addDays(wrong.receivedOn, 1), 4)) };
    receive(world, { ...wrong, replaces: wrong }, past);
  }
  const bounced = recent.findLast(({ method, unit }) => method === "CHEQUE" && unit !== wrong?.unit);
  if (bounced) {
    const at = notAhead(world, atOffice(addDays(bounced.receivedOn, 1), 9));
    cancel(world, bounced, { reason: "Chèque revenu impayé, sans provision", who, fee: 15_000, at });
  }
}

const byDay = (one: Handover, other: Handover) =>
  one.receivedOn < other.receivedOn ? -1 : one.receivedOn > other.receivedOn ? 1 : 0;

const tellPast = part("past", (world, luck) => {
  if (!world.recipe.started) return true;
  const habitual = unitsOf(world).flatMap((unit) => paidBy(unit, world, luck));
  const paid = [...habitual, ...lately(world, habitual)];
  const payments = [...paid.map((each) => handover(each, world, luck)), ...waitingCheques(world, paid, luck)];
  const given = gifts(world).map((each) => handover(each, world, luck));
  const named = (kind: string, list: Handover[]) =>
    list.sort(byDay).map((each, index) => ({
      each,
      id: `${kind}-${index + 1}`,
      at: notAhead(world, atOffice(each.receivedOn, index)),
    }));
  const all = [...named("payment", payments), ...named("contribution", given)];
  all.sort(({ each }, { each: other }) => byDay(each, other));
  const isToday = ({ each }: (typeof all)[number]) => each.receivedOn >= world.madeOn;

  // In the order of time, since a receipt keeps the balance that it was made with.
  for (const { each, id, at } of all.filter((one) => !isToday(one))) receive(world, each, { id, at });
  const paidByBank = moneyBook(world).all.find(({ status }) => status === "WAITING");
  if (paidByBank) cash(world, paidByBank, addDays(world.madeOn, -1), paidByBank.language);
  mishaps(world);
  refundSome(world);
  for (const { each, id, at } of all.filter(isToday)) receive(world, each, { id, at });
  depositCash(world);
  moneyBook(world).all.sort(byDay);
  return true;
});

/** Brings a residence up to date before anybody looks at it. */
export function wake(world: World): void {
  tellPast(world);
  chargeNewYears(world);
  answerTickets(world);
}
