/*
 * Renders one news message as a row of a list, with an icon for its severity and a dot while it
 * has not been read. What a press does is left to the caller.
 */
import { useDate, useLanguage, useMoment, useT } from "@/core/messages";
import { severityIcon } from "@/shell/kits/list/severity";
import { Row, UnreadDot, useTheme } from "@/ui";
import { type NewsMessage, newsText } from "../data/news";
import { useNewsKind } from "../data/useNewsKind";

export function NewsRow({ row, onPress }: { row: NewsMessage; onPress: () => void }) {
  const t = useT("syndics.news.inbox");
  const kindOf = useNewsKind();
  const date = useDate();
  const moment = useMoment();
  const { colors } = useTheme();
  const { title, body } = newsText(row, useLanguage());
  const day = moment.day(row.published_at);
  const unread = !row.read_at;
  // Runs of white space in the body, line breaks included, become one space, so two paragraphs "A"
  // and "B" read "A B". The accessibility label names the unread state in words and gives the long
  // date, but leaves the body out.
  return (
    <Row
      {...severityIcon(colors, row.severity, "news")}
      title={title}
      subtitle={`${kindOf(row)} — ${body.replace(/\s+/g, " ")}`}
      value={date(day)}
      valueMark={unread && <UnreadDot testID={`news-unread-${row.id}`} />}
      accessibilityLabel={[unread && t("unread"), kindOf(row), title, date(day, "long")]
        .filter(Boolean)
        .join(", ")}
      onPress={onPress}
      testID={`news-${row.id}`}
    />
  );
}
