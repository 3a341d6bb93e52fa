/*
 * Makes the units of the sample residence together with their owners and accounts. unitsOf shares
 * the units out among the buildings, adds a few outside them and gives each an owner. It then lets
 * setApart alter single units before the past years are charged; a residence that has not started
 * stops short of both. Units and owners point at each other, so later changes go through setOwners
 * to keep both sides equal. chargeNewYears carries the charging on as time passes.
 */
import {
  type Building,
  buildingLetters,
  buildingsOf,
  firstYear,
  type UnitType,
  unitTypesOf,
} from "./buildings";
import { yearOf } from "./days";
import { companyName, personName, phoneNumber } from "./people";
import type { Chance } from "./random";
import { residenceOf } from "./residence";
import { chargeYear, type OpeningRow, type Owner, openAccount, setOwners, type Unit } from "./unit";
import { part, today, type World } from "./world";

/**
 * The index gives each owner an id and papers of their own: a person with index 2 gets BK100074.
 */
function makeOwner(index: number, luck: Chance, company: boolean): Owner {
  const name = company ? companyName(luck) : personName(luck);
  return {
    id: `owner-${index}`,
    kind: company ? "COMPANY" : "PERSON",
    name,
    contactPerson: company ? personName(luck) : "",
    phone: luck.holds(96) ? phoneNumber(luck) : null,
    secondPhone: luck.holds(12) ? phoneNumber(luck) : null,
    email: luck.holds(45) ? `proprietaire.${index}@example.com` : null,
    idCardNumber: company ? null : `BK${100_000 + index * 37}`,
    ice: company ? `00${1_234_567_000_000 + index}` : null,
    rcNumber: company ? String(50_000 + index) : null,
    address: null,
    livesAbroad: luck.holds(8) ? true : null,
    note: "",
    units: [],
  };
}

/** Where the unit at a place of its building lies, and what it is. */
function kindOf(place: number, total: number): { type: number; floor: string } {
  // Only a building of more than 12 units gives its first two places to type 3, which has no
  // floor.
  if (place < 2 && total > 12) return { type: 3, floor: "" };
  // Spreads the places from the third on over floors 1 to 5. With 20 units, place 10 gives 1 +
  // floor(40 / 18) = 3. The lower limit of 1 avoids a division by zero in a building of two.
  const floor = String(1 + Math.floor(((place - 2) * 5) / Math.max(1, total - 2)));
  if (place >= total - 2) return { type: 2, floor: "5" };
  return { type: place % 3 === 0 ? 1 : 0, floor };
}

export const unitsOf = part("every unit", (world, luck): Unit[] => {
  const { recipe } = world;
  const types = unitTypesOf(world);
  const buildings = buildingsOf(world);
  const outside = recipe.units >= 20 ? 3 : 0;
  const units: Unit[] = [];
  let owners = 0;

  const add = (reference: string, building: Building | null, type: UnitType | undefined, floor: string) => {
    // A type missing from the list means no unit, and the total then falls short of the recipe.
    if (!type) return;
    // Equals the unit's index in the list, which the look at the unit before relies on.
    const place = units.length;
    const unit: Unit = {
      id: `unit-${place + 1}`,
      reference,
      place,
      building,
      type,
      floor,
      sizeM2: luck.holds(80) ? `${luck.between(58, 140)}.${luck.pick(["00", "50"])}` : null,
      landTitle: building ? `${41_000 + place}/C` : "",
      occupancy: luck.pick(["OWNER", "OWNER", "OWNER", "RENTED", "EMPTY", null]),
      occupantName: "",
      occupantPhone: "",
      attachedTo: null,
      isActive: true,
      owners: [],
      ownAmounts: [],
      joinedIn: null,
      opening: { creation: "NEW", value: null, rows: [] },
      ledger: { lines: [], balance: 0 },
    };
    if (unit.occupancy === "RENTED") {
      unit.occupantName = personName(luck);
      unit.occupantPhone = phoneNumber(luck);
    }
    const before = units[place - 1]?.owners[0];
    // Now and then a unit in a building goes to the first owner of the unit before it, so some
    // owners have several. The counter moves only for new owners, which leaves no gaps in their
    // ids.
    const known = before && building && luck.holds(5) ? before : undefined;
    if (!known) owners += 1;
    const owner = known ?? makeOwner(owners, luck, type.name === "Magasin" && luck.holds(40));
    unit.owners.push(owner);
    owner.units.push(unit);
    units.push(unit);
  };

  const inside = recipe.units - outside;
  for (const [index, building] of buildings.entries()) {
    // Rounding the running totals instead of each share makes the parts add up exactly: 45 units
    // in two buildings become 23 and 22.
    const from = Math.round((inside * index) / buildings.length);
    const total = Math.round((inside * (index + 1)) / buildings.length) - from;
    for (let place = 0; place < total; place += 1) {
      const { type, floor } = kindOf(place, total);
      add(`${buildingLetters(index)}${place + 1}`, building, types[type], floor);
    }
  }
  for (let place = 1; place <= outside; place += 1) add(`P${place}`, null, types[4], "");
  if (!recipe.started) {
    for (const unit of units.slice(-2)) setOwners(unit, []);
    return units;
  }
  // Has to come before the charging, because chargeYear reads the own amounts set here.
  setApart(world, units);
  for (let year = firstYear(world); year <= yearOf(world.madeOn); year += 1) {
    for (const unit of units) chargeYear(unit, year);
  }
  // Switched off only after the charging: the unit keeps its past charges, and chargeYear skips it
  // from then on.
  const left = units[30];
  if (left) left.isActive = false;
  return units;
});

