import { randomInt } from "node:crypto";
import { addDays, type IsoInstant } from "./days";
import type { Owner } from "./unit";
import { ownersOf } from "./units";
import { now, part, today, type World } from "./world";

/** The way of an owner into the co-owners' own app. They sign in with the e-mail address of their record. */
export interface Access {
  isOff: boolean;
  /** Until when the password of the slip works; null once the owner has chosen another. */
  temporaryUntil: IsoInstant | null;
  lastSignedInAt: IsoInstant | null;
}

const accesses = part("owner access", (world) => {
  const known = new Map<Owner, Access>();
  const at = (days: number) => `${addDays(world.madeOn, days)}T18:20:00.000Z`;
  const active = { isOff: false, temporaryUntil: null, lastSignedInAt: at(-3) };
  const waiting = { isOff: false, temporaryUntil: at(9), lastSignedInAt: null };
  const stories: Access[] = [
    active,
    waiting,
    { ...waiting, temporaryUntil: at(-6) },
    { ...active, isOff: true },
  ];
  const reachable = ownersOf(world).filter(({ email }) => email);
  // Every other one has nothing yet, so that there is something to give.
  for (const [index, story] of stories.entries()) {
    const owner = reachable[2 * index + 1];
    if (owner) known.set(owner, { ...story });
  }
  return known;
});

export const accessOf = (world: World, owner: Owner): Access | undefined => accesses(world).get(owner);

/** Somebody else signs in with the same address. */
export const isAddressTaken = (world: World, owner: Owner): boolean =>
  [...accesses(world).keys()].some((other) => other !== owner && isSameAddress(other, owner));

export const isSameAddress = ({ email }: Owner, other: Owner): boolean =>
  !!email && email.toLowerCase() === other.email?.toLowerCase();

const LETTERS = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";
const VALID_DAYS = 14;

/** A password for the first sign-in. It is known nowhere but in the answer that tells it. */
export function temporaryPassword(world: World): { password: string; until: IsoInstant } {
  const letters = Array.from({ length: 8 }, () => LETTERS[randomInt(LETTERS.length)]).join("");
  const until = `${addDays(today(world), VALID_DAYS)}${now(world).slice(10)}`;
  return { password: `${letters.slice(0, 4)}-${letters.slice(4)}`, until };
}

/** Opens the app to an owner with a new password. */
export function giveAccess(world: World, owner: Owner): { password: string; until: IsoInstant } {
  const { password, until } = temporaryPassword(world);
  const before = accessOf(world, owner);
  accesses(world).set(owner, {
    isOff: false,
    temporaryUntil: until,
    lastSignedInAt: before?.lastSignedInAt ?? null,
  });
  return { password, until };
}
