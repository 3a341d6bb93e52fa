import { thisYear } from "./buildings";
import type { IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { moneyBook } from "./moneyIn";
import { potOpening } from "./potOpening";
import { today, type World } from "./world";

/** Money that goes back the way it came: to an owner, or from a payee. */
interface GivenBack {
  day: IsoDay;
  amount: Centimes;
}

type Source = (world: World) => readonly GivenBack[];

const sources = { toOwners: [] as Source[], byPayees: [] as Source[] };

/** Features that keep such money add it to the pot here. */
export const countGivenBack = (side: keyof typeof sources, source: Source) => sources[side].push(source);

const within = (list: readonly GivenBack[], from: IsoDay, to: IsoDay): Centimes =>
  sum(list, ({ day, amount }) => (day >= from && day <= to ? amount : 0));

/** The first day that counts for a span: what lies before the opening is part of the opening. */
export function countedFrom(world: World, first: IsoDay): IsoDay {
  const opening = potOpening(world);
  return opening && first < opening.asOf ? opening.asOf : first;
}

/** The common pot as the records tell it. What collections bring in and pay lies apart. */
export function potOf(world: World) {
  const opening = potOpening(world);
  const givenBack = (side: keyof typeof sources) => sources[side].flatMap((source) => source(world));
  const movements = {
    paid: moneyBook(world).all.flatMap(({ countedOn, collection, amount }) =>
      countedOn && !collection ? [{ day: countedOn, amount }] : [],
    ),
    refunded: givenBack("toOwners"),
    spent: expensesOf(world).flatMap(({ status, collection, paidOn, amount }) =>
      status === "CANCELLED" || collection ? [] : [{ day: paidOn, amount }],
    ),
    givenBack: givenBack("byPayees"),
  };

  /** What moved it between two days, both included. */
  const between = (first: IsoDay, to: IsoDay) => {
    const from = countedFrom(world, first);
    const [paid, refunded] = [within(movements.paid, from, to), within(movements.refunded, from, to)];
    const [spent, givenBack] = [within(movements.spent, from, to), within(movements.givenBack, from, to)];
    const [moneyIn, moneyOut] = [paid + givenBack, spent + refunded];
    return { paid, refunded, spent, givenBack, moneyIn, moneyOut, change: moneyIn - moneyOut };
  };

  /** From what lay in it before the first day to what lies in it after the last. Before its opening it tells nothing. */
  const during = (first: IsoDay, to: IsoDay) => {
    const isOpen = !opening || to >= opening.asOf;
    const end = isOpen ? (opening?.amount ?? 0) + between("", to).change : 0;
    const moved = between(first, to);
    return { ...moved, start: end - moved.change, end };
  };

  /** What its readers are to know before they trust it. */
  const warnings = (): { code: string; count?: number }[] => {
    if (!opening) return [{ code: "POT_OPENING_MISSING" }];
    const all = Object.values(movements).flat();
    const count = all.filter(({ day }) => day < opening.asOf).length;
    return count ? [{ code: "RECORDS_BEFORE_OPENING", count }] : [];
  };

  return { during, warnings };
}

/** The days that a year counts: up to today while it runs. */
export function yearOfPot(world: World, year: number) {
  return { from: `${year}-01-01`, asOf: year < thisYear(world) ? `${year}-12-31` : today(world) };
}
