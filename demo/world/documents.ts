import { PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { addDays, type IsoDay } from "./days";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import { part, type World } from "./world";

export interface FiledDocument {
  id: string;
  title: string;
  category: string;
  date: IsoDay;
  unit: Unit | null;
  shown: boolean;
  file: StoredFile;
}

/** Title, category, days since, whether owners see it. */
const OF_ALL = [
  ["Règlement de la résidence", "RULES", 700, true],
  ["Procès-verbal de l’assemblée générale", "MINUTES", 240, true],
  ["Assurance multirisque de l’immeuble", "INSURANCE", 130, false],
  ["Contrat d’entretien de l’ascenseur", "CONTRACT", 95, false],
  ["Plan des sous-sols", "PLAN", 690, true],
] as const;

const OF_A_UNIT = [
  ["Demande de travaux de façade", "LETTER", 40, false],
  ["Plan du lot", "PLAN", 610, true],
] as const;

/** The residence's own papers, and some of its units'. */
export const documentsOf = part("documents", (world, luck): FiledDocument[] => {
  const filed = ([title, category, age, shown]: (typeof OF_ALL | typeof OF_A_UNIT)[number], unit?: Unit) => ({
    id: `document-${category}-${unit?.id ?? "all"}`.toLowerCase(),
    title,
    category,
    date: addDays(world.madeOn, -age),
    unit: unit ?? null,
    shown,
    file: paper(world, title, unit),
  });
  const some = unitsOf(world).filter(() => luck.holds(30));
  return [
    ...OF_ALL.map((document) => filed(document)),
    ...some.slice(0, 40).flatMap((unit) => OF_A_UNIT.map((document) => filed(document, unit))),
  ];
});

const paper = (world: World, title: string, unit?: Unit) =>
  storeFile(world, {
    name: `${title}.pdf`,
    type: PDF,
    bytes: () => pdf(title, [world.recipe.name, ...(unit ? [`Lot ${unit.reference}`] : [])]),
  });
