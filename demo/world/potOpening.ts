import { firstYear } from "./buildings";
import { type IsoDay, type IsoInstant, officeHour } from "./days";
import type { Centimes } from "./money";
import { residenceOf } from "./residence";
import { staffOf } from "./staff";
import { newId, now, part, type World } from "./world";

/** What the pot held when the residence began to keep its books here. */
export interface PotOpening {
  id: string;
  amount: Centimes;
  asOf: IsoDay;
  createdAt: IsoInstant;
  createdBy: string;
  /** Why the one before was wrong; empty for the first. */
  reason: string;
}

/** The latest is the one that counts; none until somebody has written it down. */
export const potOpeningsOf = part("pot openings", (world): PotOpening[] =>
  residenceOf(world).chargedUntil === null
    ? []
    : [
        {
          id: "opening-1",
          amount: 8_540_000,
          asOf: `${firstYear(world)}-01-01`,
          createdAt: officeHour(`${firstYear(world)}-01-08`, 30),
          createdBy: staffOf(world)[0]?.name ?? "",
          reason: "",
        },
      ],
);

export const potOpening = (world: World): PotOpening | undefined => potOpeningsOf(world).at(-1);

export const openPot = (world: World, told: Omit<PotOpening, "id" | "createdAt">): void =>
  void potOpeningsOf(world).push({ ...told, id: newId(world, "opening"), createdAt: now(world) });
