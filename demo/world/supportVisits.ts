/*
 * Builds the sample list of three finished support visits, with all instants counted back from
 * world.madeOn. Each visit starts at one of three base instants, and its end and expiry are set as
 * minutes after it. The first and last visits point to requests that ticketsOf supplies, and the
 * last also carries corrections to the first two units of unitsOf. A residence that has not
 * started gets an empty list.
 */
import { addDays, type IsoInstant, minutesAfter } from "./days";
import { atOffice } from "./moneyIn";
import { AGENT, type Ticket, ticketsOf } from "./tickets";
import type { Unit } from "./unit";
import { unitsOf } from "./units";
import { part } from "./world";

/** A visit of the vendor's support in the residence's account, over by now. */
export interface SupportVisit {
  id: string;
  by: string;
  reason: string;
  mayChange: boolean;
  startedAt: IsoInstant;
  endedAt: IsoInstant;
  /** Until when it could have lasted. */
  expiresAt: IsoInstant;
  endReason: "CLOSED_BY_STAFF" | "EXPIRED";
  /** The request that it served. */
  ticket: Ticket | null;
  /** References that were put right. */
  changes: readonly { unit: Unit; before: string; at: IsoInstant }[];
}

/** The newest first. */
export const supportVisitsOf = part("support visits", (world): SupportVisit[] => {
  if (!world.recipe.started) return [];
  // Taken by place in the list, the first request and the third. In a shorter list they are
  // undefined, which the visits turn into null.
  const [asked, , imported] = ticketsOf(world);
  const advice = atOffice(addDays(world.madeOn, -2), 10);
  const look = atOffice(addDays(world.madeOn, -18), 12);
  const repair = atOffice(addDays(world.madeOn, -60), 12);
  // Newest first, like the visits: the first unit was corrected 14 minutes into the repair, the
  // second 9 minutes in, both before the visit ends at 22.
  const changes = unitsOf(world)
    .slice(0, 2)
    .map((unit, index) => ({
      unit,
      before: `${unit.reference} bis`,
      at: minutesAfter(repair, 14 - 5 * index),
    }));
  return [
    {
      id: "support-visit-3",
      by: AGENT,
      reason: "Regarder les copropriétaires du lot A3.",
      mayChange: false,
      startedAt: advice,
      endedAt: minutesAfter(advice, 8),
      expiresAt: minutesAfter(advice, 30),
      endReason: "CLOSED_BY_STAFF",
      ticket: asked ?? null,
      changes: [],
    },
    {
      id: "support-visit-2",
      by: "Salma",
      reason: "Voir pourquoi un relevé ne s’ouvrait pas sur un téléphone.",
      mayChange: false,
      startedAt: look,
      endedAt: minutesAfter(look, 30),
      expiresAt: minutesAfter(look, 30),
      endReason: "EXPIRED",
      ticket: null,
      changes: [],
    },
    {
      id: "support-visit-1",
      by: "Yassir",
      reason: "Corriger deux références mal lues à l’import des lots.",
      mayChange: true,
      startedAt: repair,
      endedAt: minutesAfter(repair, 22),
      expiresAt: minutesAfter(repair, 60),
      endReason: "CLOSED_BY_STAFF",
      ticket: imported ?? null,
      changes,
    },
  ];
});
