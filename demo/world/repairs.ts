import { type Building, buildingsOf } from "./buildings";
import { addDays, type IsoDay, type IsoInstant } from "./days";
import type { Expense } from "./expenses";
import { part } from "./world";

export interface Repair {
  id: string;
  number: number;
  title: string;
  building: Building | null;
  location: string;
  status: "OPEN" | "IN_PROGRESS" | "DONE" | "CANCELLED";
  isUrgent: boolean;
  reportedOn: IsoDay;
  repairedOn: IsoDay | null;
  repairer: string | null;
  cancelledAt: IsoInstant | null;
  cancelReason: string | null;
  /** What it cost. */
  expenses: Expense[];
}

interface Seed {
  title: string;
  /** Place among the buildings; the whole residence where there is none. */
  building?: number;
  location?: string;
  status: Repair["status"];
  urgent?: boolean;
  daysAgo: number;
}

const SEEDS: readonly Seed[] = [
  { title: "Portail du parking qui ne ferme plus", status: "OPEN", urgent: true, daysAgo: 1 },
  {
    title: "Ascenseur bloqué entre deux étages",
    building: 1,
    status: "IN_PROGRESS",
    urgent: true,
    daysAgo: 3,
  },
  {
    title: "Fuite d’eau au plafond",
    building: 0,
    location: "Palier du 3e",
    status: "IN_PROGRESS",
    daysAgo: 9,
  },
  { title: "Interphone muet", building: 2, location: "Entrée", status: "OPEN", daysAgo: 16 },
  { title: "Lampes grillées dans l’escalier", building: 0, status: "DONE", daysAgo: 34 },
  { title: "Boîtes aux lettres abîmées", building: 1, status: "DONE", daysAgo: 71 },
  { title: "Pompe de l’arrosage en panne", location: "Jardin", status: "CANCELLED", daysAgo: 90 },
];

export const repairsOf = part("repairs", (world): Repair[] => {
  if (!world.recipe.started) return [];
  const buildings = buildingsOf(world);
  return SEEDS.map(({ title, building, location, status, urgent, daysAgo }, index) => {
    const reportedOn = addDays(world.madeOn, -daysAgo);
    return {
      id: `repair-${index + 1}`,
      number: SEEDS.length - index,
      title,
      building: building === undefined ? null : (buildings[building] ?? null),
      location: location ?? "",
      status,
      isUrgent: urgent ?? false,
      reportedOn,
      repairedOn: status === "DONE" ? addDays(reportedOn, 4) : null,
      repairer: status === "DONE" ? "Plomberie Ba Lahcen" : null,
      cancelledAt: status === "CANCELLED" ? `${addDays(reportedOn, 2)}T10:00:00Z` : null,
      cancelReason: status === "CANCELLED" ? "Déjà signalé" : null,
      expenses: [],
    };
  });
});
