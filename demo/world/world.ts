import { dayAt, type IsoDay, type IsoInstant } from "./days";
import { type Chance, chance } from "./random";

/** What a residence is made from. The same recipe on the same day gives the same residence. */
export interface Recipe {
  name: string;
  nameAr: string;
  city: string;
  /** 0 for a residence that its syndic has just opened. */
  units: number;
  /** Whether the first year has been charged. */
  started: boolean;
  simpleMode?: boolean;
  /** A message of the vendor that must be read before anything else. */
  mustRead?: boolean;
}

/** The time on an account's clock, which a journey may set. */
export interface Clock {
  offset: number;
}

/** One residence in memory. Its parts are made when they are first asked for. */
export interface World {
  readonly id: string;
  readonly recipe: Recipe;
  readonly clock: Clock;
  /** The day from which its past was told. */
  readonly madeOn: IsoDay;
}

const nowOf = (clock: Clock) => Date.now() + clock.offset;

export const today = (world: World): IsoDay => dayAt(nowOf(world.clock));

export const now = (world: World): IsoInstant => new Date(nowOf(world.clock)).toISOString();

/** When something of the past was done: nothing of today's lies ahead, however early it is. */
export function notAhead(world: World, at: IsoInstant): IsoInstant {
  const latest = now(world);
  return at < latest ? at : latest;
}

export function makeWorld(id: string, recipe: Recipe, clock: Clock): World {
  return { id, recipe, clock, madeOn: dayAt(nowOf(clock)) };
}

const parts: ((world: World) => unknown)[] = [];

/** All books. The past that nobody has asked for yet is told: what changes from now on has no part in it. */
export const tellWholePast = (world: World): unknown[] => parts.map((partOf) => partOf(world));

/**
 * A part of the world, such as its repairs: made once per residence, with a chance of its own, so that
 * the order in which parts are asked for changes nothing.
 */
export function part<Part>(name: string, make: (world: World, luck: Chance) => Part): (world: World) => Part {
  const made = new WeakMap<World, { value: Part }>();
  const partOf = (world: World): Part => {
    const kept = made.get(world) ?? { value: make(world, chance(`${name} of ${world.recipe.name}`)) };
    made.set(world, kept);
    return kept.value;
  };
  parts.push(partOf);
  return partOf;
}

/** Ids of new records, apart from those of the past. */
export const newId = (() => {
  const counters = part("ids", () => new Map<string, number>());
  return (world: World, kind: string) => {
    const next = (counters(world).get(kind) ?? 0) + 1;
    counters(world).set(kind, next);
    return `${kind}-n${next}`;
  };
})();

/** Whether a record came after the past was told. */
export const isNew = (id: string): boolean => /-n\d+$/.test(id);
