import { dueNotices } from "../papers/accounts";
import { type StoredFile, storeFile } from "../papers/files";
import { type Building, thisYear } from "./buildings";
import { addDays, type IsoDay, yearOf } from "./days";
import { balanceOn } from "./ledger";
import type { Centimes } from "./money";
import { residenceOf } from "./residence";
import { staffOf } from "./staff";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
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
  /** The year whose amount it asks for; none while the residence has yet to start. */
  year: number | null;
  balance: Centimes;
  file: StoredFile;
}

const noticeOf = (world: World, unit: Unit, asOf: IsoDay, asked: Asked): Notice => ({
  ...asked,
  id: newId(world, "notice"),
  unit,
  asOf,
  year: residenceOf(world).chargedUntil === null ? null : yearOf(asOf),
  balance: balanceOn(unit.ledger, asOf),
  file: storeFile(world, dueNotices(world, [unit], asked.language)),
});

/** The newest first. */
export const noticesOf = part("notices", (world): Notice[] =>
  pastBatches(world).flatMap(({ units, asOf, language, producedBy }) =>
    units.map((unit) => noticeOf(world, unit, asOf, { language, producedBy })),
  ),
);

/** How far the notices of this year are among some units. Until the residence starts, there is nothing to ask for. */
export function yearNotices(world: World, units: readonly Unit[]) {
  const year = thisYear(world);
  const active = units.filter(({ isActive }) => isActive);
  const noticed = new Set(noticesOf(world).flatMap((notice) => (notice.year === year ? [notice.unit] : [])));
  return {
    year,
    active,
    isDue: residenceOf(world).chargedUntil !== null && active.length > 0,
    missing: active.filter((unit) => !noticed.has(unit)),
  };
}

export function makeNotice(world: World, unit: Unit, asked: Asked): Notice {
  const notice = noticeOf(world, unit, today(world), asked);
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

/** In autumn, everybody who owed was told so. */
const pastBatches = part("past notices", (world): NoticeBatch[] => {
  const units = unitsOf(world).filter(({ isActive, ledger }) => isActive && ledger.balance < 0);
  if (!units.length) return [];
  const batch: NoticeBatch = {
    id: "notice-batch-1",
    scope: "OWING",
    building: null,
    asOf: addDays(world.madeOn, -45),
    units,
    language: "fr",
    producedBy: staffOf(world)[0]?.name ?? "",
    status: "SUCCEEDED",
    file: storeFile(world, dueNotices(world, units, "fr")),
  };
  return [batch];
});

/** The newest first. */
export const noticeBatchesOf = part("notice batches", (world) => [...pastBatches(world)]);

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
