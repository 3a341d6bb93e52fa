import { useState } from "react";
import { amountOf } from "@/core/format/amounts";
import { isText } from "@/core/guards";
import type { Theirs } from "@/ui";

export const same = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** All that ties a field to its place in a draft; fields of text and fields that pick a value take what they know. */
export type FieldOf<Value> = {
  name: string;
  testID: string;
  value: Value;
  onChange: (value: Value) => void;
  onChangeText: (value: Value) => void;
  error?: string;
  theirs?: Theirs<Value>;
};

/** A name of the draft with another mark between its words: `paidBy` is "paid_by" to the server. */
export const written = (name: string, mark: string) =>
  name.replace(/[A-Z]/g, (letter) => mark + letter.toLowerCase());

/** What is wrong with the fields of a draft, in the words that stand under them. */
export type Issues<Draft> = { [Name in keyof Draft]?: string | false | null };

/** The fields that something is wrong with. */
export const wrongFields = (issues: object = {}): string[] =>
  Object.entries(issues).flatMap(([name, words]) => (words ? [name] : []));

type Options<Draft> = {
  /**
   * The form changes a record. It is read once more before it is sent (`again`), and the fields that nobody touched follow
   * the record, so that saving never puts a colleague's change back. Without it the form is its own once something is typed.
   */
  edits?: boolean;
  /**
   * Fields that say one thing together, such as an amount and its period: whoever touches one of them has set them all.
   * `together: [["amount", "period"]]`
   */
  together?: readonly (readonly (keyof Draft)[])[];
  /** How lists follow the record row by row (`followList`), so that two people can add to one. */
  lists?: (now: Draft, opened: Draft, start: Draft) => Partial<Draft>;
};

/** What a form has to follow its record by. */
type Held<Draft> = {
  /** The record as it was last read. */
  opened: Draft;
  /** The same, as it was when the user began to change it. */
  seen: Draft;
  draft: Draft;
};

/** What somebody else has put into a field that the user changes. */
export type Met = { field: string; theirs: unknown };

/**
 * What a form holds while it is open. Every edit replaces the draft; `dirty` tells whether anything differs from what
 * the form opened with. Until something is typed the form follows its start: a record that was read anew, or the new
 * day after a night.
 */
export function useDraft<Draft extends object>(start: Draft, options: Options<Draft> = {}) {
  const { edits = false } = options;
  const [held, setHeld] = useState({ start, opened: start, seen: start, draft: start, typed: 0, edits });
  const { draft, opened, seen, typed } = held;
  const dirty = !same(draft, opened);
  if ((edits || !dirty) && !same(start, held.start))
    setHeld({
      ...followed(held, start, options),
      // Somebody else was faster to record it, and the form was refused: the user knows what it edits from now on.
      ...(!held.edits && { seen: start }),
      start,
      opened: start,
      typed,
      edits,
    });

  const set = (next: Draft | ((now: Draft) => Draft)) =>
    setHeld((now) => ({
      ...now,
      draft: typeof next === "function" ? next(now.draft) : next,
      typed: now.typed + 1,
    }));
  /** `<TextField label={t("name")} {...field("name")} />`; that of a form (`useForm`) also says what is wrong. */
  const field = <Name extends keyof Draft & string>(name: Name): FieldOf<Draft[Name]> => {
    const change = (value: Draft[Name]) => set((now) => ({ ...now, [name]: value }));
    return {
      name,
      testID: written(name.replace(/Id$/, ""), "-"),
      value: draft[name],
      onChange: change,
      onChangeText: change,
    };
  };
  return {
    draft,
    field,
    /** What the form opened with, as it was last read: an edit sends what differs from it (`changesOf`). */
    opened,
    set,
    /** Changes some fields: `change({ method, reference: "" })`. */
    change: (fields: Partial<Draft>) => set((now) => ({ ...now, ...fields })),
    /** Grows with every edit: tells what the user changed from what only followed the record. */
    typed,
    edits,
    /** What was saved is no longer a change. What was typed since then is. */
    keep: (saved: Draft) => setHeld((now) => ({ ...now, opened: saved, seen: saved })),
    dirty,
    /** The fields that the user changes and somebody else has changed since. What this form `sent` is nobody else's. */
    met: (sent?: Draft): Met[] =>
      fieldsOf(draft)
        .filter((name) => !isAlike(seen[name], opened[name]) && !isAlike(draft[name], opened[name]))
        .filter((name) => !sent || !isAlike(sent[name], opened[name]))
        .map((field) => ({ field, theirs: opened[field] })),
    /** The user was told of them. */
    look: () => setHeld((now) => ({ ...now, seen: now.opened })),
    /** The record holds what was changed in it by a draft that was sent; all of it, where that was `whole` new. */
    holds: (sent: { draft: Draft; opened: Draft }, whole: boolean): boolean => {
      const after = whole ? sent.draft : followed({ ...sent, seen: sent.opened }, opened, options).draft;
      return isSameRecord(after, opened);
    },
  };
}

