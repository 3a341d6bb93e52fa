import { MOVES, moroccoOffset } from "./morocco";
import type { IsoDay, IsoInstant, Language } from "./types";

const MOROCCO = ["Africa/Casablanca", "Africa/El_Aaiun"];

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Making a formatter costs far more than using one. */
function formatterOf(zone: string): Intl.DateTimeFormat {
  const known = formatters.get(zone);
  if (known) return known;
  const made = new Intl.DateTimeFormat("en-US", {
    timeZone: zone,
    hourCycle: "h23",
    year: "numeric",
    month: "2-digit",
    day: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
    second: "2-digit",
  });
  formatters.set(zone, made);
  return made;
}

/** The wall clock as ISO text without an offset, from the engine's zone data; null for a zone that it doesn't know. */
function engineClock(at: number, zone: string): string | null {
  const part: Record<string, string> = {};
  try {
    for (const { type, value } of formatterOf(zone).formatToParts(at)) part[type] = value;
  } catch {
    return null;
  }
  // Some engines write midnight as 24 in spite of the hour cycle.
  const hour = part.hour === "24" ? "00" : part.hour;
  return `${part.year}-${part.month}-${part.day}T${hour}:${part.minute}:${part.second}`;
}

const tableClock = (at: number) => new Date(at + moroccoOffset(at)).toISOString().slice(0, 19);

let engineKnowsMorocco: boolean | undefined;

/**
 * Cheap phones keep old zone data for years, or have none; Morocco has changed its rule more than once since.
 * An engine that misses one of the last moves we know of is not asked.
 */
function isEngineCurrent(): boolean {
  engineKnowsMorocco ??= MOVES.slice(-3).every(
    (move) => engineClock(move, "Africa/Casablanca") === tableClock(move),
  );
  return engineKnowsMorocco;
}

const phoneAgrees = (at: number) => -60_000 * new Date(at).getTimezoneOffset() === moroccoOffset(at);

let phoneMovedAlong: boolean | undefined;

/**
 * Whether the phone's own clock shows what the table says, which spares the start its first formatter. It must have made
 * Morocco's last move as well: a clock abroad may agree by chance, and knows nothing of a move that is news to the table.
 */
function isPhoneClock(at: number): boolean {
  const last = MOVES.at(-1) ?? 0;
  phoneMovedAlong ??= phoneAgrees(last - 1) && phoneAgrees(last);
  return phoneMovedAlong && phoneAgrees(at);
}

/** In milliseconds; not a number for what is no instant. Microseconds are more than some engines read. */
const timeOf = (value: IsoInstant | Date) =>
  new Date(typeof value === "string" ? value.replace(/(\.\d{3})\d+/, "$1") : value).getTime();

export const isInstant = (value: unknown): value is IsoInstant =>
  typeof value === "string" && !Number.isNaN(timeOf(value));

/** A zone that nobody here knows counts as Morocco's: every residence is there. */
function clockIn(value: IsoInstant | Date, zone: string): string {
  const at = timeOf(value);
  if (Number.isNaN(at)) throw new TypeError(`Not an instant: ${String(value)}`);
  const isTabled = MOROCCO.includes(zone) && (isPhoneClock(at) || !isEngineCurrent());
  return (isTabled ? null : engineClock(at, zone)) ?? tableClock(at);
}

/** Both languages tell the time alike. */
export function formatTime(
  instant: IsoInstant | Date,
  _language: Language,
  zone: string,
  options: { seconds?: boolean } = {},
): string {
  return clockIn(instant, zone).slice(11, options.seconds ? 19 : 16);
}

/** The calendar day of an instant on a zone's wall clock; a day comes back as it is. */
export function dayIn(value: IsoInstant | IsoDay | Date, zone: string): IsoDay {
  if (typeof value === "string" && /^\d{4}-\d{2}-\d{2}$/.test(value)) return value;
  return clockIn(value, zone).slice(0, 10);
}

export const todayIn = (zone: string, now: Date = new Date()): IsoDay => dayIn(now, zone);
