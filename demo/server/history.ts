import type { PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { HistoryEntry } from "@/shell/files/history";
import { type Change, type Happening, happeningsOf, note } from "../world/history";
import type { Words } from "../world/words";
import type { Call } from "./calls";
import { paged } from "./lists";

/** Writes down what the call has done to a record, as `remember(call, "units unit-3", { fr, ar })`. */
export function remember(
  { world, session }: Pick<Call, "world" | "session">,
  record: string,
  label: Words,
  summary = "",
  changes: readonly Change[] = [],
): void {
  const { name: actor, isSupport: inSupportSession } = session.account;
  note(world, { record, label, summary, actor, inSupportSession, changes });
}

/** What is known from before anybody watched: how the record came about. */
export type Past = Pick<Happening, "label" | "actor" | "at">;

/** The answer of every `…/history/`. */
export function history(
  { world, query, language }: Call,
  record: string,
  past: readonly Past[],
): PagedList<HistoryEntry> {
  const known = happeningsOf(world).filter((happening) => happening.record === record);
  const told = past.map((each, index) => ({ ...each, record, id: `${record}-${index}`, summary: "" }));
  return paged(query, [...known, ...told], entryIn(language));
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
