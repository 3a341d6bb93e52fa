import { parseMoneyInput } from "@/core/format";
import type { UnitImport } from "@/features/imports/data/imports";
import { UNIT_COLUMNS, type UnitColumn } from "../papers/unitTemplate";
import type { SheetRow } from "../papers/workbook";
import { type Building, buildingsOf, type UnitType, unitTypesOf } from "../world/buildings";
import { type Centimes, centimesOf } from "../world/money";
import type { Owner, Unit } from "../world/unit";
import { ownersOf } from "../world/units";
import type { World } from "../world/world";
import { isPhone } from "./ownerBodies";
import { unitsByReference } from "./references";
import { dialled, folded } from "./search";

const MOST_ROWS = 2000;

export type ImportFault = UnitImport["errors"][number];

/** Somebody whom the workbook names, once for all their lines. */
export interface ImportOwner {
  name: string;
  phone: string;
  /** Who they are in the books already. */
  known: Owner | null;
}

/** A line of the workbook that could be understood. */
export interface ImportLine {
  row: number;
  reference: string;
  type: UnitType;
  building: Building | null;
  floor: string;
  /** The reference of the apartment that the unit belongs to. */
  apartment: string;
  owner: ImportOwner | null;
  /** What the unit owed (below zero) or had paid ahead. */
  start: Centimes | null;
}

const same = (one: string, other: string) => folded(one) === folded(other);

/** Which column stands where, whatever the order and the language of the titles. */
function columnsOf(head: SheetRow | undefined): Partial<Record<UnitColumn, number>> {
  const places = Object.entries(UNIT_COLUMNS).map(([column, { fr, ar }]) => {
    const place = head?.cells.findIndex((title) => same(title, fr) || same(title, ar)) ?? -1;
    return [column, place < 0 ? undefined : place];
  });
  return Object.fromEntries(places);
}

const wholeFile = (code: string): ImportFault => ({ code, row: null, column: "", value: "" });

/** Reads what the lines say, and tells line by line what the residence can't take. */
export function checkSheet(world: World, sheet: readonly SheetRow[] | null) {
  const [head, ...rows] = sheet ?? [];
  const columns = columnsOf(head);
  const faults: ImportFault[] = [];
  if (!sheet) faults.push(wholeFile("FILE_UNREADABLE"));
  else if (!rows.length) faults.push(wholeFile("IMPORT_EMPTY"));
  if (rows.length > MOST_ROWS) return { lines: [], faults: [wholeFile("IMPORT_TOO_MANY_ROWS")] };

  // Blanks that nobody sees would make two people, or two units, of one.
  const at = ({ cells }: SheetRow, column: UnitColumn) =>
    (cells[columns[column] ?? -1] ?? "").replace(/\s+/g, " ");
  const inFile = Map.groupBy(rows, (row) => folded(at(row, "reference")));
  const units = unitsByReference(world);
  const ownerCalled = ownersIn(world);

  const lines = rows.flatMap((row): ImportLine[] => {
    const before = faults.length;
    const refuse = (code: string, column: UnitColumn) =>
      faults.push({
        code,
        row: row.row,
        column: head?.cells[columns[column] ?? -1] ?? UNIT_COLUMNS[column].fr,
        value: at(row, column),
      });

    const reference = at(row, "reference");
    if (!reference) refuse("REQUIRED", "reference");
    else if (inFile.get(folded(reference))?.[0] !== row) refuse("DUPLICATE_REFERENCE_IN_FILE", "reference");
    else if (units.get(folded(reference))?.isActive) refuse("UNIT_REFERENCE_TAKEN", "reference");

    const type = unitTypesOf(world).find(({ name, nameAr }) =>
      [name, nameAr].some((known) => known && same(known, at(row, "type"))),
    );
    if (!type) refuse("UNKNOWN_UNIT_TYPE", "type");
    else if (!type.isActive) refuse("UNIT_TYPE_INACTIVE", "type");

    const building = buildingsOf(world).find(({ name }) => same(name, at(row, "building"))) ?? null;
    if (at(row, "building") && !building) refuse("UNKNOWN_BUILDING", "building");

    const apartment = at(row, "apartment");
    const host: Unit | SheetRow | undefined =
      units.get(folded(apartment)) ?? inFile.get(folded(apartment))?.[0];
    if (apartment && !host) refuse("ATTACHED_TO_NOT_FOUND", "apartment");
    else if (apartment && host && (host === row || isAttached(host, at)))
      refuse("UNIT_ATTACH_INVALID", "apartment");

    const start = at(row, "start") ? centimesOf(parseMoneyInput(at(row, "start")) ?? "") : null;
    if (at(row, "start") && start === null) refuse("NOT_AN_AMOUNT", "start");

    const [name, phone] = [at(row, "owner"), wholePhone(at(row, "phone"))];
    if (phone && !name) refuse("REQUIRED", "owner");
    if (phone && !isPhone(phone)) refuse("NOT_A_PHONE", "phone");

    if (!type || faults.length > before) return [];
    return [
      {
        row: row.row,
        reference,
        type,
        building,
        floor: at(row, "floor"),
        apartment,
        owner: name ? ownerCalled(name, phone) : null,
        start,
      },
    ];
  });
  return { lines, faults };
}

const isAttached = (host: Unit | SheetRow, at: (row: SheetRow, column: UnitColumn) => string): boolean =>
  "cells" in host ? !!at(host, "apartment") : !!host.attachedTo || !host.isActive;

/** Office programs take a phone for an amount, and drop the zero or the plus that it begins with. */
function wholePhone(cell: string): string {
  const number = dialled(cell);
  if (/^[5-8]\d{8}$/.test(number)) return dialled(`0${number}`);
  return /^[1-9]\d{10,14}$/.test(number) ? `+${number}` : number;
}

/** Many people have the same name: only who has the same phone, too, is the same owner. */
function ownersIn(world: World): (name: string, phone: string) => ImportOwner {
  const keyOf = (name: string, phone: string) => `${folded(name)} ${dialled(phone)}`;
  const owners = new Map(
    ownersOf(world).map((known): [string, ImportOwner] => {
      const { name, phone } = known;
      return [keyOf(name, phone ?? ""), { name, phone: phone ?? "", known }];
    }),
  );
  return (name, phone) => {
    const key = keyOf(name, phone);
    const owner = owners.get(key) ?? { name, phone, known: null };
    owners.set(key, owner);
    return owner;
  };
}
