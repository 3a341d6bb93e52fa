import type { IsoDay } from "./days";
import { expensesOf, potOpening } from "./expenses";
import { type Centimes, sum } from "./money";
import { moneyBook } from "./moneyIn";
import type { World } from "./world";

/** Money that goes back the way it came: to an owner, or from a payee. */
export interface GivenBack {
  day: IsoDay;
  amount: Centimes;
}

type Source = (world: World) => readonly GivenBack[];

const sources = { toOwners: [] as Source[], byPayees: [] as Source[] };

/** Features that keep such money add it to the pot here. */
export const countGivenBack = (side: keyof typeof sources, source: Source) => sources[side].push(source);

const within = (day: IsoDay | null, from: IsoDay, to: IsoDay) => day !== null && day >= from && day <= to;

export const givenBack = (side: keyof typeof sources, world: World, from: IsoDay, to: IsoDay): Centimes =>
  sum(sources[side], (source) =>
    sum(source(world), ({ day, amount }) => (within(day, from, to) ? amount : 0)),
  );

/** What owners paid in, less what went back to them. Gifts to collections lie apart. */
export const paidIn = (world: World, from: IsoDay, to: IsoDay): Centimes =>
  sum(moneyBook(world).all, ({ countedOn, collection, amount }) =>
    !collection && within(countedOn, from, to) ? amount : 0,
  ) - givenBack("toOwners", world, from, to);

/** What was spent, less what payees gave back. */
export const spent = (world: World, from: IsoDay, to: IsoDay): Centimes =>
  sum(expensesOf(world), ({ status, paidOn, amount }) =>
    status !== "CANCELLED" && within(paidOn, from, to) ? amount : 0,
  ) - givenBack("byPayees", world, from, to);

/** What lies in the common pot at the end of a day. */
export function potOn(world: World, day: IsoDay): Centimes {
  const { amount, asOf } = potOpening(world);
  return (amount ?? 0) + paidIn(world, asOf, day) - spent(world, asOf, day);
}
