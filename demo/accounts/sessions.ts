import { randomUUID } from "node:crypto";
import type { IsoInstant } from "@/core/format";
import { now } from "../world/world";
import type { Account, Residence } from "./accounts";

/** An account at work in one of its residences. */
export interface Session {
  account: Account;
  residence: Residence;
  /** The second step was passed on the way in. */
  gaveCode: boolean;
  id: string;
  startedAt: IsoInstant;
  usedAt: IsoInstant;
}

export interface Tokens {
  access_token: string;
  refresh_token: string;
}

interface Pass extends Tokens {
  session: Session;
  until: number;
  /** The client has shown that it holds this pair. */
  used: boolean;
  next: Pass | null;
}

const ACCESS_MS = 15 * 60_000;

const byAccess = new Map<string, Pass>();
const byRefresh = new Map<string, Pass>();

function issue(session: Session): Pass {
  const tokens = { access_token: randomUUID(), refresh_token: randomUUID() };
  const pass = { ...tokens, session, until: Date.now() + ACCESS_MS, used: false, next: null };
  byAccess.set(pass.access_token, pass);
  byRefresh.set(pass.refresh_token, pass);
  return pass;
}

const tokensOf = ({ access_token, refresh_token }: Pass): Tokens => ({ access_token, refresh_token });

export function startSession(entry: Pick<Session, "account" | "residence" | "gaveCode">): Tokens {
  const at = now(entry.residence.world);
  return tokensOf(issue({ ...entry, id: randomUUID(), startedAt: at, usedAt: at }));
}

/** Where an account is signed in, the latest first. */
export const sessionsOf = (account: Account): Session[] =>
  [...new Set([...byRefresh.values()].map(({ session }) => session))]
    .filter((session) => session.account === account)
    .reverse();

export function sessionOf(accessToken: string): Session | null {
  const pass = byAccess.get(accessToken);
  if (!pass || pass.until <= Date.now()) return null;
  pass.used = true;
  pass.session.usedAt = now(pass.session.residence.world);
  return pass.session;
}

/** Another access token for a session that may do more from now on. The one before is worth nothing any more. */
export function renewAccess(session: Session): string {
  const token = randomUUID();
  for (const [known, pass] of [...byAccess]) {
    if (pass.session !== session) continue;
    byAccess.delete(known);
    byAccess.set(token, Object.assign(pass, { access_token: token }));
  }
  return token;
}

/** Whose sessions have ended, by access token: a write whose answer was lost is known again all the same. */
const ended = new Map<string, Account>();

export const formerAccount = (accessToken: string) => ended.get(accessToken);

export function endSession(session: Session): void {
  for (const [token, pass] of byAccess) if (pass.session === session) ended.set(token, session.account);
  for (const passes of [byAccess, byRefresh])
    for (const [token, pass] of passes) if (pass.session === session) passes.delete(token);
}

/**
 * Every renewal spends its token. An answer may get lost on the way, so a spent token works again until
 * the pair that replaced it has been seen; after that it can only come from someone else, and the
 * session ends.
 */
export function renewSession(refreshToken: string): Tokens | null {
  const pass = byRefresh.get(refreshToken);
  if (!pass) return null;
  if (pass.next?.used) {
    endSession(pass.session);
    return null;
  }
  if (pass.next) {
    byAccess.delete(pass.next.access_token);
    byRefresh.delete(pass.next.refresh_token);
  }
  byAccess.delete(pass.access_token);
  pass.used = true;
  pass.next = issue(pass.session);
  return tokensOf(pass.next);
}

export const sessionOfRefresh = (refreshToken: string) => byRefresh.get(refreshToken)?.session;

/** For journeys: the access tokens of an account have run out, or its sessions have ended altogether. */
export function expire(account: Account, wholeSession: boolean): void {
  for (const pass of [...byAccess.values()]) {
    if (pass.session.account !== account) continue;
    if (wholeSession) endSession(pass.session);
    else pass.until = 0;
  }
}
