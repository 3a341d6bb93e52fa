import { buildingsOf, thisYear, type UnitType } from "./buildings";
import type { IsoDay } from "./days";
import { residenceOf } from "./residence";
import { chargeYear, type Owner, openAccount, setOwners, type Unit, type UnitFacts } from "./unit";
import { unitsOf } from "./units";
import { newId, type World } from "./world";

interface NewUnit extends Partial<Omit<UnitFacts, "reference" | "type">> {
  reference: string;
  type: UnitType;
  attachedTo?: Unit | null;
  /** The first one is the main contact. */
  owners: Owner[];
  opening: Unit["opening"];
}

/** A unit enters the books: in its place among the others, with its owners and its account opened. */
export function addUnit(world: World, { owners, opening, ...facts }: NewUnit): Unit {
  const unit: Unit = {
    id: newId(world, "unit"),
    place: 0,
    building: null,
    floor: "",
    sizeM2: null,
    landTitle: "",
    occupancy: null,
    occupantName: "",
    occupantPhone: "",
    attachedTo: null,
    ...facts,
    isActive: true,
    owners: [],
    ownAmounts: [],
    joinedIn: residenceOf(world).chargedUntil,
    opening,
    ledger: { lines: [], balance: 0 },
  };
  putInPlace(world, unit);
  setOwners(unit, owners);
  open(world, unit, opening);
  return unit;
}

/** What is owed from before a year is owed at the end of the one before. */
const eveOf = (year: number): IsoDay => `${year - 1}-12-31`;

/**
 * Opens the account of a unit, or opens it anew. In a residence that runs, a new unit owes its year at once, unless
 * its past was told: that holds the year already.
 */
export function open(world: World, unit: Unit, opening: Unit["opening"]): void {
  const { joinedIn, ledger } = unit;
  if (joinedIn !== null) {
    const charged = ledger.lines.find(({ kind, year }) => kind === "YEAR" && year === joinedIn);
    ledger.lines = ledger.lines.filter((line) => line !== charged);
    ledger.balance -= charged?.amount ?? 0;
  }
  openAccount(unit, opening, joinedIn === null ? eveOf(thisYear(world)) : `${joinedIn}-01-01`);
  if (joinedIn !== null && opening.creation === "NEW") chargeYear(unit, joinedIn);
}

/** Whether a unit's account holds nothing but how it was opened. */
export const isAsOpened = ({ joinedIn, ledger }: Unit): boolean =>
  ledger.lines.every(({ kind, year }) => kind === "STARTING_VALUE" || (kind === "YEAR" && year === joinedIn));

/** Once a year was charged on top, an opening that is told anew would hold that year a second time. */
export const isJustOpened = (world: World, unit: Unit): boolean =>
  unit.joinedIn === residenceOf(world).chargedUntil && isAsOpened(unit);

/**
 * The residence starts: what units bring with them is from before this year, however long ago it was typed, and each one
 * in use owes the year on top.
 */
export function start(world: World, year: number): void {
  for (const unit of unitsOf(world)) {
    const { lines } = unit.ledger;
    const opening = lines.find(({ kind }) => kind === "STARTING_VALUE");
    // Money that came in meanwhile still comes after it.
    const others = lines.flatMap((line) => (line === opening ? [] : [line.date]));
    if (opening) opening.date = [eveOf(year), ...others].sort()[0] ?? opening.date;
    chargeYear(unit, year);
  }
  residenceOf(world).chargedUntil = year;
}

/** A unit is in use again. It owes the year that runs as a new one does, unless its account holds that year already. */
export function switchOn(world: World, unit: Unit): void {
  unit.isActive = true;
  const { chargedUntil: year } = residenceOf(world);
  const { joinedIn, opening, ledger } = unit;
  const isHeld = joinedIn === year && opening.creation !== "NEW";
  if (year === null || isHeld || ledger.lines.some((line) => line.year === year)) return;
  chargeYear(unit, year);
}

/** Units stand by building, then by reference; those outside every building come last. */
export function putInPlace(world: World, unit: Unit): void {
  const units = unitsOf(world);
  if (units.includes(unit)) units.splice(units.indexOf(unit), 1);
  const buildings = buildingsOf(world);
  const rank = ({ building }: Unit) => (building ? buildings.indexOf(building) : buildings.length);
  const isBefore = (other: Unit) =>
    rank(other) === rank(unit)
      ? other.reference.localeCompare(unit.reference, "fr", { numeric: true }) <= 0
      : rank(other) < rank(unit);
  const at = units.findLastIndex(isBefore) + 1;
  const [before, after] = [units[at - 1], units[at]];
  const from = before?.place ?? (after?.place ?? 1) - 2;
  unit.place = after ? (from + after.place) / 2 : from + 1;
  units.splice(at, 0, unit);
}
