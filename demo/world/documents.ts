/*
 * Keeps the residence's filed papers with their versions, their place and their trash. bookOf
 * builds the first set from seeds dated back from world.madeOn, and new documents go to the front
 * of that book. documentsOf gives a filtered copy of the list, without those whose time in the
 * trash has run out. Filing, adding a version and removing change the document object itself, so
 * lists that already hold it show the change too.
 */
import { PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { type Building, buildingsOf } from "./buildings";
import { addDays, type IsoDay, type IsoInstant, officeHour } from "./days";
import { staffOf } from "./staff";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import { newId, notAhead, now, part, today, type World } from "./world";

/** Who did something, and when; nobody of the staff where the vendor's support did it. */
interface Trace {
  by: string | null;
  at: IsoInstant;
}

interface Version extends Trace {
  id: string;
  number: number;
  note: string;
  file: StoredFile;
}

interface Removal extends Trace {
  reason: string;
  /** The last day on which it can be brought back. */
  purgeAfter: IsoDay;
}

/** What is said of a document. It belongs to a unit, to a building, or to the whole residence. */
export interface Description {
  title: string;
  category: string;
  description: string;
  date: IsoDay | null;
  building: Building | null;
  unit: Unit | null;
}

export interface FiledDocument extends Description {
  id: string;
  shown: boolean;
  filed: Trace;
  /** The newest first. */
  versions: Version[];
  removed: Removal | null;
}

/**
 * A paper removed on the 1st of March can be brought back up to and including the 31st.
 */
const KEPT_DAYS = 30;

interface Seed {
  title: string;
  category: string;
  /** Days since it was filed. */
  age: number;
  shown?: boolean;
  description?: string;
  /** Place among the buildings. */
  building?: number;
  /** Days since a newer version replaced the first one. */
  renewed?: number;
  /** Days since it went to the trash. */
  removed?: number;
  reason?: string;
  /**
   * Makes by null for both the filing and the removal.
   */
  bySupport?: boolean;
}

/**
 * The place gives the id, from document-1. The removed pool rules sit at the limit: gone for
 * KEPT_DAYS, their purgeAfter is madeOn itself, so they are still listed on that day.
 */
const OF_ALL: readonly Seed[] = [
  { title: "Avis de coupure d’eau", category: "LETTER", age: 0, building: 0 },
  { title: "Règlement de la résidence", category: "RULES", age: 700, shown: true, renewed: 210 },
  { title: "Procès-verbal de l’assemblée générale", category: "MINUTES", age: 240, shown: true },
  {
    title: "Assurance multirisque de l’immeuble",
    category: "INSURANCE",
    age: 130,
    description: "Couvre les parties communes : incendie, dégâts des eaux, responsabilité civile.",
  },
  { title: "Contrat d’entretien de l’ascenseur", category: "CONTRACT", age: 95, building: 0 },
  { title: "Plan des sous-sols", category: "PLAN", age: 690, shown: true },
  {
    title: "Devis de peinture",
    category: "OTHER",
    age: 60,
    removed: 12,
    reason: "Remplacé par le devis signé",
  },
  { title: "Règlement de la piscine", category: "RULES", age: 300, removed: KEPT_DAYS, bySupport: true },
];

const OF_A_UNIT: readonly Seed[] = [
  { title: "Demande de travaux de façade", category: "LETTER", age: 40 },
  { title: "Plan du lot", category: "PLAN", age: 610 },
];

/** The residence's own papers, and some of its buildings' and units'. */
const bookOf = part("documents", (world, luck): FiledDocument[] => {
  if (!world.recipe.started) return [];
  const staff = staffOf(world)[0]?.name ?? null;
  // A default applies to undefined alone, so an explicit null for support stays null. An age of 0
  // gives 9:45 UTC on madeOn, which may still lie ahead, hence notAhead.
  const before = (days: number, by = staff): Trace => ({
    by,
    at: notAhead(world, officeHour(addDays(world.madeOn, -days), 45)),
  });
  const paper = ({ title }: Seed, unit?: Unit) =>
    storeFile(world, {
      name: `${title}.pdf`,
      type: PDF,
      // The PDF is made when bytes is called, not while the book is built.
      bytes: () => pdf(title, [world.recipe.name, ...(unit ? [`Lot ${unit.reference}`] : [])]),
    });
  const filed = (seed: Seed, index: number, unit?: Unit): FiledDocument => {
    // Numbering restarts for each unit, so the unit's id goes into the document's id to keep the
    // two apart.
    const id = `document-${unit ? `${unit.id}-` : ""}${index + 1}`;
    const filing = before(seed.age, seed.bySupport ? null : staff);
    const first = { ...filing, id: `${id}-v1`, number: 1, note: "", file: paper(seed, unit) };
    // False without a renewal; the versions below then hold the first alone.
    const newer = seed.renewed !== undefined && {
      ...before(seed.renewed),
      id: `${id}-v2`,
      number: 2,
      note: "Horaires du jardin",
      file: paper(seed, unit),
    };
    return {
      id,
      title: seed.title,
      category: seed.category,
      description: seed.description ?? "",
      date: addDays(world.madeOn, -seed.age),
      building: seed.building === undefined ? null : (buildingsOf(world)[seed.building] ?? null),
      unit: unit ?? null,
      shown: seed.shown ?? false,
      filed: filing,
      versions: newer ? [newer, first] : [first],
      removed:
        seed.removed === undefined
          ? null
          : {
              ...before(seed.removed, seed.bySupport ? null : staff),
              reason: seed.reason ?? "",
              purgeAfter: addDays(world.madeOn, KEPT_DAYS - seed.removed),
            },
    };
  };
  // One draw per unit. Of those that pass, the first 40 get both unit papers, so at most 80
  // documents.
  const some = unitsOf(world).filter(() => luck.holds(30));
  return [
    ...OF_ALL.map((seed, index) => filed(seed, index)),
    ...some.slice(0, 40).flatMap((unit) => OF_A_UNIT.map((seed, index) => filed(seed, index, unit))),
  ];
});

/** All that still exists: what lay in the trash for too long is deleted for good. */
export const documentsOf = (world: World): FiledDocument[] =>
  bookOf(world).filter(({ removed }) => !removed || removed.purgeAfter >= today(world));

type Filing = Description & { shown: boolean; file: StoredFile; by: string | null };

export function fileDocument(world: World, { shown, file, by, ...description }: Filing): FiledDocument {
  const document: FiledDocument = {
    ...description,
    id: newId(world, "document"),
    shown,
    filed: { by, at: now(world) },
    versions: [],
    removed: null,
  };
  // The first version takes the same path as later ones, and from an empty list gets number 1.
  addVersion(world, document, { file, by, note: "" });
  // Written to the book and not to documentsOf, whose filter returns a new array.
  bookOf(world).unshift(document);
  return document;
}

export function addVersion(
  world: World,
  { versions }: FiledDocument,
  version: Pick<Version, "file" | "by" | "note">,
): Version {
  // Counts on versions being added and not taken out: after two, the next is number 3.
  const added = { ...version, id: newId(world, "version"), number: versions.length + 1, at: now(world) };
  versions.unshift(added);
  return added;
}

export function removeDocument(
  world: World,
  document: FiledDocument,
  removal: Pick<Removal, "by" | "reason">,
): void {
  // The document stays in the book; a second removal would replace the first and start the 30 days
  // afresh.
  document.removed = { ...removal, at: now(world), purgeAfter: addDays(today(world), KEPT_DAYS) };
}
