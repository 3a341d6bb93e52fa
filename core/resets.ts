const resets = new Set<() => void>();

/** For whatever outlives a screen: it must know nothing of another user or another residence. */
export function onReset(reset: () => void): void {
  resets.add(reset);
}

/** Runs when the user or the residence changes. */
export function runResets(): void {
  for (const reset of resets) reset();
}