export type DraftOf<Draft extends object> = ReturnType<typeof useDraft<Draft>>;

/** Drafts and bodies are of this app's own making: they hold no other fields than those of their type. */
export const fieldsOf = <Fields extends object>(fields: Fields) =>
  Object.keys(fields) as (keyof Fields & string)[];

/** The new start with what was typed in it, and what the user has seen of that start. */
function followed<Draft extends object>(
  { draft, opened, seen }: Held<Draft>,
  start: Draft,
  { together = [], lists }: Options<Draft>,
): Pick<Held<Draft>, "draft" | "seen"> {
  const groupOf = (name: keyof Draft) => together.find((names) => names.includes(name)) ?? [name];
  const differs = (name: keyof Draft, from: Draft) =>
    groupOf(name).some((each) => !same(draft[each], from[each]));
  const typed = fieldsOf(draft).filter((name) => differs(name, opened));
  const unseen = typed.filter((name) => differs(name, start) && !isTicks(draft[name]));
  const entries = typed.map((name) => [name, ticked(draft[name], opened[name], start[name])]);
  return {
    draft: { ...start, ...Object.fromEntries(entries), ...lists?.(draft, opened, start) },
    seen: { ...start, ...Object.fromEntries(unseen.map((name) => [name, seen[name]])) },
  };
}

const isTicks = (value: unknown): value is readonly string[] => Array.isArray(value) && value.every(isText);

/**
 * A field of several ticks, such as the rights of a member, follows the record tick by tick: only those that the user
 * set or took away are the user's. They stand in the order of their text.
 */
function ticked(now: unknown, opened: unknown, start: unknown): unknown {
  if (!isTicks(now) || !isTicks(opened) || !isTicks(start)) return now;
  return followList(now, opened, start).sort();
}

/** The same value, though the server writes a text otherwise than it was typed. */
const isAlike = (one: unknown, other: unknown): boolean =>
  same(one, other) || (isText(one) && isText(other) && asKept(one) === asKept(other));

/** A form that was just saved holds its texts as they were typed, until the record is read again. */
export const isSameRecord = <Draft extends object>(one: Draft, other: Draft): boolean =>
  fieldsOf(one).every((name) => isAlike(one[name], other[name]));

function asKept(text: string): string {
  const phone = text.replace(/[\s.()-]/g, "").replace(/^(\+|00)212(?=\d{9}$)/, "0");
  if (/^0\d{9}$/.test(phone)) return phone;
  return amountOf(text) ?? text.trim().replace(/\s+/g, " ").toLowerCase();
}

/**
 * A list that was read again, with what the user did to it: rows that they added stay, and those that they took away stay
 * away. Rows are known by what they say, as the server may give them new ids whenever the list is saved.
 */
export function followList<Row>(
  now: readonly Row[],
  opened: readonly Row[],
  start: readonly Row[],
  says: (row: Row) => unknown = (row) => row,
): Row[] {
  const [known, theirs] = [[...opened], [...start]];
  const take = (rows: Row[], row: Row) => {
    const place = rows.findIndex((each) => same(says(each), says(row)));
    return place < 0 ? [] : rows.splice(place, 1);
  };
  const rows = now.flatMap((row) => {
    const wasThere = take(known, row).length > 0;
    const there = take(theirs, row);
    return there.length || wasThere ? there : [row];
  });
  for (const removed of known) take(theirs, removed);
  const all = [...rows, ...theirs];
  const isStart = all.length === start.length && all.every((row) => start.includes(row));
  return isStart ? [...start] : all;
}

/** All that a body still holds was in another one already. */
export const isPartOf = (body: object, whole: object) => !Object.keys(changesOf(whole, body)).length;

/** The body of an edit: only the values that differ from those the form opened with. */
export function changesOf<Body extends object>(before: Body, after: Body): Partial<Body> {
  const changed = fieldsOf(after).filter((name) => !same(after[name], before[name]));
  return Object.fromEntries(changed.map((name) => [name, after[name]])) as Partial<Body>;
}
