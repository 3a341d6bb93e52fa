import { assembliesOf } from "./assemblies";
import { thisYear } from "./buildings";
import type { Category } from "./categories";
import { spendingByCategory } from "./categorySpending";
import { addDays, dayNumber, type IsoDay } from "./days";
import { expensesOf } from "./expenses";
import { type Centimes, sum } from "./money";
import { potOf, yearOfPot } from "./pot";
import { settingsOf } from "./settings";
import type { World } from "./world";

/** The assembly whose plan holds for a year: the latest that has one. */
const planningFor = (world: World, year: number) =>
  assembliesOf(world)
    .filter(({ plan }) => plan?.year === year && plan.amounts.size > 0)
    .sort((one, other) => (one.date < other.date ? 1 : -1))[0];

/** In whole percent; nothing of nothing. */
const percent = (part: Centimes, whole: Centimes) => (whole ? Math.round((part / whole) * 100) : null);

const daysOf = (first: IsoDay, last: IsoDay) => Math.max(0, dayNumber(last) - dayNumber(first) + 1);

const firstOf = (year: number, month: number): IsoDay =>
  new Date(Date.UTC(year, month)).toISOString().slice(0, 10);

/** One year's plan beside what left the pot, less what suppliers gave back. What collections pay lies apart. */
export function budgetOf(world: World, year: number) {
  const { from, asOf } = yearOfPot(world, year);
  const assembly = planningFor(world, year);
  const amounts = assembly?.plan?.amounts ?? new Map<Category, Centimes>();
  const pot = potOf(world);
  const days = dayNumber(`${year + 1}-01-01`) - dayNumber(from);
  const alert = settingsOf(world)["budget.alert_percent"];
  /** The part of a planned amount that falls between two days, both included. */
  const pace = (planned: Centimes, first: IsoDay, last: IsoDay) =>
    Math.round((planned * daysOf(first, last)) / days);

  const stateOf = (spent: Centimes, planned: Centimes | undefined) => {
    if (planned === undefined) return "NO_PLAN";
    if (spent > planned) return "OVER";
    return planned && spent * 100 >= planned * alert ? "NEAR" : "ON_TRACK";
  };
  const lines = spendingByCategory(world, from, asOf).flatMap(({ category, net: spent }) => {
    const planned = amounts.get(category);
    if (planned === undefined && !spent) return [];
    const toDate = planned === undefined ? null : pace(planned, from, asOf);
    const used = planned === undefined ? null : percent(spent, planned);
    return [{ category, planned, spent, used, toDate, state: stateOf(spent, planned) } as const];
  });
  const spent = sum(lines, (line) => line.spent);
  const planned = sum(amounts.values(), (amount) => amount);

  const months = Array.from({ length: 12 }, (_, month) => {
    const first = firstOf(year, month);
    const last = addDays(firstOf(year, month + 1), -1);
    const moved = pot.during(first, last);
    return {
      spent: first > asOf ? null : moved.spent - moved.givenBack,
      pace: assembly ? pace(planned, first, last) : null,
    };
  });
  return {
    assembly,
    asOf,
    alert,
    lines,
    months,
    spent,
    planned,
    used: percent(spent, planned),
    // Without a plan there is none that spending could lie outside of.
    notPlanned: assembly ? sum(lines, (line) => (line.planned === undefined ? line.spent : 0)) : 0,
    elapsed: percent(daysOf(from, asOf), days),
  };
}

/** The years that have spending or a plan. */
export function budgetYears(world: World): number[] {
  const planned = assembliesOf(world).flatMap(({ plan }) => (plan?.amounts.size ? [plan.year] : []));
  const spent = expensesOf(world).map(({ paidOn }) => Number(paidOn.slice(0, 4)));
  return [...new Set([thisYear(world), ...planned, ...spent])].sort((one, other) => other - one);
}
