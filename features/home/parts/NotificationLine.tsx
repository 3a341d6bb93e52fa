/*
 * Draws one notification as a row and leaves to the caller what a press does.
 */
import { useMoment, useT } from "@/core/messages";
import { severityIcon } from "@/shell/kits/list/severity";
import { Row, UnreadDot, useTheme } from "@/ui";
import type { NotificationRow } from "../data/notifications";

export function NotificationLine({ row, onPress }: { row: NotificationRow; onPress: () => void }) {
  const t = useT("syndics.notifications");
  const moment = useMoment();
  const { colors } = useTheme();
  // An empty read_at puts the dot beside the time and the word for unread first in the spoken
  // label. Once it is read, the filter drops that false entry, so the label starts with the
  // severity and has no stray comma.
  const { severity, title, body, created_at, read_at } = row;
  return (
    <Row
      {...severityIcon(colors, severity, "bell")}
      title={title}
      subtitle={body}
      value={moment.time(created_at)}
      valueMark={!read_at && <UnreadDot />}
      accessibilityLabel={[
        !read_at && t("unread"),
        t(`severity.${severity}`),
        title,
        body,
        moment.full(created_at),
      ]
        .filter(Boolean)
        .join(", ")}
      onPress={onPress}
      testID={`notification-${row.id}`}
    />
  );
}
