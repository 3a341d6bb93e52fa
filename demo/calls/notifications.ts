import { on } from "../server/calls";
import { itemIn, paged } from "../server/lists";
import { notificationsOf, unreadCount } from "../world/notifications";
import { now } from "../world/world";

on("GET", "/notifications/", "self", ({ query, world, language }) => {
  const [isRead, severity] = [query.flag("is_read"), query.text("severity")];
  const rows = notificationsOf(world).filter(
    (row) => (isRead === undefined || isRead === !!row.readAt) && (!severity || row.severity === severity),
  );
  return paged(query, rows, ({ id, severity, title, body, createdAt, readAt, link }) => ({
    id,
    severity,
    title: title[language],
    body: body[language],
    created_at: createdAt,
    read_at: readAt,
    link_path: link,
  }));
});

on("GET", "/notifications/unread-count/", "self", ({ world }) => ({ count: unreadCount(world) }));

on("POST", "/notifications/read-all/", "self", ({ world }) => {
  for (const notification of notificationsOf(world)) notification.readAt ??= now(world);
});

on("POST", "/notifications/{notification_id}/read/", "self", ({ world, path }) => {
  const notification = itemIn(notificationsOf(world), path.notification_id);
  notification.readAt ??= now(world);
});
