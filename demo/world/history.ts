import type { PagedList } from "@/core/api";
import type { HistoryEntry } from "@/shell/files/history";
import type { Call } from "../server/calls";
import { paged } from "../server/lists";
import type { Words } from "../server/refusal";
import type { IsoInstant } from "./days";
import { newId, now, part, type World } from "./world";

export interface Happening {
  id: string;
  /** The record that it happened to, as "units unit-3". */
  record: string;
  label: Words;
  summary: string;
  actor: string;
  at: IsoInstant;
}

/** Everything that was done in the residence, the newest first. */
export const happeningsOf = part("happenings", (): Happening[] => []);

type Doing = Pick<Call, "world" | "session">;

export function remember({ world, session }: Doing, record: string, label: Words, summary = ""): void {
  const happening = {
    id: newId(world, "event"),
    record,
    label,
    summary,
    actor: session.account.name,
    at: now(world),
  };
  happeningsOf(world).unshift(happening);
}

/** What is known from before anybody watched: how the record came about. */
export type Past = Pick<Happening, "label" | "actor" | "at">;

function pastOf(world: World, record: string, past: readonly Past[]): Happening[] {
  const known = happeningsOf(world).filter((happening) => happening.record === record);
  const told = past.map((each, index) => ({ ...each, id: `${record}-${index}`, record, summary: "" }));
  return [...known, ...told];
}

export const history = (
  { world, query, language }: Call,
  record: string,
  past: readonly Past[],
): PagedList<HistoryEntry> =>
  paged(query, pastOf(world, record, past), ({ id, label, summary, actor, at }) => ({
    id,
    action_label: label[language],
    summary,
    actor: { label: actor },
    occurred_at: at,
  }));
