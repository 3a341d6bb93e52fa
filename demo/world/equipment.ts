/*
 * Describes the residence's machines, the visits that looked after them and when the next one is
 * due. Seeds are turned into full records, with days counted back from world.madeOn and suppliers
 * and buildings looked up. Visits before the last are worked out backwards from it by the
 * machine's interval. nextOn is a stored value; nextAfter works out a new date without writing it.
 */
import { addMonths } from "@/core/format/days";
import type { EquipmentKind } from "@/features/upkeep/data/equipmentKinds";
import { type Building, buildingsOf } from "./buildings";
import { addDays, type IsoDay, type IsoInstant } from "./days";
import { atOffice } from "./moneyIn";
import { type Payee, payeesOf } from "./payees";
import { staffOf } from "./staff";
import { part, type World } from "./world";

export interface Visit {
  id: string;
  servicedOn: IsoDay;
  /**
   * Nobody when the machine has no supplier; technician can still name a person.
   */
  performer: Payee | null;
  technician: string;
  note: string;
  recordedBy: string;
  inSupportSession: boolean;
}

/** What is known of a machine; an edit changes any of it. */
export interface Machine {
  name: string;
  kind: EquipmentKind;
  building: Building | null;
  location: string;
  brand: string;
  model: string;
  serialNumber: string;
  installedOn: IsoDay | null;
  maintainer: Payee | null;
  /**
   * Without it no date follows: nextOn in the seeds and nextAfter both give null.
   */
  intervalMonths: number | null;
  nextOn: IsoDay | null;
  note: string;
}

export interface Equipment extends Machine {
  id: string;
  /**
   * Null while the machine is in use.
   */
  switchedOff: { at: IsoInstant; reason: string } | null;
  visits: Visit[];
}

/**
 * The left-out fields are links or dates, which a seed gives as a place, an id or days, or which
 * are worked out.
 */
interface Seed extends Partial<Omit<Machine, "building" | "installedOn" | "maintainer" | "nextOn">> {
  name: string;
  kind: EquipmentKind;
  /** Place among the buildings; the whole residence where there is none. */
  building?: number;
  /** The supplier's id. */
  maintainer?: string;
  technician?: string;
  /** How long ago it was looked after last, and how often until then. */
  lastDaysAgo?: number;
  /**
   * How many, the last included; has no effect without lastDaysAgo.
   */
  visits?: number;
  switchedOff?: string;
}

/**
 * The offsets set up different cases: lift A was seen 371 days ago with a 12-month interval, so
 * its next visit is some days late on madeOn, while lift B, monthly and seen 24 days ago, is due
 * within a week.
 */
const SEEDS: readonly Seed[] = [
  {
    name: "Ascenseur A",
    kind: "LIFT",
    building: 0,
    brand: "Tafoukt",
    model: "Panorama 6",
    serialNumber: "TFK-2019-0417",
    maintainer: "payee-1",
    technician: "Karim",
    intervalMonths: 12,
    lastDaysAgo: 371,
    visits: 3,
    note: "La clé de la machinerie est chez le gardien.",
  },
  {
    name: "Ascenseur B",
    kind: "LIFT",
    building: 1,
    brand: "Tafoukt",
    model: "Panorama 6",
    serialNumber: "TFK-2019-0418",
    maintainer: "payee-1",
    technician: "Karim",
    intervalMonths: 1,
    lastDaysAgo: 24,
    visits: 26,
  },
  {
    name: "Portail du parking",
    kind: "GATE",
    location: "Entrée du parking",
    technician: "Youssef, serrurier",
    intervalMonths: 6,
    lastDaysAgo: 80,
    visits: 4,
  },
  {
    name: "Surpresseur",
    kind: "WATER_PUMP",
    location: "Local technique au sous-sol",
    brand: "Aïn",
    model: "S-40",
    maintainer: "payee-5",
    intervalMonths: 6,
    lastDaysAgo: 45,
    visits: 5,
  },
  { name: "Interphone vidéo", kind: "OTHER", building: 2, location: "Entrée" },
  { name: "Groupe électrogène", kind: "GENERATOR", location: "Cour", intervalMonths: 12 },
  {
    name: "Ancienne pompe",
    kind: "WATER_PUMP",
    location: "Local technique au sous-sol",
    lastDaysAgo: 420,
    visits: 2,
    switchedOff: "Remplacée par le surpresseur",
  },
];

export const equipmentOf = part("equipment", (world): Equipment[] =>
  world.recipe.started ? SEEDS.map((seed, index) => known(world, seed, index)) : [],
);

function known(world: World, seed: Seed, index: number): Equipment {
  const {
    building,
    maintainer: payeeId,
    lastDaysAgo,
    visits = 0,
    technician = "",
    switchedOff,
    ...told
  } = seed;
  // A seed without a supplier's id matches no payee and gets null.
  const maintainer = payeesOf(world).find(({ id }) => id === payeeId) ?? null;
  const last = lastDaysAgo === undefined ? null : addDays(world.madeOn, -lastDaysAgo);
  // Without an interval past visits are set 12 months apart, yet nextOn stays null. The old pump
  // gets visits 420 days ago and 12 months before that.
  const months = seed.intervalMonths ?? null;
  // Order matters: empty texts first, then the seed's own words over them, then the looked-up and
  // computed values. Visits come newest first, from place 0.
  return {
    id: `equipment-${index + 1}`,
    location: "",
    brand: "",
    model: "",
    serialNumber: "",
    note: "",
    ...told,
    building: building === undefined ? null : (buildingsOf(world)[building] ?? null),
    installedOn: seed.brand ? addDays(world.madeOn, -2400) : null,
    maintainer,
    intervalMonths: months,
    nextOn: last && months ? addMonths(last, months) : null,
    switchedOff: switchedOff
      ? { at: atOffice(addDays(world.madeOn, -300), index), reason: switchedOff }
      : null,
    visits: Array.from({ length: last ? visits : 0 }, (_, place) => ({
      id: `visit-${index + 1}-${place + 1}`,
      servicedOn: addMonths(last ?? "", -place * (months ?? 12)),
      performer: maintainer,
      technician,
      note: place === 0 && seed.kind === "LIFT" ? "Câbles et freins contrôlés" : "",
      recordedBy: staffOf(world)[place % 2]?.name ?? "",
      inSupportSession: false,
    })),
  };
}

/** Whether no visit is later than that day. */
export const isLatest = ({ visits }: Equipment, day: IsoDay) =>
  visits.every(({ servicedOn }) => servicedOn <= day);

/** When the next visit is due after one on that day. */
export const nextAfter = ({ intervalMonths }: Equipment, day: IsoDay): IsoDay | null =>
  intervalMonths ? addMonths(day, intervalMonths) : null;
