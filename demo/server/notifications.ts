import { isGranted } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { type Notification, notificationsOf } from "../world/notifications";
import type { Call } from "./calls";
import { recordsInSight } from "./recordsInSight";

/** Staff are told of what they may see, and of what concerns themselves. */
export function notificationsIn(call: Call): Notification[] {
  const { staffId, isAdmin } = call.session.account;
  const rights = rightsOf(call.session.account);
  const isSeen = recordsInSight(call);
  return notificationsOf(call.world).filter(
    ({ rule, record, to }) =>
      isGranted(rights, rule) && (!record || isSeen(record)) && (!to || isAdmin || to === staffId),
  );
}

/** When the reader did so; a colleague's reading changes nothing. */
export const readAt = ({ session }: Pick<Call, "session">, { readBy }: Notification) =>
  readBy.get(session.account.staffId) ?? null;

export const unreadCount = (call: Call): number =>
  notificationsIn(call).filter((notification) => !readAt(call, notification)).length;
