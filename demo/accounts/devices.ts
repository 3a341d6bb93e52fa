import { type IsoInstant, minutesBefore } from "../world/days";
import type { Words } from "../world/words";
import { now } from "../world/world";
import type { Account } from "./accounts";
import { endSession, type Session, sessionsOf, startSession } from "./sessions";

/** What somebody signed in with. The addresses are those set aside for examples. */
export interface Device {
  kind: "MOBILE" | "DESKTOP" | "WEB";
  label: Words;
  ip: string;
}

export const PHONE: Device = {
  kind: "MOBILE",
  label: { fr: "Téléphone Android", ar: "هاتف أندرويد" },
  ip: "192.0.2.18",
};
export const COMPUTER: Device = {
  kind: "DESKTOP",
  label: { fr: "Ordinateur du bureau", ar: "حاسوب المكتب" },
  ip: "192.0.2.18",
};
/** A browser that doesn't say where it runs. */
export const UNKNOWN: Device = { kind: "WEB", label: { fr: "", ar: "" }, ip: "203.0.113.77" };

const devices = new WeakMap<Session, Device>();
const seen = new WeakSet<Account>();

export const deviceOf = (session: Session): Device => devices.get(session) ?? PHONE;

/** Where the account of a session is signed in. Every account was so on two other devices before. */
export function devicesOf({ account, residence }: Session): Session[] {
  if (!seen.has(account)) {
    seen.add(account);
    const before = (minutes: number): IsoInstant => minutesBefore(now(residence.world), minutes);
    for (const [device, usedAt] of [
      [COMPUTER, before(200)],
      [UNKNOWN, before(3000)],
    ] as const) {
      startSession({ account, residence, gaveCode: account.secondStep });
      const [session] = sessionsOf(account);
      if (!session) continue;
      session.startedAt = session.usedAt = usedAt;
      devices.set(session, device);
    }
  }
  return sessionsOf(account);
}

export function endOthers(own: Session): void {
  for (const session of devicesOf(own)) if (session !== own) endSession(session);
}
