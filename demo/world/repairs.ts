/*
 * Keeps the problems reported in a residence, with their notes, papers and cost. A started world
 * gets its first repairs from a fixed table, plus one derived from a real plumbing expense, and
 * then all are numbered by age. Later ones come in through report, while attach and noteOn add to
 * a repair that already exists. These three change the list and its records in place, so they need
 * repairsOf to hand out the same array each time for a world.
 */
import { PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { type Building, buildingsOf } from "./buildings";
import { PLUMBING } from "./categories";
import { addDays, type IsoDay, type IsoInstant } from "./days";
import { type Equipment, equipmentOf } from "./equipment";
import { type Expense, expensesOf } from "./expenses";
import { atOffice } from "./moneyIn";
import { type Payee, payeesOf } from "./payees";
import { staffOf } from "./staff";
import { isNew, newId, now, part, type World } from "./world";

interface RepairNote {
  id: string;
  body: string;
  kind: "NOTE" | "STATUS";
  author: string;
  inSupportSession: boolean;
  at: IsoInstant;
}

interface Attached {
  id: string;
  file: StoredFile;
  addedAt: IsoInstant;
  addedBy: string;
}

/** What is said of a problem; an edit changes any of it. */
export interface Details {
  title: string;
  description: string;
  building: Building | null;
  location: string;
  /** The machine that it is about. */
  equipment: Equipment | null;
  reportedOn: IsoDay;
  isUrgent: boolean;
}

/** What is known of a problem when it is reported. */
export interface Problem extends Details {
  /**
   * A finished repair built by past has both repairedOn and repairer, the others have neither.
   * Nothing in report checks this, so whoever calls it must pass values that agree.
   */
  status: "OPEN" | "IN_PROGRESS" | "DONE" | "CANCELLED";
  repairedOn: IsoDay | null;
  /** A supplier, somebody by name, or both; none before it is repaired. */
  repairer: { payee: Payee | null; name: string } | null;
  reportedBy: string;
  inSupportSession: boolean;
}

export interface Repair extends Problem {
  id: string;
  /**
   * Counts from 1 within a residence. It is 0 only while repairsOf is still building the list.
   */
  number: number;
  reportedAt: IsoInstant;
  cancelledAt: IsoInstant | null;
  cancelReason: string | null;
  notes: RepairNote[];
  files: Attached[];
  /** What it cost. */
  expenses: Expense[];
}

/**
 * A short form of a past repair, which past fills out. Places count from 0, so 0 is a real place:
 * past compares with undefined, as a plain truth test would lose the first building. A place
 * beyond the end of its list becomes null.
 */
interface Seed {
  title: string;
  description?: string;
  /** Place among the buildings; the whole residence where there is none. */
  building?: number;
  location?: string;
  /** Place among the machines. */
  machine?: number;
  status: Repair["status"];
  urgent?: boolean;
  daysAgo: number;
  notes?: readonly string[];
  /** The name of a paper that came with it. */
  paper?: string;
  /** Place of the repairer among the payees. */
  by?: number;
  technician?: string;
}

/**
 * The order matters: a seed's position gives its id and picks who reported it. A seed put in the
 * middle shifts both for those after it.
 */
const SEEDS: readonly Seed[] = [
  {
    title: "Portail du parking bloqué",
    machine: 2,
    status: "OPEN",
    urgent: true,
    daysAgo: 1,
  },
  {
    title: "Ascenseur bloqué entre deux étages",
    building: 1,
    machine: 1,
    status: "IN_PROGRESS",
    urgent: true,
    daysAgo: 3,
    notes: ["Technicien appelé, il passe demain matin.", "Une pièce est commandée."],
  },
  {
    title: "Fuite d’eau au plafond",
    description: "Une tache s’étend depuis lundi, l’eau goutte la nuit.",
    building: 0,
    location: "Palier du 3e",
    status: "IN_PROGRESS",
    daysAgo: 9,
    notes: ["Le plombier cherche l’origine chez le voisin du dessus."],
    paper: "Devis du plombier",
  },
  {
    title: "Interphone muet",
    building: 2,
    location: "Entrée",
    machine: 4,
    status: "OPEN",
    daysAgo: 16,
  },
  {
    title: "Lampes grillées dans l’escalier",
    building: 0,
    status: "DONE",
    daysAgo: 34,
    technician: "Le gardien",
  },
  { title: "Boîtes aux lettres abîmées", building: 1, status: "DONE", daysAgo: 71, by: 8 },
  { title: "Pompe de l’arrosage en panne", location: "Jardin", status: "CANCELLED", daysAgo: 90 },
];

export const repairsOf = part("repairs", (world): Repair[] => {
  if (!world.recipe.started) return [];
  const repairs = SEEDS.map((seed, index) => past(world, seed, index));
  // The place is one more than the seeds, so with seven of them this one becomes "repair-8" and no
  // id is used twice.
  const mended = plumbing(world, repairs.length + 1);
  if (mended) repairs.push(mended);
  // The latest reported has the highest number.
  const byAge = repairs.toSorted((one, other) => (one.reportedOn < other.reportedOn ? -1 : 1));
  // The sorted copy holds the same objects, so the numbers land in the list that is returned,
  // which keeps its own order. Among the seeds alone, the pump of 90 days ago gets 1 and the gate
  // of yesterday gets 7.
  for (const [index, repair] of byAge.entries()) repair.number = index + 1;
  return repairs;
});

/**
 * Dates are counted from the report: a finished repair was mended four days later, a cancelled one
 * was dropped after two. Each note comes a day after the one before. For the lift, at index 1, the
 * first note is on the day of the report with offset 61, the second on the next day with 121.
 */
function past(world: World, seed: Seed, index: number): Repair {
  const { status, daysAgo, building, machine, by, technician = "", notes = [], paper } = seed;
  const reportedOn = addDays(world.madeOn, -daysAgo);
  // The reports go round the first three of the staff, so indexes 0, 3 and 6 share one reporter.
  const reportedBy = staffOf(world)[index % 3]?.name ?? "";
  const reportedAt = atOffice(reportedOn, index);
  const done = status === "DONE";
  const cancelled = status === "CANCELLED";
  return {
    id: `repair-${index + 1}`,
    number: 0,
    title: seed.title,
    description: seed.description ?? "",
    building: building === undefined ? null : (buildingsOf(world)[building] ?? null),
    location: seed.location ?? "",
    equipment: machine === undefined ? null : (equipmentOf(world)[machine] ?? null),
    status,
    isUrgent: seed.urgent ?? false,
    reportedOn,
    repairedOn: done ? addDays(reportedOn, 4) : null,
    repairer: done
      ? { payee: by === undefined ? null : (payeesOf(world)[by] ?? null), name: technician }
      : null,
    reportedBy,
    inSupportSession: false,
    reportedAt,
    cancelledAt: cancelled ? atOffice(addDays(reportedOn, 2), index) : null,
    cancelReason: cancelled ? "Déjà signalé" : null,
    notes: notes.map((body, place) => ({
      id: `note-${index + 1}-${place + 1}`,
      body,
      kind: "NOTE",
      author: reportedBy,
      inSupportSession: false,
      at: atOffice(addDays(reportedOn, place), index + 60 * (place + 1)),
    })),
    files: paper
      ? [{ id: `paper-${index + 1}`, file: letter(world, paper), addedAt: reportedAt, addedBy: reportedBy }]
      : [],
    expenses: [],
  };
}

/**
 * The bytes are given as a function, so the paper isn't drawn at this point. It holds the title
 * and the name of the residence.
 */
const letter = (world: World, title: string): StoredFile =>
  storeFile(world, { name: `${title}.pdf`, type: PDF, bytes: () => pdf(title, [world.recipe.name]) });

/** What the plumber was paid for last, before anybody opened the books. */
function plumbing(world: World, place: number): Repair | undefined {
  // The search runs from the end of the list and skips expenses added since the world was made, so
  // a new payment can't turn into the cost of an old repair.
  const paid = expensesOf(world).findLast(({ id, category }) => category.id === PLUMBING && !isNew(id));
  if (!paid) return undefined;
  // The 0 days only satisfy the type: each date that past derives from it is replaced below.
  const seed: Seed = { title: "Canalisation bouchée", location: "Sous-sol", status: "DONE", daysAgo: 0 };
  const repair = past(world, seed, place - 1);
  // The dates are worked back from the payment: paid on the 20th means reported on the 15th and
  // repaired on the 18th.
  const reportedOn = addDays(paid.paidOn, -5);
  return Object.assign(repair, {
    building: paid.building,
    reportedOn,
    reportedAt: atOffice(reportedOn, place),
    repairedOn: addDays(paid.paidOn, -2),
    repairer: { payee: paid.payee, name: "" },
    expenses: [paid],
  });
}

export function report(world: World, problem: Problem): Repair {
  // The next number follows the highest one, not the length of the list. The 0 covers an empty
  // list, where the maximum would otherwise be -Infinity, so the first repair gets 1.
  const numbers = repairsOf(world).map(({ number }) => number);
  const repair: Repair = {
    ...problem,
    id: newId(world, "repair"),
    number: Math.max(0, ...numbers) + 1,
    reportedAt: now(world),
    cancelledAt: null,
    cancelReason: null,
    notes: [],
    files: [],
    expenses: [],
  };
  // The caller gets the very object that is in the list, so what attach and noteOn add to it later
  // shows up in both.
  repairsOf(world).push(repair);
  return repair;
}

export function attach(world: World, repair: Repair, file: StoredFile, addedBy: string): void {
  repair.files.push({ id: newId(world, "repair-file"), file, addedAt: now(world), addedBy });
}

/**
 * The account is only read for its name and support flag. Both are copied into the note, so a
 * later change of the account leaves old notes as they were.
 */
type Said = Pick<RepairNote, "body" | "kind"> & { account: { name: string; isSupport: boolean } };

export function noteOn(world: World, repair: Repair, { body, kind, account }: Said): void {
  repair.notes.push({
    id: newId(world, "repair-note"),
    body,
    kind,
    author: account.name,
    inSupportSession: account.isSupport,
    at: now(world),
  });
}
