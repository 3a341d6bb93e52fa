/**
 * Morocco moves its clock between UTC and one hour ahead, for Ramadan and by decree.
 * Hours from one move to the next since 1970, in base 36. Written by tools/zone-table.mjs from zone data 2026c.
 */
const HOURS_BETWEEN_MOVES =
  "ua0 19z b9d 1pb 521 2rz 4k1 16n 11zd c5b 47m1 1pb 521 1hz 4pd 1tb 4ep 27b 523 1io ko rc 3w0 1ao mo " +
  "1g0 2uo 1o0 nc 1ko 2uo 1fc nc 1tc 2uo 1ao nc 22o 2q0 11c s0 27c 2q0 wo nc 5yo nc 5u0 s0 5u0 nc 5u0 " +
  "s0 5u0 nc 5yo nc 5u0 s0 5u0 nc 3db";

const HOUR = 3_600_000;

/** The instants at which the clock moved, the first one forward. */
export const MOVES: readonly number[] = HOURS_BETWEEN_MOVES.split(" ").reduce<number[]>((moves, hours) => {
  moves.push((moves.at(-1) ?? 0) + Number.parseInt(hours, 36) * HOUR);
  return moves;
}, []);

/** How far Morocco's wall clock is ahead of UTC at a point in time, in milliseconds. */
export function moroccoOffset(at: number): number {
  const past = MOVES.filter((move) => move <= at).length;
  return past % 2 === 1 ? HOUR : 0;
}
