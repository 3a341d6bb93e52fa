/*
 * Takes units and their owners in from a workbook, in two stages with a confirmation between them.
 * A posted file starts as VALIDATING and becomes READY or REJECTED; confirming a READY one makes
 * it IMPORTING, which ends as DONE or FAILED. No timer drives this: reading an import, alone or in
 * the list, calls advance, which moves its work on. The imports are kept as one list per world and
 * changed in place. Units and owners are written in takeIn, reached after a second check without
 * faults.
 */
import type { UnitImport, UnitImportRow, UnitImportStatus } from "@/features/imports/data/imports";
import { logOf } from "../log/book";
import { storeFile } from "../papers/files";
import { unitTemplate } from "../papers/unitTemplate";
import { readSheet } from "../papers/workbook";
import { type Call, on } from "../server/calls";
import { read, required, storedFile } from "../server/fields";
import { remember } from "../server/history";
import { checkSheet, type ImportFault, type ImportLine, type ImportOwner } from "../server/importCheck";
import { Body } from "../server/input";
import { itemIn } from "../server/lists";
import { addOwner } from "../server/ownerBodies";
import { unitsByReference } from "../server/references";
import { Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { firstYear } from "../world/buildings";
import type { IsoInstant } from "../world/days";
import { decimal, decimalOrNull, sum } from "../world/money";
import { addUnit } from "../world/newUnits";
import { residenceOf } from "../world/residence";
import type { Owner } from "../world/unit";
import { newId, now, part, type World } from "../world/world";

const FOR_ALL = { code: "units.create", allBuildings: true } as const;
const CONFIRM_MS = 24 * 3_600_000;

/**
 * The working state behind the records that go out. advance and the confirm request change it in
 * place, so whoever holds an import sees its newest status.
 */
interface Import {
  id: string;
  fileName: string;
  /**
   * Called anew for each check, so the workbook is read again when the import is carried out.
   */
  bytes: () => Uint8Array;
  createdAt: IsoInstant;
  status: UnitImportStatus;
  /** Reads left until the server is done with its present work. */
  left: number;
  /**
   * Null until the workbook was checked, and still null after that if no sheet could be read from
   * it.
   */
  rowCount: number | null;
  lines: ImportLine[];
  faults: ImportFault[];
  /**
   * Set when a check finds no faults, and null after a rejection.
   */
  readyUntil: IsoInstant | null;
}

/**
 * Shared by the two imports below. Both have a finished status, so advance returns them before it
 * would ask for bytes or use up reads.
 */
const SENT = { bytes: () => new Uint8Array(), left: 0, lines: [], readyUntil: null };

/** The residence began with a workbook. The parking spaces came later, with mistakes, and were then typed by hand. */
const importsOf = part("unit imports", (world): Import[] => {
  // A residence that has not started gets an empty list.
  const { units, started } = world.recipe;
  if (!started) return [];
  const day = (monthAndDay: string) => `${firstYear(world)}-${monthAndDay}T10:24:00.000Z`;
  const fault = (code: string, row: number, column: string, value: string) => ({ code, row, column, value });
  return [
    {
      ...SENT,
      id: "import-1",
      fileName: "Tous les lots.xlsx",
      createdAt: day("01-02"),
      status: "DONE",
      rowCount: units,
      faults: [],
    },
    {
      ...SENT,
      id: "import-2",
      fileName: "Parkings.xlsx",
      createdAt: day("01-05"),
      status: "REJECTED",
      rowCount: 3,
      faults: [
        fault("UNKNOWN_UNIT_TYPE", 2, "Type de lot", "Garage"),
        fault("ATTACHED_TO_NOT_FOUND", 3, "Rattaché à", "A81"),
        fault("NOT_AN_AMOUNT", 4, "Solde de départ", "à voir"),
      ],
    },
  ];
});

/**
 * The first row is taken as the heading: 4 rows in the sheet make a row count of 3. The floor of 0
 * keeps an empty sheet from counting as -1.
 */
const check = (world: World, { bytes }: Import) => {
  const sheet = readSheet(bytes());
  return { ...checkSheet(world, sheet), rowCount: sheet && Math.max(0, sheet.length - 1) };
};

/** Every read finds the work one step further. */
function advance(world: World, each: Import): Import {
  // Only the two working states move. The rest are returned untouched, however often they are
  // read.
  if (each.status !== "VALIDATING" && each.status !== "IMPORTING") return each;
  // A new import has 1 read left: the first read lowers it to 0 and still shows VALIDATING, and
  // the second runs the check.
  if (each.left > 0) {
    each.left -= 1;
    return each;
  }
  // Done in both working states, so an import is judged against the world as it is now, not as it
  // was when it became READY.
  const { faults, lines, rowCount } = check(world, each);
  if (each.status === "VALIDATING") {
    Object.assign(each, { faults, lines, rowCount, status: faults.length ? "REJECTED" : "READY" });
    // The day for confirming counts from the read that finished the check, not from the upload.
    each.readyUntil = faults.length ? null : new Date(Date.parse(now(world)) + CONFIRM_MS).toISOString();
    return each;
  }
  // The residence may have changed since the workbook was looked over: then nothing enters it.
  if (!faults.length) {
    const brought = takeIn(world, lines);
    // The log line is found by this record name, so the text must match the one it was logged
    // under. Without such a line the import still goes through.
    const line = logOf(world).find(({ record }) => record === `unit-imports ${each.id}`);
    if (line) line.brought = brought;
  }
  each.status = faults.length ? "FAILED" : "DONE";
  return each;
}

/** The units and owners that came in, as the log calls records. */
function takeIn(world: World, lines: readonly ImportLine[]): string[] {
  // Keyed by the owner object of the lines: lines that share one object get one new owner between
  // them, not one each.
  const owners = new Map<ImportOwner, Owner>();
  const ownersOf = ({ owner }: ImportLine): Owner[] => {
    if (!owner || owner.known) return owner?.known ? [owner.known] : [];
    const added = owners.get(owner) ?? addOwner(world, new Body({ name: owner.name, phone: owner.phone }));
    owners.set(owner, added);
    return [added];
  };
  const units = lines.map((line) => {
    const { reference, type, building, floor, start } = line;
    // Null and 0 differ here: no starting value makes the unit NEW, while a starting value of 0
    // makes it one that EXISTED.
    const opening =
      start === null
        ? { creation: "NEW" as const, value: null, rows: [] }
        : { creation: "EXISTED" as const, value: start, rows: [] };
    return addUnit(world, { reference, type, building, floor, owners: ownersOf(line), opening });
  });
  // Read after all units were added, since a line may be attached to an apartment that comes
  // further down in the same workbook.
  const called = unitsByReference(world);
  // units was mapped from lines, so the same index means the same row in both. An apartment that
  // is not found leaves the unit attached to nothing.
  for (const [index, { apartment }] of lines.entries()) {
    const unit = units[index];
    if (unit && apartment) unit.attachedTo = called.get(folded(apartment)) ?? null;
  }
  // Owners who were already known are left out: only new ones entered the map.
  return [...units.map(({ id }) => `units ${id}`), ...[...owners.values()].map(({ id }) => `owners ${id}`)];
}

const listed = ({ id, fileName, createdAt, rowCount, status }: Import): UnitImportRow => ({
  id,
  file: { file_name: fileName },
  created_at: createdAt,
  row_count: rowCount,
  status,
});

function summaryOf(world: World, lines: readonly ImportLine[]): UnitImport["summary"] {
  // Drops 0 as well as null. Starts of -500, 200, 0 and null count as 2 starting values, with 500
  // owed and 200 in advance; year_lines counts just the null one, and only when the residence has
  // been charged.
  const starts = lines.flatMap(({ start }) => (start ? [start] : []));
  const isRunning = residenceOf(world).chargedUntil !== null;
  const created = lines.flatMap(({ owner }) => (owner && !owner.known ? [owner] : []));
  return {
    units: lines.length,
    new_owners: new Set(created).size,
    starting_values: starts.length,
    year_lines: isRunning ? lines.filter(({ start }) => start === null).length : 0,
    starting_owed_total: decimal(-sum(starts, (start) => Math.min(start, 0))),
    starting_advance_total: decimal(sum(starts, (start) => Math.max(start, 0))),
  };
}

function record(world: World, each: Import): UnitImport {
  const { lines, faults, status, readyUntil } = each;
  // The summary and preview need a finished check without faults; otherwise the errors stand
  // alone. At most 50 lines are previewed, while the summary covers them all.
  const isChecked = status !== "VALIDATING" && !faults.length;
  // Expiry is worked out at each reading and not stored, so an expired import keeps the status
  // READY.
  return {
    ...listed(each),
    is_expired: status === "READY" && readyUntil !== null && readyUntil < now(world),
    ready_expires_at: readyUntil,
    summary: isChecked && lines.length ? summaryOf(world, lines) : null,
    errors: faults,
    preview: isChecked
      ? lines.slice(0, 50).map(({ row, reference, type, building, owner, start }) => ({
          row,
          reference,
          unit_type: type.name,
          building: building?.name ?? null,
          owner_name: owner?.name ?? null,
          owner_is_new: !!owner && !owner.known,
          starting_value: decimalOrNull(start),
        }))
      : [],
  };
}

const importIn = ({ world, path }: Call<"{unit_import_id}">) => itemIn(importsOf(world), path.unit_import_id);

// The workbook is stored for the staff member, and the answer carries just the id of the stored
// file.
on("GET", "/unit-imports/template/", FOR_ALL, ({ world, query, session }) => ({
  id: storeFile(world, unitTemplate(query.language("language")), session.account.staffId).id,
}));

// toReversed copies, so the stored list keeps its order and the last one added comes first. The
// cut is made before advance, so imports beyond it do not move.
on("GET", "/unit-imports/", FOR_ALL, ({ world, query }) => ({
  results: importsOf(world)
    .toReversed()
    .slice(0, query.count("page_size", 20))
    .map((each) => listed(advance(world, each))),
}));

on("POST", "/unit-imports/", FOR_ALL, (call) => {
  const { world } = call;
  const { file_id: file } = read(call.body, { file_id: required(storedFile(call)) });
  const made: Import = {
    id: newId(world, "import"),
    fileName: file.name,
    bytes: file.bytes,
    createdAt: now(world),
    status: "VALIDATING",
    left: 1,
    rowCount: null,
    lines: [],
    faults: [],
    readyUntil: null,
  };
  importsOf(world).push(made);
  return record(world, made);
});

on("GET", "/unit-imports/{unit_import_id}/", FOR_ALL, (call) =>
  record(call.world, advance(call.world, importIn(call))),
);

on("POST", "/unit-imports/{unit_import_id}/confirm/", FOR_ALL, (call) => {
  // The import is not advanced here: it must have been read until READY before it can be
  // confirmed.
  const each = importIn(call);
  if (each.status !== "READY" || record(call.world, each).is_expired) {
    throw new Refusal(409, "IMPORT_NOT_READY", {
      fr: "Cet import ne peut plus être confirmé.",
      ar: "لم يعد بالإمكان تأكيد هذا الاستيراد.",
    });
  }
  // Nothing is taken in yet. The next read uses up the one left, and the read after it does the
  // work.
  Object.assign(each, { status: "IMPORTING", left: 1 });
  // A sum of 0 adds no amount to the log, which also happens when debts and advances cancel out,
  // as with -300 and 300.
  const starts = sum(each.lines, ({ start }) => start ?? 0);
  remember(call, { summary: each.fileName, ...(starts && { amount: starts }) });
});
