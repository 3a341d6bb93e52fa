import type { IsoInstant } from "./days";
import type { Words } from "./words";
import { newId, now, part, type World } from "./world";

export interface Happening {
  id: string;
  /** The record that it happened to, as "units unit-3". */
  record: string;
  label: Words;
  summary: string;
  actor: string;
  at: IsoInstant;
}

/** Everything that was done in the residence, the newest first. */
export const happeningsOf = part("happenings", (): Happening[] => []);

export function note(world: World, happening: Omit<Happening, "id" | "at">): void {
  happeningsOf(world).unshift({ ...happening, id: newId(world, "event"), at: now(world) });
}