/** Single units with a story of their own, so that every state of a unit can be seen somewhere. */
function setApart(world: World, units: readonly Unit[]): void {
  const start = firstYear(world);
  // A small residence lacks some of these places, hence the check before each use.
  const [existed, told, own, whole, shared] = [5, 9, 13, 17, 2].map((place) => units[place]);
  if (existed) {
    openAccount(existed, { creation: "EXISTED", value: -240_000, rows: [] }, `${start}-01-01`);
  }
  if (told) {
    const year = start - 1;
    // The rows have to agree with the value passed below: 280,000 charged less 180,000 paid leaves
    // 100,000 owed.
    const rows: OpeningRow[] = [
      { id: "opening-1", kind: "CHARGE", year, date: null, amount: 280_000, note: "" },
      {
        id: "opening-2",
        kind: "PAYMENT",
        year: null,
        date: `${year}-06-14`,
        amount: 180_000,
        note: "Espèces",
      },
    ];
    openAccount(told, { creation: "HISTORY", value: -100_000, rows }, `${start}-01-01`);
  }
  if (own) {
    const note = "Rez-de-jardin, sans ascenseur";
    const id = `${own.id}-own`;
    const madeOn = `${start}-12-20`;
    own.ownAmounts = [{ id, fromYear: start + 1, amount: 250_000, note, withdrawn: false, madeOn }];
  }
  const parking = units.at(-1);
  // With fewer than 20 units none lies outside, so the last one has a building and stays as it is.
  if (whole && parking && !parking.building) {
    parking.attachedTo = whole;
    setOwners(parking, whole.owners.slice(0, 1));
  }
  const partner = units[21]?.owners[0];
  // The partner comes last, so the first owner stays the main contact.
  if (partner && shared) setOwners(shared, [...shared.owners, partner]);
}

/**
 * Owners are reached through their units: one with several is listed once, one left without any
 * not at all.
 */
export const ownersOf = part("owners", (world): Owner[] => [
  ...new Set(unitsOf(world).flatMap(({ owners }) => owners)),
]);

export const unitCount = (world: World) => unitsOf(world).filter(({ isActive }) => isActive).length;

/** Every year is charged on its first day, once the residence has started. */
export function chargeNewYears(world: World): void {
  const residence = residenceOf(world);
  const year = yearOf(today(world));
  // Catches up year by year, so being two years behind means two rounds. Nothing is charged while
  // chargedUntil is null, and raising it keeps a later call from charging the same year again.
  while (residence.chargedUntil !== null && residence.chargedUntil < year) {
    residence.chargedUntil += 1;
    for (const unit of unitsOf(world)) chargeYear(unit, residence.chargedUntil);
  }
}
