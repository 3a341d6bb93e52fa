import { type IsoDay, yearOf } from "./days";
import type { Centimes } from "./money";
import { newId, part, today, type World } from "./world";

export interface Building {
  id: string;
  name: string;
  address: string;
  floors: number | null;
}

/** From a year on, an amount per year, until a later change takes over. */
export interface AmountChange {
  id: string;
  fromYear: number;
  amount: Centimes | null;
  note: string;
  withdrawn: boolean;
  madeOn: IsoDay;
}

export interface UnitType {
  id: string;
  name: string;
  nameAr: string;
  isActive: boolean;
  changes: AmountChange[];
}

/** The first year of the books: two whole years lie behind today. */
export const firstYear = (world: World) => yearOf(world.madeOn) - 2;

/** The first year that its units pay for. */
export const startYear = (world: World) => (world.recipe.started ? firstYear(world) : yearOf(world.madeOn));

export const thisYear = (world: World) => yearOf(today(world));

/** A, B … Z, AA, AB … */
export function buildingLetters(index: number): string {
  const last = String.fromCharCode(65 + (index % 26));
  return index < 26 ? last : buildingLetters(Math.floor(index / 26) - 1) + last;
}

function buildingCount({ units }: World["recipe"]): number {
  return units > 250 ? Math.ceil(units / 250) : Math.ceil(units / 20);
}

export const buildingsOf = part("buildings", (world): Building[] =>
  Array.from({ length: buildingCount(world.recipe) }, (_, index) => ({
    id: `building-${index + 1}`,
    name: `Immeuble ${buildingLetters(index)}`,
    address: `${12 + 2 * index}, rue des Orangers`,
    floors: 5,
  })),
);

interface TypeSeed {
  name: string;
  nameAr: string;
  /** Dirhams a year at the start, and since last year. */
  first: number;
  since?: number;
  /** Decided for next year. */
  planned?: number;
  off?: boolean;
}

const TYPES: readonly TypeSeed[] = [
  { name: "Appartement F3", nameAr: "شقة F3", first: 2_800, since: 3_000 },
  { name: "Appartement F4", nameAr: "شقة F4", first: 3_400, since: 3_600, planned: 3_800 },
  { name: "Duplex", nameAr: "دوبلكس", first: 4_800 },
  { name: "Magasin", nameAr: "محل تجاري", first: 2_400 },
  { name: "Place de parking", nameAr: "موقف سيارة", first: 600 },
  { name: "Bureau", nameAr: "مكتب", first: 3_000, off: true },
];

export const unitTypesOf = part("unit types", (world): UnitType[] => {
  if (!world.recipe.units) return [];
  const start = startYear(world);
  return TYPES.map(({ name, nameAr, first, since, planned, off }, index) => {
    const id = `type-${index + 1}`;
    const change = (fromYear: number, amount: number, note: string): AmountChange => ({
      id: `${id}-${fromYear}`,
      fromYear,
      amount: amount * 100,
      note,
      withdrawn: false,
      madeOn: `${fromYear - 1}-12-12`,
    });
    const changes = [change(start, first, "")];
    if (since && world.recipe.started) changes.push(change(start + 1, since, "Décision de l’assemblée"));
    if (planned && world.recipe.started)
      changes.push(change(start + 3, planned, "Nouveau contrat d’ascenseur"));
    return { id, name, nameAr, isActive: !off, changes };
  });
});

/** The change that rules a year. */
export function changeFor(changes: readonly AmountChange[], year: number): AmountChange | undefined {
  let ruling: AmountChange | undefined;
  for (const change of changes) {
    if (change.withdrawn || change.fromYear > year) continue;
    if (!ruling || change.fromYear >= ruling.fromYear) ruling = change;
  }
  return ruling;
}

type Decision = Pick<AmountChange, "fromYear" | "amount" | "note">;

/** Writes down an amount from a year on. It takes the place of one that was decided for the same year. */
export function decide(world: World, changes: AmountChange[], decision: Decision): void {
  for (const change of changes) if (change.fromYear === decision.fromYear) change.withdrawn = true;
  changes.push({ ...decision, id: newId(world, "amount"), withdrawn: false, madeOn: today(world) });
}
