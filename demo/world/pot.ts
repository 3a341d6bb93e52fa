import { addDays, type IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { moneyBook } from "./moneyIn";
import { potOpening } from "./potOpening";
import { today, type World } from "./world";

/** Money that goes back the way it came: to an owner, or from a payee. */
export interface GivenBack {
  day: IsoDay;
  amount: Centimes;
}

type Source = (world: World) => readonly GivenBack[];

const sources = { toOwners: [] as Source[], byPayees: [] as Source[] };

/** Features that keep such money add it to the pot here. */
export const countGivenBack = (side: keyof typeof sources, source: Source) => sources[side].push(source);

/** Everything that ever moved the common pot. What collections bring in and pay lies apart. */
function movements(world: World) {
  const givenBack = (side: keyof typeof sources) => sources[side].flatMap((source) => source(world));
  return {
    paid: moneyBook(world).all.flatMap(({ countedOn, collection, amount }) =>
      countedOn && !collection ? [{ day: countedOn, amount }] : [],
    ),
    refunded: givenBack("toOwners"),
    spent: expensesOf(world).flatMap(({ status, collection, paidOn, amount }) =>
      status === "CANCELLED" || collection ? [] : [{ day: paidOn, amount }],
    ),
    givenBack: givenBack("byPayees"),
  };
}

const within = (list: readonly GivenBack[], from: IsoDay, to: IsoDay): Centimes =>
  sum(list, ({ day, amount }) => (day >= from && day <= to ? amount : 0));

/** What moved the pot between two days, both included. What lies before its opening is part of the opening. */
export function potBetween(world: World, first: IsoDay, to: IsoDay) {
  const opening = potOpening(world)?.asOf ?? "";
  const from = first > opening ? first : opening;
  const { paid, refunded, spent, givenBack } = movements(world);
  return {
    paid: within(paid, from, to),
    refunded: within(refunded, from, to),
    spent: within(spent, from, to),
    givenBack: within(givenBack, from, to),
  };
}

/** What lies in the common pot at the end of a day. */
export function potOn(world: World, day: IsoDay): Centimes {
  const { paid, refunded, spent, givenBack } = potBetween(world, "", day);
  return (potOpening(world)?.amount ?? 0) + paid - refunded - spent + givenBack;
}

/** What the pot's readers are to know before they trust it. */
export function potWarnings(world: World): { code: string; count?: number }[] {
  const opening = potOpening(world);
  if (!opening) return [{ code: "POT_OPENING_MISSING" }];
  const before = Object.values(movements(world))
    .flat()
    .filter(({ day }) => day < opening.asOf);
  return before.length ? [{ code: "RECORDS_BEFORE_OPENING", count: before.length }] : [];
}

/** A year of the pot, up to today while it runs. */
export function potYear(world: World, year: number) {
  const end = `${year}-12-31`;
  const asOf = end < today(world) ? end : today(world);
  const from = `${year}-01-01`;
  return { from, asOf, atStart: potOn(world, addDays(from, -1)), atEnd: potOn(world, asOf) };
}
