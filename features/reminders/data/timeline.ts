import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { type Page, usePages } from "@/shell/kits/list/paged";
import { partOf, useListed, useShown } from "@/shell/kits/list/recordInList";
import type { Read } from "@/shell/kits/read";
import type { ReminderRecord } from "./reminders";

export const FOLLOW_UP_NOTE_MAX = 2000;

/** Written for the staff alone; owners never see it. */
export type FollowUpNote = {
  id: string;
  body: string;
  /** "ACTIVE" or "WITHDRAWN". */
  status: string;
  written_by: { name: string } | null;
  written_in_support_session: boolean;
  withdrawn_at: IsoInstant | null;
  withdrawal_reason: string | null;
};

/** What was done to have a unit pay. A letter is known by its day alone. */
export type TimelineEntry = {
  kind: string;
  day: IsoDay;
  reminder: ReminderRecord | null;
  note: FollowUpNote | null;
};

export type TimelineCounts = { all: number; reminders: number; papers: number; notes: number };

export const TIMELINE_KINDS = ["all", "REMINDER", "PAPER", "NOTE"] as const;
export type TimelineKind = (typeof TIMELINE_KINDS)[number];

const readTimeline = (unitId: string, kind: TimelineKind) => (page: Page) =>
  api.get("/units/{unit_id}/timeline/", {
    path: { unit_id: unitId },
    query: { ...page, include: "summary", kind: kind === "all" ? undefined : kind },
  });

export const useTimeline = (unitId: string, kind: TimelineKind) =>
  usePages(keys.reminders.timeline(unitId, kind), readTimeline(unitId, kind), {
    enabled: !!unitId,
    staleTime: 0,
    keepSummary: true,
  });

const useEntry = (unitId: string, kind: TimelineKind, isIt: (entry: TimelineEntry) => boolean) =>
  useListed(keys.reminders.timeline(unitId, kind), readTimeline(unitId, kind), isIt, !!unitId);

/** A reminder of a unit: the history of all may have shown it, else the unit's timeline tells it. */
export function useReminder(unitId: string, id: string): Read<ReminderRecord> {
  const shown = useShown<ReminderRecord>(keys.reminders.history(), (reminder) => reminder.id === id);
  const entry = useEntry(shown ? "" : unitId, "REMINDER", ({ reminder }) => reminder?.id === id);
  return shown ? { ...entry, data: shown } : partOf(entry, ({ reminder }) => reminder ?? undefined);
}

export const useNote = (unitId: string, id: string): Read<FollowUpNote> =>
  partOf(
    useEntry(unitId, "NOTE", ({ note }) => note?.id === id),
    ({ note }) => note ?? undefined,
  );

/** How an entry can be taken back, by those who may correct reminders. */
export function entryAction(
  { kind, reminder, note }: Pick<TimelineEntry, "kind" | "reminder" | "note">,
  mayCorrect: boolean,
): "cancel" | "withdraw" | null {
  if (!mayCorrect) return null;
  if (kind === "REMINDER" && reminder?.status === "RECORDED") return "cancel";
  return kind === "NOTE" && note?.status === "ACTIVE" ? "withdraw" : null;
}
