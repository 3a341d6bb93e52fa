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
   * `groups: [["amount", "period"]]`
   */
  groups?: readonly (readonly (keyof Draft)[])[];
  /** How lists follow the record row by row (`followList`), so that two people can add to one. */
  lists?: (draft: Draft, now: Draft, start: Draft) => Partial<Draft>;
};

/** What a form knows of its record. */
export type Held<Draft> = {
  /** The record as it was last read. */
  now: Draft;
  draft: Draft;
  /** Where the user typed: what they know the record to hold there. */
  seen: Partial<Draft>;
};

/**
 * What a form holds while it is open. Every edit replaces the draft; `dirty` tells whether anything differs from the
 * record. Until something is typed the form follows its start: a record that was read anew, or the new day after a night.
 */
export function useDraft<Draft extends object>(start: Draft, options: Options<Draft> = {}) {
  const { edits = false, groups } = options;
  const [held, setHeld] = useState(() => ({ ...opened(start), start, typed: 0, edits }));
  const { draft, now, seen, typed } = held;
  const dirty = !same(draft, now);
  if ((edits || !dirty) && !same(start, held.start)) {
    const next = followed(held, start, options);
    // Somebody else was faster to record it, and the form was refused: the user knows what it edits from now on.
    setHeld({ ...held, ...(edits && !held.edits ? known(next, groups) : next), start, edits });
  }

  const set = (next: Draft | ((before: Draft) => Draft)) =>
    setHeld((before) => ({
      ...before,
      ...typedIn(before, typeof next === "function" ? next(before.draft) : next, groups),
      typed: before.typed + 1,
    }));
  /** `<TextField label={t("name")} {...field("name")} />`; that of a form (`useForm`) also says what is wrong. */
  const field = <Name extends keyof Draft & string>(name: Name): FieldOf<Draft[Name]> => {
    const change = (value: Draft[Name]) => set((before) => ({ ...before, [name]: value }));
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
    /** The record as it was last read: an edit sends what differs from it (`changesOf`). */
    now,
    seen,
    field,
    set,
    /** Changes some fields: `change({ method, reference: "" })`. */
    change: (fields: Partial<Draft>) => set((before) => ({ ...before, ...fields })),
    /** Grows with every edit: tells what the user changed from what only followed the record. */
    typed,
    edits,
    dirty,
    /**
     * What was saved is no longer a change. What was typed since then is. Of a record only what the user typed was theirs to
     * save: a colleague's change may have come in meanwhile.
     */
    keep: (saved: Draft) =>
      setHeld((before) => {
        const now = edits ? { ...before.now, ...pick<Draft>(saved, fieldsOf(before.seen)) } : saved;
        return { ...before, ...known({ ...before, now }, groups) };
      }),
    /** The user was told what the record holds. */
    look: () => setHeld((before) => ({ ...before, ...known(before, groups) })),
  };
}

export type DraftOf<Draft extends object> = ReturnType<typeof useDraft<Draft>>;

/** Drafts and bodies are of this app's own making: they hold no other fields than those of their type. */
export const fieldsOf = <Fields extends object>(fields: Fields) =>
  Object.keys(fields) as (keyof Fields & string)[];

type Groups<Draft> = Options<Draft>["groups"];

const groupOf = <Draft>(name: keyof Draft, groups: Groups<Draft> = []): readonly (keyof Draft)[] =>
  groups.find((names) => names.includes(name)) ?? [name];

/** The fields in which two drafts differ, each with those that say one thing with it. */
const apart = <Draft extends object>(one: Draft, other: Draft, groups: Groups<Draft>) =>
  fieldsOf({ ...one, ...other }).filter((name) =>
    groupOf(name, groups).some((each) => !same(one[each], other[each])),
  );

const pick = <Fields extends object>(from: Partial<Fields>, names: readonly (keyof Fields)[]) =>
  Object.fromEntries(names.map((name) => [name, from[name]])) as Partial<Fields>;

export const opened = <Draft>(record: Draft): Held<Draft> => ({ now: record, draft: record, seen: {} });

