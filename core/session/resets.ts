const resets = new Set<() => void>();

/** For whatever outlives a screen: it must know nothing of another user or another residence. Ends with the call. */
export function onReset(reset: () => void): () => void {
  resets.add(reset);
  return () => resets.delete(reset);
}

let visit = 0;

/** For answers that come late: whether the user and the residence are still those of the call. */
export function markVisit(): () => boolean {
  const marked = visit;
  return () => marked === visit;
}

/** Runs when the user or the residence changes. */
export function runResets(): void {
  visit += 1;
  for (const reset of resets) reset();
}
