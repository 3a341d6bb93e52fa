import { type Building, buildingsOf, firstYear } from "./buildings";
import type { IsoDay } from "./days";
import type { Centimes } from "./money";
import { phoneNumber } from "./people";
import { unitsOf } from "./units";
import { part } from "./world";

export interface Worker {
  id: string;
  name: string;
  phone: string | null;
  job: string;
  /** Whoever pays the worker: the residence itself, or a company that sends the worker. */
  company: string | null;
  monthlySalary: Centimes | null;
  startedOn: IsoDay;
  endedOn: IsoDay | null;
  building: Building | null;
  note: string;
}

export const workersOf = part("workers", (world, luck): Worker[] => {
  if (!world.recipe.started) return [];
  const start = firstYear(world);
  const worker = (
    id: number,
    name: string,
    job: string,
    since: IsoDay,
    more: Partial<Worker> = {},
  ): Worker => ({
    id: `worker-${id}`,
    name,
    phone: phoneNumber(luck),
    job,
    company: null,
    monthlySalary: 320_000,
    startedOn: since,
    endedOn: null,
    building: null,
    note: "",
    ...more,
  });
  // An owner who also works for the residence.
  const handy = unitsOf(world)[14]?.owners[0];
  return [
    worker(1, "Lahcen Oubella", "Gardien", `${start}-01-01`),
    worker(2, "Aicha Bouhlal", "Femme de ménage", `${start}-03-01`, {
      company: "Noujoum Nettoyage",
      monthlySalary: null,
      building: buildingsOf(world)[0] ?? null,
    }),
    worker(3, "Hamid Jabri", "Jardinier", `${start}-04-15`, { monthlySalary: 90_000 }),
    worker(4, "Miloud Zahidi", "Gardien", `${start}-01-01`, { endedOn: `${start + 1}-08-31` }),
    ...(handy ? [worker(5, handy.name, "Plombier", `${start + 1}-02-01`, { phone: handy.phone })] : []),
  ];
});
