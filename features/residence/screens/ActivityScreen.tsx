/*
 * Lists the activity log under the filters held in a shared store, and offers to filter and to
 * export it. The filter sheet writes to that store, which both the list and the export read, so an
 * exported file follows the same filters as the screen. Further pages are loaded by a button in
 * the foot and not by scrolling, so the list frame is given a copy of the read with its paging
 * switched off.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { inLine, useDate, useLanguage, useMoment, useT, ZONE } from "@/core/messages";
import { ACTIVITY_FILTER, entryHref } from "@/shell/addresses";
import { type ListExportFormat, useMadeFile } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import type { PagedRead } from "@/shell/kits/list/paged";
import { PartlyLoaded } from "@/shell/kits/read";
import { moves } from "@/shell/kits/record/moves";
import { useDayIn, useMe } from "@/shell/me";
import { Button, Joined, metrics, Row, showMenu, spacing, Text, toneTint, useTheme } from "@/ui";
import { type ActivityEntry, exportedLog, useActivity } from "../data/activity";
import { setCount, useActivityFilters } from "../data/activityFilters";

/** Who did what in the residence, the latest first. */
export function ActivityScreen() {
  const t = useT("syndics.activity");
  const office = useT("mobile.office");
  const router = useRouter();
  // The export is offered only when the profile says outright that this is no support session;
  // until the profile has loaded, the comparison with false fails and the button stays hidden.
  const { data: me } = useMe();
  const { filters, clear } = useActivityFilters();
  // The number of filters set drives the badge, the button's label, the line above the list and
  // the choice between "no match" and "nothing yet" on an empty list.
  const count = setCount(filters);
  const list = useActivity(filters);
  const { busy, open } = useLogExport();
  const period = count ? office("filterCount", { count }) : t("defaultPeriod");
  return (
    <ListFrame
      title={t("title")}
      header={moves(
        {
          key: "activity-filter",
          icon: "filter",
          label: count ? office("filterCount", { count }) : office("filter"),
          badge: count,
          run: () => router.push(ACTIVITY_FILTER),
        },
        me?.is_support_session === false && {
          key: "activity-export",
          icon: "download",
          label: t("export"),
          run: open,
        },
      )}
      busy={busy}
      // Older entries are read when asked for, by the button under the list.
      list={{ ...list, loadMore: () => undefined, loadingMore: false, moreFailed: false }}
      rows={list.rows}
      renderRow={(entry) => <EntryRow entry={entry} />}
      head={
        <View style={HEAD}>
          <Joined variant="footnote" text={inLine(period, busy && t("exporting"))} />
        </View>
      }
      foot={list.rows.length > 0 && <Foot list={list} />}
      noneInView={
        count > 0 && {
          icon: "search",
          title: t("noMatch"),
          action: { label: t("clearFilters"), onPress: clear },
        }
      }
      firstUse={{ icon: "timeline", title: t("empty.title"), body: t("empty.description") }}
      testID="activity"
    />
  );
}

const HEAD = { paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs };

/**
 * Reads the filters from the store by itself, so the screen needs to pass nothing in.
 */
function useLogExport() {
  const t = useT("mobile.office");
  const title = useT("syndics.activity")("export");
  const language = useLanguage();
  const today = useDayIn(ZONE);
  const { filters } = useActivityFilters();
  const { busy, share } = useMadeFile({
    words: { title: t("failedTitle"), failed: t("exportFailed") },
    comesLater: true,
  });
  // Returns a handler instead of starting the export: `run("xlsx")` in the menu below does nothing
  // until its entry is pressed, and only then is the address built from the filters, the day and
  // the language.
  const run = (format: ListExportFormat) => () =>
    void share({ kind: "address", read: exportedLog(filters, today, format, language) });
  const open = () =>
    showMenu(
      title,
      [
        { label: t("activity.exportExcel"), run: run("xlsx") },
        { label: t("activity.exportPdf"), run: run("pdf") },
      ],
      t("cancel"),
    );
  // The hook tells what it is busy with; the screen needs only yes or no.
  return { busy: busy !== null, open };
}

function EntryRow({ entry }: { entry: ActivityEntry }) {
  const t = useT("syndics.activity");
  const router = useRouter();
  const date = useDate();
  const moment = useMoment();
  const { colors } = useTheme();
  // An entry made during a support visit gets another icon and tint, and its subtitle names the
  // visitor by first name in place of the actor's label. The target may be absent, hence the
  // optional access.
  const { id, action_label: action, actor, target, support_session: visit, occurred_at: at } = entry;
  return (
    <Row
      icon={visit ? "supportAgent" : "history"}
      {...toneTint(colors, visit ? "warning" : "neutral")}
      title={action}
      subtitle={inLine(visit ? t("inSession", { name: visit.staff_first_name }) : actor.label, target?.label)}
      value={moment.time(at)}
      valueNote={date(moment.day(at))}
      accessibilityLabel={[action, actor.label, target?.label, moment.full(at)].filter(Boolean).join(", ")}
      onPress={() => router.push(entryHref(id))}
      testID={`entry-${id}`}
    />
  );
}

/**
 * Takes the original read, not the copy given to the frame, so `loadMore` really loads here.
 */
function Foot({ list }: { list: PagedRead<ActivityEntry> }) {
  const t = useT("syndics.activity");
  const more = (
    <Button
      variant="secondary"
      label={t("loadMore")}
      onPress={list.loadMore}
      busy={list.loadingMore}
      testID="activity-more"
    />
  );
  const end = (
    <Text variant="footnote" tone="secondary" align="center">
      {t("end")}
    </Text>
  );
  // Exactly one of three things ends the list: the button while there is more, the notice with its
  // retry after a failed page, which hides the button so that there aren't two ways to load, or
  // the closing words when nothing is left.
  return (
    <>
      {list.moreFailed && <PartlyLoaded error={list.error} onRetry={list.loadMore} />}
      <View style={{ padding: metrics.screenMargin, gap: spacing.sm }}>
        {list.hasMore ? !list.moreFailed && more : end}
        <Text variant="footnote" tone="secondary">
          {t("note")}
        </Text>
      </View>
    </>
  );
}
