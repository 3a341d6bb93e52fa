/*
 * Makes the jobs and the staff of a demo residence, each as a part that is made once per world.
 * The workers draw on the jobs, the units, the payees and the buildings by calling those parts
 * with the same world, so asking for the workers first makes the others on the way. A residence
 * that has not started has jobs but no workers.
 */
import { type Building, buildingsOf, firstYear } from "./buildings";
import type { IsoDay } from "./days";
import type { Centimes } from "./money";
import { type Payee, payeesOf } from "./payees";
import { phoneNumber } from "./people";
import { unitsOf } from "./units";
import { part } from "./world";

/** What somebody does for the residence. */
export interface Job {
  id: string;
  name: string;
  nameAr: string;
  isActive: boolean;
}

/**
 * The place in this list becomes the id: "Jardinier" stands third and is job-3. A job put in
 * between would shift the ids of those after it.
 */
const JOBS = [
  ["Gardien", "حارس"],
  ["Femme de ménage", "عاملة نظافة"],
  ["Jardinier", "بستاني"],
  ["Plombier", "سباك"],
  ["Électricien", "كهربائي"],
] as const;

/** In the order that the residence gave them. */
export const jobsOf = part("worker jobs", (): Job[] =>
  JOBS.map(([name, nameAr], index) => ({ id: `job-${index + 1}`, name, nameAr, isActive: true })),
);

export interface Worker {
  id: string;
  name: string;
  phone: string | null;
  secondPhone: string | null;
  job: Job;
  /** The company that sends and pays the worker, where the residence does not. */
  company: Payee | null;
  monthlySalary: Centimes | null;
  startedOn: IsoDay | null;
  endedOn: IsoDay | null;
  building: Building | null;
  note: string;
}

/**
 * Start dates count from the residence's first year: with 2024, worker 4 starts on 2024-01-01 and
 * ends on 2025-08-31.
 */
export const workersOf = part("workers", (world, luck): Worker[] => {
  if (!world.recipe.started) return [];
  const start = firstYear(world);
  const [guard, cleaner, gardener, plumber] = jobsOf(world);
  if (!guard || !cleaner || !gardener || !plumber) return [];
  // The spread of more comes last, so what a worker brings replaces these defaults, a null salary
  // included.
  const worker = (id: number, name: string, job: Job, since: IsoDay, more: Partial<Worker> = {}): Worker => ({
    id: `worker-${id}`,
    name,
    phone: phoneNumber(luck),
    secondPhone: null,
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
  // Worker 5 is left out when there is no fifteenth unit or it has no owner.
  return [
    worker(1, "Lahcen Oubella", guard, `${start}-01-01`),
    worker(2, "Aicha Bouhlal", cleaner, `${start}-03-01`, {
      company: payeesOf(world).find(({ isEmployer }) => isEmployer) ?? null,
      monthlySalary: null,
      building: buildingsOf(world)[0] ?? null,
    }),
    worker(3, "Hamid Jabri", gardener, `${start}-04-15`, { monthlySalary: 90_000 }),
    worker(4, "Miloud Zahidi", guard, `${start}-01-01`, { endedOn: `${start + 1}-08-31` }),
    ...(handy ? [worker(5, handy.name, plumber, `${start + 1}-02-01`, { phone: handy.phone })] : []),
  ];
});
