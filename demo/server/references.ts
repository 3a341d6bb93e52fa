import type { Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import type { World } from "../world/world";
import { Refusal } from "./refusal";
import { folded } from "./search";

/** Units by what they are called. What one that is switched off was called is free: the unit in use then bears it. */
export const unitsByReference = (world: World): Map<string, Unit> =>
  new Map(
    unitsOf(world)
      .toSorted((one, other) => Number(one.isActive) - Number(other.isActive))
      .map((unit) => [folded(unit.reference), unit]),
  );

/** No two units in use are called the same. */
export function refuseTaken(world: World, reference: string, self?: Unit): void {
  const bearer = unitsByReference(world).get(folded(reference));
  if (!bearer?.isActive || bearer === self) return;
  throw new Refusal(409, "UNIT_REFERENCE_TAKEN", {
    fr: `Un autre lot s’appelle déjà ${reference}.`,
    ar: `وحدة أخرى تحمل المرجع ${reference}.`,
  });
}
