import { dueNotice } from "../papers/accounts";
import { type StoredFile, storeFile } from "../papers/files";
import type { IsoDay } from "./days";
import type { Centimes } from "./money";
import type { Unit } from "./unit";
import { newId, part, today, type World } from "./world";

/** A paper that tells the owners of a unit what is due. */
export interface Notice {
  id: string;
  unit: Unit;
  asOf: IsoDay;
  language: "fr" | "ar";
  producedBy: string;
  balance: Centimes;
  file: StoredFile;
}

/** The newest first. */
export const noticesOf = part("notices", (): Notice[] => []);

export function makeNotice(world: World, unit: Unit, language: "fr" | "ar", producedBy: string): Notice {
  const notice: Notice = {
    id: newId(world, "notice"),
    unit,
    asOf: today(world),
    language,
    producedBy,
    balance: unit.ledger.balance,
    file: storeFile(world, dueNotice(world, unit, language)),
  };
  noticesOf(world).unshift(notice);
  return notice;
}
