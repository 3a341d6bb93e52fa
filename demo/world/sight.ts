/*
 * Limits units and money to what the signed-in account may see. One rule, maySee, decides for a
 * single unit, and the lists and the lookup by id apply it.
 */
import type { Call } from "../server/calls";
import { notFound } from "../server/refusal";
import { type MoneyIn, moneyBook } from "./moneyIn";
import type { Unit } from "./unit";
import { unitsOf } from "./units";

type Sight = Pick<Call, "session" | "world">;

/** Staff see the units of their own buildings, and what hangs on them. */
export function maySee({ session }: Sight, { building }: Unit): boolean {
  const { buildings } = session.account;
  // A unit outside any building is seen only by those who have all buildings.
  return buildings === "all" || (building !== null && buildings.includes(building.name));
}

/**
 * With all buildings this is the list of unitsOf itself, not a filtered copy, so callers shouldn't
 * sort or change it.
 */
export const visibleUnits = (call: Sight): Unit[] =>
  call.session.account.buildings === "all"
    ? unitsOf(call.world)
    : unitsOf(call.world).filter((unit) => maySee(call, unit));

export function visibleUnit(call: Sight, unitId: string): Unit {
  const unit = unitsOf(call.world).find(({ id }) => id === unitId);
  // An unknown unit and a hidden one get the same answer, so the reply doesn't reveal that a
  // hidden one exists.
  if (!unit || !maySee(call, unit)) throw notFound();
  return unit;
}

export const visibleMoney = (call: Sight): MoneyIn[] =>
  call.session.account.buildings === "all"
    ? moneyBook(call.world).all
    : moneyBook(call.world).all.filter(({ unit }) => maySee(call, unit));
