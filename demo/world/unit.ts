import { type AmountChange, type Building, changeFor, type UnitType } from "./buildings";
import type { IsoDay } from "./days";
import { type Ledger, post, strike, type YearOwed } from "./ledger";
import { type Centimes, sum } from "./money";

export interface Owner {
  id: string;
  kind: "PERSON" | "COMPANY";
  name: string;
  contactPerson: string;
  phone: string | null;
  secondPhone: string | null;
  email: string | null;
  idCardNumber: string | null;
  ice: string | null;
  rcNumber: string | null;
  address: string | null;
  livesAbroad: boolean | null;
  note: string;
  units: Unit[];
}

/** A charge or a payment from before the unit entered the books. */
export interface OpeningRow {
  id: string;
  kind: "CHARGE" | "PAYMENT";
  year: number | null;
  date: string | null;
  amount: Centimes;
  note: string;
}

/** What is known of a unit; an edit changes any of it. */
export interface UnitFacts {
  reference: string;
  building: Building | null;
  type: UnitType;
  floor: string;
  sizeM2: string | null;
  landTitle: string;
  occupancy: "OWNER" | "RENTED" | "EMPTY" | null;
  occupantName: string;
  occupantPhone: string;
}

export interface Unit extends UnitFacts {
  id: string;
  /** Place in the order of buildings and references. */
  place: number;
  attachedTo: Unit | null;
  isActive: boolean;
  /** The first one is the main contact. */
  owners: Owner[];
  ownAmounts: AmountChange[];
  /** The last year that was charged when the unit came; null for those there from the start. */
  joinedIn: number | null;
  opening: { creation: "NEW" | "EXISTED" | "HISTORY"; value: Centimes | null; rows: OpeningRow[] };
  ledger: Ledger;
}

/** An amount of the unit's own; nothing while it pays what its type pays. */
export const ownAmountFor = ({ ownAmounts }: Unit, year: number): Centimes | null =>
  changeFor(ownAmounts, year)?.amount ?? null;

export const amountFor = (unit: Unit, year: number): Centimes | null =>
  ownAmountFor(unit, year) ?? changeFor(unit.type.changes, year)?.amount ?? null;

/** What a unit pays for a year. Once that is charged its account says so, whatever its type is by now. */
export function dueFor(unit: Unit, year: number): Centimes | null {
  const charged = unit.ledger.lines.find((line) => line.kind === "YEAR" && line.year === year);
  return charged ? -charged.amount : amountFor(unit, year);
}

/** Charges a unit its amount for a year, on the first of January. */
export function chargeYear(unit: Unit, year: number): void {
  const amount = unit.isActive ? amountFor(unit, year) : null;
  if (!amount) return;
  const id = `${unit.id}-${year}`;
  post(unit.ledger, {
    id,
    kind: "YEAR",
    year,
    date: `${year}-01-01`,
    amount: -amount,
    reason: "",
    source: null,
  });
}

export function setOwners(unit: Unit, owners: Owner[]): void {
  for (const owner of unit.owners) owner.units = owner.units.filter((each) => each !== unit);
  for (const owner of owners) owner.units.push(unit);
  unit.owners = owners;
}

/** What is left of each year that was told, the oldest being paid first. */
function owedByYear(rows: readonly OpeningRow[]): YearOwed[] {
  const charges = Map.groupBy(rows, ({ kind, year }) => (kind === "CHARGE" ? year : null));
  let paid = sum(rows, ({ kind, amount }) => (kind === "PAYMENT" ? amount : 0));
  return [...charges]
    .flatMap(([year, rows]) => (year === null ? [] : [{ year, owed: sum(rows, ({ amount }) => amount) }]))
    .sort((one, other) => one.year - other.year)
    .flatMap(({ year, owed }) => {
      const settled = Math.min(owed, paid);
      paid -= settled;
      return settled < owed ? [{ year, owed: owed - settled }] : [];
    });
}

/** Opens the account of a unit that already had a past. */
export function openAccount(unit: Unit, opening: Unit["opening"], day: IsoDay): void {
  const source = `${unit.id}-start`;
  strike(unit.ledger, source);
  unit.opening = opening;
  if (!opening.value) return;
  post(unit.ledger, {
    id: source,
    kind: "STARTING_VALUE",
    year: null,
    date: day,
    amount: opening.value,
    reason: "",
    source,
    years: owedByYear(opening.rows),
  });
}
