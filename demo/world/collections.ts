import { type Building, buildingsOf } from "./buildings";
import { addDays, type IsoInstant, officeHour } from "./days";
import type { Centimes } from "./money";
import { part } from "./world";

/** What an owner's money is for, when it does not pay the charges. */
export interface Collection {
  id: string;
  name: string;
  /** Nothing for the whole residence. */
  building: Building | null;
  suggestedAmount: Centimes | null;
  note: string;
  isOpen: boolean;
  createdAt: IsoInstant;
}

/** The first was raised for a work that is paid; the last has just begun. */
export const collectionsOf = part("collections", (world): Collection[] => {
  if (!world.recipe.started) return [];
  const begun = (days: number) => officeHour(addDays(world.madeOn, -days), 90);
  return [
    {
      id: "collection-1",
      name: "Portail du parking",
      building: null,
      suggestedAmount: 15_000,
      note: "",
      isOpen: false,
      createdAt: begun(140),
    },
    {
      id: "collection-2",
      name: "Peinture de l’entrée",
      building: buildingsOf(world)[0] ?? null,
      suggestedAmount: 20_000,
      note: "Travaux prévus au printemps",
      isOpen: true,
      createdAt: begun(60),
    },
    {
      id: "collection-3",
      name: "Jeux pour les enfants",
      building: null,
      suggestedAmount: null,
      note: "",
      isOpen: true,
      createdAt: begun(25),
    },
  ];
});
