/*
 * Reads the user's notifications and their unread count, marks them as read, and names recent
 * days. The list comes page by page, the count through a watched query; marking only sends the
 * request and touches no query key here.
 */
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { addDays } from "@/core/format/days";
import { soundCount } from "@/core/guards";
import { usePages } from "@/shell/kits/list/paged";
import { useWatched } from "@/shell/kits/watched";

/** In the order of their filters. */
export const SEVERITIES = ["CRITICAL", "WARNING", "INFO"] as const;
export type Severity = (typeof SEVERITIES)[number];

export interface NotificationRow {
  id: string;
  severity: Severity;
  /** In the user's language already. */
  title: string;
  body: string;
  created_at: IsoInstant;
  read_at: IsoInstant | null;
  /** The web application's page of the record that it is about. */
  link_path: string;
}

export type NotificationView = "all" | "unread";

export const useUnreadCount = () =>
  useWatched(keys.notifications.unreadCount(), () => api.get("/notifications/unread-count/"), soundCount);

/**
 * View and severity are both part of the key, so each combination of filters is cached apart. For
 * "all", is_read stays undefined instead of "true", which would ask for read ones only.
 */
export const useNotifications = (view: NotificationView, severity?: Severity) =>
  usePages(keys.notifications.list(view, severity), (page) =>
    api.get("/notifications/", {
      query: {
        ...page,
        is_read: view === "unread" ? "false" : undefined,
        severity,
      },
    }),
  );

export const markRead = (id: string) =>
  api.post("/notifications/{notification_id}/read/", {
    path: { notification_id: id },
  });

export const markAllRead = () => api.post("/notifications/read-all/");

/**
 * With today at 2026-01-01, 2025-12-31 is "yesterday"; older days and future ones give undefined.
 */
export function dayWord(day: IsoDay, today: IsoDay): "today" | "yesterday" | undefined {
  if (day === today) return "today";
  return day === addDays(today, -1) ? "yesterday" : undefined;
}
