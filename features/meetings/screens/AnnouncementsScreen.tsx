/*
 * Lists announcements one view at a time, with a search, a count on each view and a button to
 * write a new one. The chosen view and the settled search text are the inputs of useAnnouncements;
 * its answer supplies the rows, the summary behind the counts and the number of owner accounts
 * handed to each row. Both writing and duplicating depend on writes.create.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { announcementFormHref, announcementHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { CountedViews } from "@/shell/kits/list/views";
import { moves } from "@/shell/kits/record/moves";
import { Section } from "@/ui";
import {
  ANNOUNCEMENT_VIEWS,
  type Announcement,
  type AnnouncementListSummary,
  type AnnouncementView,
  useAnnouncements,
  viewCounts,
} from "../data/announcements";
import { useWrites } from "../data/useWrites";
import { AnnouncementListRow } from "../parts/AnnouncementListRow";
import { useDuplicate } from "../parts/useDuplicate";

/** What the syndic's office tells the owners: shown now, written, or past. */
export function AnnouncementsScreen() {
  const t = useT("syndics.announcements");
  const words = useT("mobile.announcements");
  const noDrafts = useT("mobile.meetings")("noDrafts");
  const router = useRouter();
  const tab = useRecordTab();
  const writes = useWrites();
  const duplicate = useDuplicate(tab);
  const search = useSearch();
  // Held here and not in Views, because the read and the title of an empty list depend on it as
  // well as the switch itself.
  const [view, setView] = useState<AnnouncementView>("current");
  // The read takes search.settled, while the whole search object goes to the frame for its search
  // field.
  const announcements = useAnnouncements(view, search.settled);
  const write = () => router.push(announcementFormHref(tab));
  // Built anew for each row, since the move needs that row's id. Without the right to create,
  // moves receives a falsy value in place of the duplicate entry.
  const copy = ({ id }: Announcement) =>
    moves(
      writes.create && {
        key: "duplicate",
        label: t("duplicate"),
        icon: "copy",
        run: () => duplicate(id),
      },
    );
  return (
    <ListFrame
      title={t("title")}
      list={announcements}
      rows={announcements.rows}
      renderRow={(announcement) => (
        <AnnouncementListRow
          announcement={announcement}
          accounts={announcements.summary?.owner_account_count}
          list={copy(announcement)}
          onPress={() => router.push(announcementHref(tab, announcement.id))}
        />
      )}
      search={{ ...search, placeholder: t("search.placeholder") }}
      tools={<Views value={view} onChange={setView} summary={announcements.summary} />}
      foot={<Section footer={t("how.nothing")} />}
      noMatch={() => ({ title: t("noMatch") })}
      firstUse={{
        icon: "megaphone",
        title: view === "draft" ? noDrafts : words(`empty.${view}`),
        body: t("empty.description"),
      }}
      explainFailure
      skeletons={5}
      fab={writes.create && { icon: "add", label: t("write"), onPress: write, testID: "write" }}
      testID="announcements"
    />
  );
}

type ViewsProps = {
  value: AnnouncementView;
  onChange: (view: AnnouncementView) => void;
  /**
   * Undefined while there is no summary. viewCounts accepts that, so the views can be drawn before
   * their counts are known.
   */
  summary: AnnouncementListSummary | undefined;
};

function Views({ value, onChange, summary }: ViewsProps) {
  const drafts = useT("syndics.announcements")("views.draft");
  const t = useT("mobile.announcements");
  const counts = viewCounts(summary);
  // ANNOUNCEMENT_VIEWS sets the order of the views. "draft" is caught first because its label
  // lives in another message group; "current" is looked up as view.current.
  const views = ANNOUNCEMENT_VIEWS.map((key) => ({
    key,
    label: key === "draft" ? drafts : t(`view.${key}`),
    count: counts[key],
  }));
  return <CountedViews words={t} views={views} value={value} onChange={onChange} />;
}
