// Writes core/format/morocco.ts: the instants at which Morocco's clock moves, from the zone data of Node.
// Morocco changes its rule now and then: update Node, then run `npx node tools/zone-table.mjs`.
import { writeFileSync } from "node:fs";

const HOUR = 3_600_000;
const clock = new Intl.DateTimeFormat("en-US", {
  timeZone: "Africa/Casablanca",
  hour: "numeric",
  hourCycle: "h23",
});
const ahead = (hours) => (Number(clock.format(hours * HOUR)) - (hours % 24) + 24) % 24;

const moves = [];
const end = Date.UTC(2088, 0, 1) / HOUR;
for (let at = 0, now = ahead(0); at < end; at += 1) {
  const next = ahead(at);
  if (next > 1) throw new Error(`Morocco is ${next} hours ahead: the table only knows 0 and 1`);
  if (next !== now) moves.push(at);
  now = next;
}

const deltas = moves.map((at, index) => (at - (moves[index - 1] ?? 0)).toString(36)).join(" ");
const lines = deltas.match(/.{1,100}( |$)/g).map((line) => `  "${line}"`);
writeFileSync(
  "core/format/morocco.ts",
  `/**
 * Morocco moves its clock between UTC and one hour ahead, for Ramadan and by decree.
 * Hours from one move to the next since 1970, in base 36. Written by tools/zone-table.mjs from zone data ${process.versions.tz}.
 */
const HOURS_BETWEEN_MOVES =
${lines.join(" +\n")};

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
`,
);
