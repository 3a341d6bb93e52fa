import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";

/** A visit of the vendor's support in the residence's account. */
export interface SupportSession {
  id: string;
  staff_first_name: string;
  status: "OPEN" | "ENDED";
  reason: string;
  /** "WRITE" where data could be changed; all else only read. */
  scope: string;
  started_at: IsoInstant;
  ended_at: IsoInstant | null;
  /** Until when it may last. */
  expires_at: IsoInstant;
  end_reason: string | null;
  /** The request that it served. */
  ticket: { number: string; subject: string } | null;
  change_count: number;
  /** Worded by the server. */
  changes: { action_label: string; object_label: string; occurred_at: IsoInstant }[];
}

const VIEWS = {
  all: {},
  open: { status: "OPEN" },
  ended: { status: "ENDED" },
  write: { scope: "WRITE" },
} as const;

export type SessionView = keyof typeof VIEWS;
export const SESSION_VIEWS = ["all", "open", "ended", "write"] as const satisfies readonly SessionView[];

export const useSupportSessions = (view: SessionView) =>
  usePages(keys.supportSessions.list(view), (page) =>
    api.get("/support-sessions/", { query: { ...page, ...VIEWS[view] } }),
  );

export const useSupportSession = (id: string) =>
  useQuery({
    queryKey: keys.supportSessions.one(id),
    queryFn: () => api.get("/support-sessions/{session_id}/", { path: { session_id: id } }),
    enabled: !!id,
  });

/** How long it lasted or, while it is open, how long it may. */
export function minutesOf({ started_at, ended_at, expires_at }: SupportSession): number {
  const length = Date.parse(ended_at ?? expires_at) - Date.parse(started_at);
  return Math.max(0, Math.round(length / 60_000));
}
