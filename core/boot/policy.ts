/*
 * Fetches the version policy and compares a version with the minimum in it. A failed, late or
 * malformed answer ends as null, for which isBelowMinimum says false, so trouble with the network
 * never closes the app.
 */
import { isRecord, isText, member } from "../guards";

/** The lowest version of the app that is still accepted stands in `minimum_version`, by platform. */
type VersionPolicy = Readonly<Record<string, unknown>>;

/**
 * Six hours.
 */
export const POLICY_INTERVAL_MS = 21_600_000;
const POLICY_TIMEOUT_MS = 5000;

/** Null when it can't be read, for whatever reason. */
export async function fetchPolicy(address: string): Promise<VersionPolicy | null> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), POLICY_TIMEOUT_MS);
  try {
    const answer = await fetch(address, { headers: { Accept: "application/json" }, signal: stop.signal });
    const policy: unknown = answer.ok ? await answer.json() : null;
    return isRecord(policy) ? policy : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Gives three numbers, with 0 for a part that is absent or not a number: "1.3" becomes 1, 3, 0.
 */
const numbersOf = (version: string) => {
  const parts = version.split(/[.+-]/);
  return [0, 1, 2].map((index) => Number.parseInt(parts[index] ?? "", 10) || 0);
};

export function isBelowMinimum(policy: VersionPolicy | null, platform: string, version: string): boolean {
  const minimum = member(policy?.minimum_version, platform);
  if (!isText(minimum)) return false;
  const lowest = numbersOf(minimum);
  // The first part that differs decides: 1.9.9 against 2 gives -1, and the nines after it no
  // longer count.
  const difference = numbersOf(version)
    .map((number, index) => number - (lowest[index] ?? 0))
    .find((one) => one !== 0);
  return difference !== undefined && difference < 0;
}
