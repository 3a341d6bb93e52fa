/*
 * Makes up gifts for the collections of a world: of the active units, in the collection's building
 * if it has one, about a third give, with amount and day drawn by luck.
 */
import { type Collection, collectionsOf } from "./collections";
import { addDays, daysBetween, type IsoDay } from "./days";
import type { Centimes } from "./money";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import { part } from "./world";

interface Gift {
  unit: Unit;
  collection: Collection;
  amount: Centimes;
  day: IsoDay;
}

const MOST = 40;

/** Some neighbours give what is suggested, some less, most nothing. */
export const gifts = part("gifts", (world, luck): Gift[] =>
  collectionsOf(world).flatMap((collection, index) => {
    const begun = collection.createdAt.slice(0, 10);
    // Keeps gifts before the day the world was made: a collection begun 10 days earlier gets 9
    // here, one begun 100 days earlier 45.
    const lasted = Math.min(daysBetween(begun, world.madeOn) - 1, 45);
    const asked = unitsOf(world).filter(
      ({ isActive, building }) => isActive && (!collection.building || building === collection.building),
    );
    // The collection at index 4 takes places 1, 4, 7 and so on, so the next collection draws on
    // other units.
    return asked
      .filter(({ place }) => place % 3 === index % 3)
      .slice(0, MOST)
      .map((unit) => ({
        unit,
        collection,
        amount: luck.holds(70) ? (collection.suggestedAmount ?? 10_000) : 5_000,
        day: addDays(begun, luck.between(0, lasted)),
      }));
  }),
);
