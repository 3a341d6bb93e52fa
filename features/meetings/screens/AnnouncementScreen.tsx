/*
 * Shows one announcement, read by the id in the address. RecordScreen takes the read and passes
 * the loaded record on to the sections, which all work from that same object: withdrawal notice,
 * heading, actions, figures, texts and papers. The title follows the reader's language, while the
 * French and the Arabic text are both asked for whatever that language is. Refreshing reads again
 * under the announcement's own key.
 */
import { keys } from "@/core/api/keys";
import { inLine, onLines, useDate, useLanguage, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordHead, RecordScreen } from "@/shell/kits/record";
import { MoveRows } from "@/shell/kits/record/moves";
import { useReadAgain } from "@/shell/refresh";
import { Banner, Joined, Row, Section } from "@/ui";
import { type Announcement, stateOf, titleOf, useAnnouncement } from "../data/announcements";
import { useShowing } from "../data/useShowing";
import { AnnouncementPapers } from "../parts/AnnouncementPapers";
import { AnnouncementText } from "../parts/AnnouncementText";
import { useAnnouncementMoves } from "../parts/useAnnouncementMoves";

type Props = { announcement: Announcement };

/** One announcement: its texts, who has opened it, and what became of it. */
export function AnnouncementScreen() {
  const { id } = useParams("id");
  const notFound = useT("mobile.announcements")("notFound");
  const language = useLanguage();
  const readAgain = useReadAgain(keys.announcement.of(id));
  return (
    <RecordScreen
      read={useAnnouncement(id)}
      title={(announcement) => titleOf(announcement, language)}
      notFound={notFound}
      onRefresh={() => void readAgain()}
      testID="announcement"
    >
      {(announcement) => (
        <>
          <Withdrawn announcement={announcement} />
          <Head announcement={announcement} />
          <Actions announcement={announcement} />
          <Figures announcement={announcement} />
          <AnnouncementText announcement={announcement} language="fr" />
          <AnnouncementText announcement={announcement} language="ar" />
          <AnnouncementPapers announcement={announcement} />
        </>
      )}
    </RecordScreen>
  );
}

function Withdrawn({ announcement }: Props) {
  const t = useT("syndics.announcements.detail.withdrawn");
  const support = useT("syndics.announcements")("support");
  const date = useDate();
  const moment = useMoment();
  const { withdrawn_at: at, withdrawn_by: by, withdrawn_reason: reason } = announcement;
  // The check stands after the hooks so that their order stays the same when the announcement
  // becomes withdrawn between two renders.
  if (stateOf(announcement) !== "WITHDRAWN") return null;
  // Missing details don't stop the notice. Without a date the message gets an empty text, without
  // a person the support label takes the place of the name, and without a reason that message
  // isn't built. The hint comes last in each case.
  const lines = onLines(
    t("title", { date: at ? date(moment.day(at), "long") : "", name: by?.name ?? support }),
    reason && t("reason", { reason }),
    t("hint"),
  );
  return <Banner tone="destructive" icon="cancel" message={lines} />;
}

function Head({ announcement }: Props) {
  const t = useT("syndics.announcements");
  const showing = useShowing();
  const title = titleOf(announcement, useLanguage());
  // The state line is made of up to three pieces: the state, the mark of an important announcement
  // and what useShowing says of it. For an ordinary announcement the second piece is just false.
  // An empty title falls back to the untitled label.
  return (
    <RecordHead
      state={
        <Joined
          variant="footnote"
          testID="announcement-state"
          text={inLine(
            t(`state.${stateOf(announcement)}`),
            announcement.is_important && t("important"),
            showing(announcement),
          )}
        />
      }
      title={title || t("untitled")}
    />
  );
}

function Actions({ announcement }: Props) {
  const title = useT("mobile.meetings")("actions");
  const list = useAnnouncementMoves(announcement);
  // With no moves the section is left out, so the user doesn't meet a title with nothing beneath
  // it.
  if (!list.length) return null;
  return (
    <Section title={title}>
      <MoveRows list={list} />
    </Section>
  );
}

function Figures({ announcement }: Props) {
  const t = useT("syndics.announcements");
  const date = useDate();
  // With seen at 12 and total at 40 the message gets both numbers. A total of 0 would give a
  // meaningless "0 of 0", so a dash is shown instead.
  const { seen_count: seen, owner_account_count: total, show_until: until } = announcement;
  // Label and name are chosen in step. With a publisher the row says published by and names that
  // person; without one it says created by and names the author. Where neither is recorded, the
  // created-by label goes with the support name.
  const { published_by: publisher, created_by: author } = announcement;
  return (
    <Section title={t("detail.figures.label")}>
      <Row
        icon="people"
        title={t("detail.figures.opened")}
        value={total > 0 ? t("seenOf", { seen, total }) : "—"}
      />
      <Row icon="print" title={t("detail.figures.prints")} value={String(announcement.print_count)} />
      <Row
        icon="event"
        title={t("detail.figures.ending")}
        value={until ? date(until, "long") : t("detail.figures.noEnd")}
        ltrValue={false}
      />
      <Row
        icon="person"
        title={t(publisher ? "detail.figures.publishedBy" : "detail.figures.createdBy")}
        value={(publisher ?? author)?.name ?? t("support")}
        ltrValue={false}
      />
    </Section>
  );
}
