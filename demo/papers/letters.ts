import type { Language } from "@/core/format";
import { type Arrears, itemLabel } from "../world/arrears";
import type { Unit } from "../world/unit";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { day, inPages, money, paper } from "./paper";

export interface Addressed {
  unit: Unit;
  arrears: Arrears;
}

/** Only what the account shows: neither threat nor date. */
function letter(world: World, { unit, arrears }: Addressed, message: string): string[] {
  const { debt, items, cheques } = arrears;
  return [
    `${unit.owners[0]?.name ?? ""},`,
    "",
    `Au ${day(today(world))}, votre lot ${unit.reference} doit ${money(debt)} :`,
    ...items.map(({ line, left }) => `   ${itemLabel(line.kind, line.year).fr} : ${money(left)}`),
    ...cheques.map(({ reference, amount }) => `   Chèque n° ${reference} en attente : ${money(amount)}`),
    "",
    "Merci de passer au bureau du syndic ou de régler par virement.",
    ...(message ? ["", message] : []),
    "",
    "Cachet et signature",
  ];
}

/** One page for each unit. */
export const reminderLetters = (
  world: World,
  units: readonly Addressed[],
  { title, language, message = "" }: { title: string; language: Language; message?: string },
): Paper => paper(world, title, language, inPages(units.map((unit) => letter(world, unit, message))));
