import { useState } from "react";

/** What a form holds while it is open. Every edit replaces the draft; `dirty` tells whether anything differs from the start. */
export function useDraft<Draft extends object>(start: Draft) {
  const [first] = useState(start);
  const [draft, set] = useState(start);
  return {
    draft,
    set,
    /** Changes some fields: `change({ note })`. */
    change: (fields: Partial<Draft>) => set((current) => ({ ...current, ...fields })),
    dirty: !same(draft, first),
  };
}

export const same = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** The body of an edit: only the values that differ from those the form opened with. */
export function changesOf<Body extends object>(before: Body, after: Body): Partial<Body> {
  const changed = Object.entries(after).filter(([name, value]) => !same(value, Reflect.get(before, name)));
  return Object.fromEntries(changed) as Partial<Body>;
}
