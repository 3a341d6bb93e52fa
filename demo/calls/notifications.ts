/*
 * Shows the signed-in staff member's notifications and marks them as read. The rows come from
 * notificationsIn, and the reading state belongs to a staff member, not to the notification as a
 * whole. Texts are given in the language of the call.
 */
import { type Call, on } from "../server/calls";
import { found, itemIn, paged } from "../server/lists";
import { notificationsIn, readAt, unreadCount } from "../server/notifications";
import type { Notification } from "../world/notifications";
import { now } from "../world/world";

on("GET", "/notifications/", "self", (call) => {
  const { query, language } = call;
  const rows = found(query, notificationsIn(call), {
    filters: { is_read: (row) => !!readAt(call, row), severity: ({ severity }) => severity },
  });
  return paged(query, rows, (row) => ({
    id: row.id,
    severity: row.severity,
    title: row.title[language],
    body: row.body[language],
    created_at: row.createdAt,
    read_at: readAt(call, row),
    link_path: row.link,
  }));
});

on("GET", "/notifications/unread-count/", "self", (call) => ({ count: unreadCount(call) }));

/**
 * Notes the time under the caller's staffId, so colleagues' marks stay as they are. A notification
 * already read keeps its first time, which makes both POST handlers harmless to repeat.
 */
function read(call: Call, notification: Notification): void {
  if (!readAt(call, notification)) notification.readBy.set(call.session.account.staffId, now(call.world));
}

on("POST", "/notifications/read-all/", "self", (call) => {
  for (const notification of notificationsIn(call)) read(call, notification);
});

on("POST", "/notifications/{notification_id}/read/", "self", (call) =>
  read(call, itemIn(notificationsIn(call), call.path.notification_id)),
);
