import { addDays, type IsoDay } from "./days";
import { part, today, type World } from "./world";

export interface Assembly {
  id: string;
  title: string;
  date: IsoDay;
  /** "18:30" */
  time: string;
  place: string;
}

export const assembliesOf = part("assemblies", (world): Assembly[] =>
  world.recipe.started
    ? [
        {
          id: "assembly-2",
          title: "Assemblée générale ordinaire",
          date: addDays(world.madeOn, 12),
          time: "18:30",
          place: "Salle du rez-de-chaussée, immeuble A",
        },
        {
          id: "assembly-1",
          title: "Assemblée générale ordinaire",
          date: addDays(world.madeOn, -353),
          time: "18:30",
          place: "Salle du rez-de-chaussée, immeuble A",
        },
      ]
    : [],
);

export const nextAssembly = (world: World): Assembly | undefined =>
  assembliesOf(world)
    .filter(({ date }) => date >= today(world))
    .sort((one, other) => (one.date < other.date ? -1 : 1))[0];
