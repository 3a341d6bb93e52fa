/*
 * Works out which steps towards starting a residence are done. Nothing is stored: each call counts
 * again from the details, buildings, unit types, units and owners, so a step can also become
 * undone, for instance when a unit without an owner is added.
 */
import type { SetupStep } from "@/features/residence/data/steps";
import { buildingsOf, thisYear, unitTypesOf } from "./buildings";
import { residenceOf } from "./residence";
import { amountFor } from "./unit";
import { unitsOf } from "./units";
import type { World } from "./world";

function missingDetails(world: World): string[] {
  const { name, name_ar, city, city_ar, address, address_ar, phone } = residenceOf(world).details;
  // One language is enough for the name, the city and the address. The keys are the codes reported
  // as missing.
  const given = { name: name || name_ar, city: city || city_ar, address: address || address_ar, phone };
  return Object.entries(given).flatMap(([code, value]) => (value ? [] : [code]));
}

/** How far the residence is from being started, worked out afresh from what has been entered. */
export function setupOf(world: World) {
  const year = thisYear(world);
  const units = unitsOf(world);
  const missing = missingDetails(world);
  // A type counts once it has at least one change that isn't withdrawn.
  const types = unitTypesOf(world).filter(({ changes }) => changes.some(({ withdrawn }) => !withdrawn));
  // The owners step shows this number, what is left to do, where the other counts show what is
  // there.
  const ownerless = units.filter(({ owners }) => !owners.length).length;
  const buildings = buildingsOf(world).length;
  const started = residenceOf(world).chargedUntil !== null;
  const step = (
    key: SetupStep["key"],
    screen: string,
    done: boolean,
    count: number | null,
    missing: string[] = [],
  ): SetupStep => ({ key, screen, done, count, missing });
  const steps = [
    step("details", "residence_details", !missing.length, null, missing),
    step("buildings", "buildings", buildings > 0, buildings),
    step("unit_types", "unit_types", types.length > 0, types.length),
    step("units", "units", units.length > 0, units.length),
    step("owners", "owners", units.length > 0 && !ownerless, ownerless),
    step("start", "residence_start", started, null),
  ];
  const doneCount = steps.filter(({ done }) => done).length;
  // The units without an amount are listed apart and don't hold back complete.
  return {
    complete: doneCount === steps.length,
    total: steps.length,
    done_count: doneCount,
    steps,
    /** Units that a start could not charge yet. */
    withoutAmount: units.filter((unit) => unit.isActive && amountFor(unit, year) === null),
  };
}
