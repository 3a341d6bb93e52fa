import type { PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import { isText, member } from "@/core/guards";
import type { HistoryEntry } from "@/shell/files/history";
import { logOf, write } from "../log/book";
import { changesBetween, knownOf, NOTHING, nameOf } from "../log/fields";
import { LEFT_OUT } from "../log/leftOut";
import type { Line } from "../log/line";
import { ABOUT_KINDS } from "../log/records";
import { WRITES } from "../log/writes";
import type { Change, Happening, Told } from "../world/history";
import { type Centimes, centimesOf } from "../world/money";
import type { Unit } from "../world/unit";
import { isNew, tellWholePast, type World } from "../world/world";
import type { Call, Detail, Entry, Known } from "./call";
import { paged } from "./lists";
import { inSight, type Sight } from "./sight";

function known(world: World, { kind }: Line, id: string): Known {
  const { called = null, find } = ABOUT_KINDS[kind];
  const record = find?.(world, id);
  return record
    ? { name: called ?? nameOf(record), facts: knownOf(record, LEFT_OUT[kind]) }
    : { name: called, facts: NOTHING };
}

const isTold = (call: string): call is keyof typeof WRITES => Object.hasOwn(WRITES, call);

/** Has the work of a call written down once it is done: what it did, to which record, and what it changed. */
export function logged(name: string, work: (call: Call) => unknown): typeof work {
  const line = isTold(name) ? WRITES[name] : null;
  if (!line) return work;
  return (call) => {
    const { world, session } = call;
    tellWholePast(world);
    const [named = ""] = Object.values<string>(call.path);
    const id = line.category === "AUTHENTICATION" ? session.account.staffId : named;
    const own = { id, before: known(world, line, id) };
    const entries: Entry[] = [];
    const answer = work({ ...call, log: { line, own, entries } });
    for (const entry of entries.length ? entries : [own]) tell(call, line, entry, answer);
    return answer;
  };
}

function tell(call: Call, line: Line, entry: Entry, answer: unknown): void {
  const { world, session } = call;
  const { id, before, label = line.label, units, summary = units ? referencesOf(units) : "", amount } = entry;
  const made = member(answer, "id");
  const recordId = id || (isText(made) ? made : "");
  const after = known(world, line, recordId);
  // None of the records that were meant has let it happen.
  if (!recordId && ABOUT_KINDS[line.kind].find && !after.facts.size) return;
  const changes = changesBetween(before.facts, after.facts);
  write(world, {
    record: `${line.kind} ${recordId}`,
    category: line.category,
    name: after.name ?? before.name,
    action: line.label,
    label,
    summary,
    ...(units && { units }),
    actor: session.account.name,
    inSupportSession: session.account.isSupport,
    changes: [...changes, ...saidBesides(call, changes, amount)],
  });
}

const referencesOf = (units: readonly Unit[]) => units.map(({ reference }) => reference).join(", ");

/** What was done to several units at once, as staff of some buildings may read it: nothing, if none of the units is theirs. */
export function seenOf(call: Sight, happening: Happening): Happening[] {
  const { units = [] } = happening;
  const seen = inSight(call, units);
  if (seen.length === units.length) return [happening];
  return seen.length ? [{ ...happening, summary: referencesOf(seen) }] : [];
}

/** What was sent along and is kept with no record: the amount of a correction, or the reason for something. */
function saidBesides({ body }: Call, changes: readonly Change[], amount?: Centimes): Change[] {
  const said = knownOf({
    amount: amount ?? centimesOf(body.text("amount")),
    from_year: body.text("from_year"),
    reason: body.text("reason"),
  });
  const isKnown = (value: Told) => changes.some((change) => "after" in change && change.after === value);
  return changesBetween(NOTHING, new Map([...said].filter(([, value]) => !isKnown(value))));
}

/** The record that the answer names: one that was made from another. */
export const NEW = "";

/**
 * Adds to the call's line in the log what only its work knows: a detail, or which record it is about to change where the
 * path doesn't name that. Several such records have a line each.
 */
export function remember({ world, log }: Call, { id, ...detail }: Detail & { id?: string }): void {
  const { line, own, entries } = log;
  entries.push(id === undefined ? { ...own, ...detail } : { id, before: known(world, line, id), ...detail });
}

/** What is known from before anybody watched: how the record came about. */
export type Past = Pick<Happening, "label" | "actor" | "at">;

/** The answer of every `…/history/`. What was added since has its beginning in the log. */
export function history(
  { world, query, language }: Call,
  record: string,
  past: readonly Past[] = [],
): PagedList<HistoryEntry> {
  const lines = logOf(world).filter((line) => line.record === record || line.brought?.includes(record));
  const told = past.map((each, index) => ({ ...each, record, id: `${record}-${index}`, summary: "" }));
  return paged(query, isNew(record) ? lines : [...lines, ...told], entryIn(language));
}

export const entryIn =
  (language: Language) =>
  ({ id, label, summary, actor, at }: Happening): HistoryEntry => ({
    id,
    action_label: label[language],
    summary,
    actor: { label: actor },
    occurred_at: at,
  });
