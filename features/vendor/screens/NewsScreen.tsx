/*
 * Lists the vendor's news in the chosen view and opens a message on a press. Changing the view
 * changes the read, and the rows follow from it. Marking a message as read is not done here, so
 * looking through the list leaves the unread ones unread.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { newsItemHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { Section, SegmentedControl } from "@/ui";
import { NEWS_VIEWS, type NewsView, useNews } from "../data/news";
import { NewsRow } from "../parts/NewsRow";

/** What the vendor tells all its residences: what is new, and what is about to be closed or repaired. */
export function NewsScreen() {
  const t = useT("syndics.news.inbox");
  const noneUnread = useT("mobile.news")("noneUnread");
  const router = useRouter();
  const tab = useRecordTab();
  // Starts with everything. The text for none unread is offered in the "unread" view alone; in
  // "all" the texts for first use are left to speak.
  const [view, setView] = useState<NewsView>("all");
  const news = useNews(view);
  // The footer waits for at least one row, so it doesn't stand below an empty list.
  return (
    <ListFrame
      title={t("title")}
      list={news}
      rows={news.rows}
      renderRow={(row) => <NewsRow row={row} onPress={() => router.push(newsItemHref(tab, row.id))} />}
      tools={
        <SegmentedControl
          segments={NEWS_VIEWS.map((key) => ({ key, label: t(`chips.${key}`) }))}
          value={view}
          onChange={setView}
          testID="news-view"
        />
      }
      foot={news.rows.length > 0 && <Section footer={t("apart")} />}
      noneInView={view === "unread" && { icon: "news", title: noneUnread }}
      firstUse={{ icon: "news", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={5}
      testID="news"
    />
  );
}
