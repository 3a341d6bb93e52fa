import { useState } from "react";

/** The fields that hold any text, not one word of a few. */
type TextIn<Draft> = { [Name in keyof Draft]: string extends Draft[Name] ? Name : never }[keyof Draft];

/**
 * What a form holds while it is open. Every edit replaces the draft; `dirty` tells whether anything differs from the
 * start. Until something is typed the form follows its start: a record that was read anew, or the new day after a
 * night.
 */
export function useDraft<Draft extends object>(start: Draft) {
  const [first, setFirst] = useState(start);
  const [draft, set] = useState(start);
  const dirty = !same(draft, first);
  if (!dirty && !same(start, first)) {
    setFirst(start);
    set(start);
  }
  return {
    draft,
    set,
    /** Changes some fields: `change({ method, reference: "" })`. */
    change: (fields: Partial<Draft>) => set((current) => ({ ...current, ...fields })),
    /** Ties a text field to the draft: `<TextField {...text("note")} />`. */
    text: (name: TextIn<Draft>) => ({
      value: String(draft[name]),
      onChangeText: (value: string) => set((current) => ({ ...current, [name]: value })),
    }),
    dirty,
  };
}

export type DraftOf<Draft extends object> = ReturnType<typeof useDraft<Draft>>;

export const same = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** The body of an edit: only the values that differ from those the form opened with. */
export function changesOf<Body extends object>(before: Body, after: Body): Partial<Body> {
  const changed = Object.entries(after).filter(([name, value]) => !same(value, Reflect.get(before, name)));
  return Object.fromEntries(changed) as Partial<Body>;
}