/** The user knows the record as it is now: what differs from that is theirs. */
const known = <Draft extends object>({ now, draft }: Held<Draft>, groups: Groups<Draft>): Held<Draft> => ({
  now,
  draft,
  seen: pick(now, apart(draft, now, groups)),
});

/** What is put back to what the user knows the record to hold is theirs no more. */
export function typedIn<Draft extends object>(
  { now, draft: before, seen }: Held<Draft>,
  draft: Draft,
  groups?: Groups<Draft>,
): Held<Draft> {
  const changed = apart(draft, before, groups);
  const { seen: mine } = known({ now, draft, seen }, groups);
  const still = fieldsOf(seen).filter(
    (name) => name in mine || !changed.includes(name) || !same(seen[name], now[name]),
  );
  return { now, draft, seen: { ...mine, ...pick(seen, still) } };
}

/**
 * The record was read again. What nobody touched follows it; what the user typed stays, be it what the record holds by now
 * or something else. Ticks, such as the rights of a member, follow one by one: only those that the user set or took away
 * are the user's. Where more than ticks has changed in what belongs together, that would make what neither has meant, so
 * the record's values take the place of all.
 */
export function followed<Draft extends object>(
  { now, draft: typed, seen }: Held<Draft>,
  start: Draft,
  { groups, lists }: Options<Draft> = {},
): Held<Draft> {
  const draft = { ...start, ...pick<Draft>({ ...typed, ...lists?.(typed, now, start) }, fieldsOf(seen)) };
  const next = { now: start, draft: { ...draft }, seen: { ...seen } };
  const news = apart(start, now, groups).filter((name) => name in seen);
  for (const names of new Set(news.map((name) => groupOf(name, groups)))) {
    const changed = names.filter((name) => !same(draft[name], now[name]) || !same(start[name], now[name]));
    const ticks = changed.filter((name) => [draft, now, start].every((each) => isTicks(each[name])));
    if (isSameIn<Draft>(draft, start, names)) Object.assign(next.seen, pick(draft, names));
    else if (ticks.length === changed.length && !isSameIn<Draft>(draft, now, names)) {
      const merged = ticks.map((name) => [name, ticked(draft[name], now[name], start[name])]);
      Object.assign(next.draft, Object.fromEntries(merged));
      Object.assign(next.seen, pick(start, names));
    } else if (ticks.length) Object.assign(next.draft, pick(start, names));
  }
  return next;
}

const isTicks = (value: unknown): value is readonly string[] => Array.isArray(value) && value.every(isText);

/** They stand in the order of their text. */
const ticked = (draft: unknown, now: unknown, start: unknown): unknown =>
  isTicks(draft) && isTicks(now) && isTicks(start) ? followList(draft, now, start).sort() : draft;

/** The same value, though the server writes a text otherwise than it was typed. */
export const isAlike = (one: unknown, other: unknown): boolean =>
  same(one, other) || (isText(one) && isText(other) && asKept(one) === asKept(other));

/** The same record, or the same in some of its fields. */
export const isSameIn = <Draft extends object>(
  one: Partial<Draft>,
  other: Partial<Draft>,
  names: readonly (keyof Draft)[] = fieldsOf(one),
): boolean => names.every((name) => isAlike(one[name], other[name]));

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
  draft: readonly Row[],
  now: readonly Row[],
  start: readonly Row[],
  says: (row: Row) => unknown = (row) => row,
): Row[] {
  const [known, theirs] = [[...now], [...start]];
  const take = (rows: Row[], row: Row) => {
    const place = rows.findIndex((each) => same(says(each), says(row)));
    return place < 0 ? [] : rows.splice(place, 1);
  };
  const rows = draft.flatMap((row) => {
    const wasThere = take(known, row).length > 0;
    const there = take(theirs, row);
    return there.length || wasThere ? there : [row];
  });
  for (const removed of known) take(theirs, removed);
  const all = [...rows, ...theirs];
  const isStart = all.length === start.length && all.every((row) => start.includes(row));
  return isStart ? [...start] : all;
}

/** The body of an edit: only the values that differ from those the form opened with. */
export function changesOf<Body extends object>(before: Body, after: Body): Partial<Body> {
  return pick<Body>(
    after,
    fieldsOf(after).filter((name) => !same(after[name], before[name])),
  );
}
