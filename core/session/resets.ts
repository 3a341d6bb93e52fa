const resets = new Set<() => void>();

/** For whatever outlives a screen: it must know nothing of another user or another residence. Ends with the call. */
export function onReset(reset: () => void): () => void {
  resets.add(reset);
  return () => resets.delete(reset);
}

let number = 0;

/** Another number means another session: another user, another residence, or none. A renewed token changes nothing. */
export const sessionNumber = () => number;

/** At every sign-in, switch, sign-out and expiry: what still runs for an older session is dropped. */
export function beginSession(): void {
  number += 1;
}

/** For answers that come late: whether the session is still that of the call. */
export function markSession(): () => boolean {
  const marked = number;
  return () => marked === number;
}

/** Runs when the user or the residence changes. */
export function runResets(): void {
  beginSession();
  for (const reset of resets) reset();
}
