/*
 * Lists an announcement's revisions and the papers printed of it, in two sections that each read
 * their own data. The revisions are left out for a draft, whereas the prints are there in every
 * state, since a draft can be printed too. Pressing a print opens its stored file.
 */
import { inLine, useMoment, useT } from "@/core/messages";
import { useKeptFile } from "@/shell/files";
import { ReadSection } from "@/shell/kits/read";
import { AttachmentRow, Row } from "@/ui";
import {
  type Announcement,
  type AnnouncementPrint,
  type AnnouncementRevision,
  stateOf,
  useAnnouncementPrints,
  useRevisions,
} from "../data/announcements";

type Props = { announcement: Announcement };

/** What was published and corrected, and the papers that were printed of it. */
export function AnnouncementPapers({ announcement }: Props) {
  // Decided once here and handed to `Prints`, which gets just an id and could not tell by itself.
  const isDraft = stateOf(announcement) === "DRAFT";
  return (
    <>
      {!isDraft && <Versions announcement={announcement} />}
      <Prints id={announcement.id} isDraft={isDraft} />
    </>
  );
}

/**
 * The revision count doubles as the number of the latest one: with a count of 3, the row numbered
 * 3 is marked as current. That holds as long as revisions are numbered from 1 without gaps.
 */
function Versions({ announcement: { id, revision_count: latest } }: Props) {
  const t = useT("syndics.announcements.detail.versions");
  const moment = useMoment();
  // Number 1 is the publication itself; from 2 on, each is told as a correction.
  const line = ({ number, created_at, made_by }: AnnouncementRevision) =>
    inLine(
      moment.full(created_at),
      made_by && t("by", { name: made_by.name }),
      t(number === 1 ? "published" : "corrected"),
    );
  return (
    <ReadSection title={t("title")} read={useRevisions(id, true)}>
      {({ results }) =>
        results.length ? (
          results.map((revision) => (
            <Row
              key={revision.id}
              icon="history"
              title={t("number", { n: revision.number })}
              subtitle={line(revision)}
              value={revision.number === latest ? t("current") : undefined}
              valueTone="brand"
              ltrValue={false}
              testID={`version-${revision.number}`}
            />
          ))
        ) : (
          <Row title={t("draft")} />
        )
      }
    </ReadSection>
  );
}

/**
 * For a draft a footer is added under the list, which otherwise works the same in both cases.
 */
function Prints({ id, isDraft }: { id: string; isDraft: boolean }) {
  const t = useT("syndics.announcements.detail.prints");
  const moment = useMoment();
  const { open } = useKeptFile();
  // Any language other than "ar" is labelled French, which keeps the translation key within the
  // two that exist. A print without a person's name is put down to support.
  const line = (print: AnnouncementPrint) =>
    inLine(
      moment.full(print.created_at),
      t(`languages.${print.language === "ar" ? "ar" : "fr"}`),
      t("versionShort", { n: print.revision_number }),
      print.printed_by?.name ?? t("support"),
    );
  return (
    <ReadSection
      title={t("title")}
      footer={isDraft ? t("draft") : undefined}
      read={useAnnouncementPrints(id)}
      skeletons={1}
    >
      {({ results }) =>
        results.length ? (
          results.map((print) => (
            <AttachmentRow
              key={print.id}
              name={print.file.file_name}
              pdf={print.file.content_type === "application/pdf"}
              stateLabel={line(print)}
              onPress={() => open(print.file)}
              testID={`print-${print.id}`}
            />
          ))
        ) : (
          <Row title={t("empty")} titleTone="secondary" />
        )
      }
    </ReadSection>
  );
}
