/*
 * Shows an announcement's title and body in one language and, once published, offers to share them
 * as plain text. `AnnouncementText` picks the fields by language and lays them out; `useShare`
 * adds the day of publication and opens the phone's share sheet.
 */
import { View } from "react-native";
import { shareText } from "@/core/device/share";
import type { Language } from "@/core/format";
import { useDate, useMoment, useT } from "@/core/messages";
import { metrics, Row, Section, spacing, Text } from "@/ui";
import { type Announcement, isPublished } from "../data/announcements";

type Props = {
  announcement: Announcement;
  language: Language;
  /** Only to be read. */
  plain?: boolean;
};

/** What an announcement says in one language, in the direction of that language. */
export function AnnouncementText({ announcement, language, plain = false }: Props) {
  const t = useT("syndics.announcements.detail");
  const shareLabel = useT("mobile.announcements")("shareText");
  const share = useShare(announcement);
  // The language is part of the field's name, so "fr" reads `title_fr` and `body_fr`.
  const title = announcement[`title_${language}`];
  const body = announcement[`body_${language}`];
  const direction = language === "ar" ? "rtl" : "ltr";
  // When both are missing, a row says so under the language's heading. With just one of them the
  // section below shows that one and skips the other.
  if (!title && !body)
    return (
      <Section title={t(`language.${language}`)}>
        <Row title={t(`missing.${language}`)} titleTone="secondary" />
      </Section>
    );
  // The row for sharing needs two things: the text isn't `plain`, and the announcement is
  // published.
  return (
    <Section title={t(`language.${language}`)}>
      <View
        style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs, gap: spacing.xs }}
        testID={`text-${language}`}
      >
        {title !== "" && (
          <Text selectable variant="headline" direction={direction}>
            {title}
          </Text>
        )}
        {body !== "" && (
          <Text selectable direction={direction}>
            {body}
          </Text>
        )}
      </View>
      {!plain && isPublished(announcement) && (
        <Row
          icon="share"
          title={shareLabel}
          onPress={() => share(title, body)}
          testID={`share-text-${language}`}
        />
      )}
    </Section>
  );
}

/** Hands a text to the phone, for the residence's own group. */
function useShare({ published_at: publishedAt }: Announcement) {
  const t = useT("syndics.announcements.detail");
  const date = useDate();
  const moment = useMoment();
  // Empty parts are dropped before joining, so a text without a title doesn't begin with blank
  // lines. With all three parts, a blank line stands between title, body and the day of
  // publication.
  return (title: string, body: string) => {
    const published = publishedAt && t("copyPublished", { date: date(moment.day(publishedAt), "long") });
    // Closing the share sheet comes back as a failure, and is none.
    shareText([title, body, published].filter(Boolean).join("\n\n")).catch(() => undefined);
  };
}
