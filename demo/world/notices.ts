import { dueNotices } from "../papers/accounts";
import { type StoredFile, storeFile } from "../papers/files";
import type { Building } from "./buildings";
import type { IsoDay } from "./days";
import type { Centimes } from "./money";
import type { Unit } from "./unit";
import { newId, part, today, type World } from "./world";

/** For whom a notice is made. */
interface Asked {
  language: "fr" | "ar";
  producedBy: string;
}

/** A paper that tells the owners of a unit what is due. */
export interface Notice extends Asked {
  id: string;
  unit: Unit;
  asOf: IsoDay;
  balance: Centimes;
  file: StoredFile;
}

/** The newest first. */
export const noticesOf = part("notices", (): Notice[] => []);

export function makeNotice(world: World, unit: Unit, asked: Asked): Notice {
  const notice: Notice = {
    ...asked,
    id: newId(world, "notice"),
    unit,
    asOf: today(world),
    balance: unit.ledger.balance,
    file: storeFile(world, dueNotices(world, [unit], asked.language)),
  };
  noticesOf(world).unshift(notice);
  return notice;
}

/** The notices of many units, in one file to print. Every read finds the work one step further. */
export interface NoticeBatch extends Asked {
  id: string;
  scope: "ALL_ACTIVE" | "BUILDING" | "OWING";
  building: Building | null;
  asOf: IsoDay;
  units: readonly Unit[];
  status: "QUEUED" | "RUNNING" | "SUCCEEDED";
  file: StoredFile | null;
}

/** The newest first. */
export const noticeBatchesOf = part("notice batches", (): NoticeBatch[] => []);

export function startBatch(
  world: World,
  asked: Pick<NoticeBatch, "scope" | "building" | "units" | "language" | "producedBy">,
): NoticeBatch {
  const batch: NoticeBatch = {
    ...asked,
    id: newId(world, "notice-batch"),
    asOf: today(world),
    status: "QUEUED",
    file: null,
  };
  noticeBatchesOf(world).unshift(batch);
  return batch;
}

export function workOn(world: World, batch: NoticeBatch): NoticeBatch {
  if (batch.status === "QUEUED") batch.status = "RUNNING";
  else if (batch.status === "RUNNING") {
    const { units, language, producedBy } = batch;
    for (const unit of units) makeNotice(world, unit, { language, producedBy });
    batch.file = storeFile(world, dueNotices(world, units, language));
    batch.status = "SUCCEEDED";
  }
  return batch;
}
