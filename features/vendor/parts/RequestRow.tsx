/*
 * Renders one support request as a row of a list, with its number and category on the first line
 * of the subtitle and where it stands on the second.
 */
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { Row, toneTint, UnreadDot, useTheme } from "@/ui";
import type { TicketRow } from "../data/tickets";

export function RequestRow({ row, onPress }: { row: TicketRow; onPress: () => void }) {
  const t = useT("syndics.support");
  const date = useDate();
  const moment = useMoment();
  const { colors } = useTheme();
  const { id, subject, unread } = row;
  // An unread request says there is a new answer in place of its status, and gets the dot; a read
  // one shows its status and has its icon tinted neutral.
  return (
    <Row
      icon="chat"
      {...(!unread && toneTint(colors, "neutral"))}
      title={subject}
      subtitle={[
        inLine(row.number, t(`category.${row.category}`)),
        inLine(
          unread ? t("list.newAnswer") : t(`status.${row.status}`),
          row.urgent_requested && t("list.urgentAsked"),
          row.last_public_message_side === "NELVO" && t("list.lastNelvo"),
        ),
      ].join("\n")}
      wholeSubtitle
      value={date(moment.day(row.last_message_at))}
      valueMark={unread && <UnreadDot testID={`request-unread-${id}`} />}
      onPress={onPress}
      testID={`request-${id}`}
    />
  );
}
