import { assembliesOf } from "./assemblies";
import { documentsOf } from "./documents";
import { moneyBook } from "./moneyIn";
import { isAsOpened } from "./newUnits";
import { noticesOf } from "./notices";
import { followUpNotes, lettersOf, remindersOf } from "./reminders";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import type { World } from "./world";

/** Whether anything is on record of a unit but how its account was opened. Until then it can be a mistake. */
export function isInUse(world: World, unit: Unit): boolean {
  const records: readonly { unit: Unit | null }[][] = [
    moneyBook(world).all,
    noticesOf(world),
    remindersOf(world),
    lettersOf(world),
    followUpNotes(world),
    documentsOf(world),
    ...assembliesOf(world).map(({ lines }) => lines),
  ];
  return (
    !isAsOpened(unit) ||
    unitsOf(world).some(({ attachedTo }) => attachedTo === unit) ||
    records.some((kind) => kind.some((record) => record.unit === unit))
  );
}
