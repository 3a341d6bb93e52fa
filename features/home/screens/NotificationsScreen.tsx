/*
 * Shows the notifications in sections by day, with a switch between all and unread, a filter on
 * severity and the account's own notices on top. The chosen view and severity are the only state
 * kept here; both go into the query, so the rows arrive already narrowed and are then only
 * grouped. Pressing a row marks it read if needed and follows its link, while the header action
 * marks everything read. Both writes end in refreshNotifications, which is how their effect gets
 * back to the screen.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useRouter } from "expo-router";
import { useState } from "react";
import { useDate, useMoment, useT, ZONE } from "@/core/messages";
import { notificationTarget, useRecordTab } from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import { ListFrame } from "@/shell/kits/list";
import { FilterChip } from "@/shell/kits/list/filters";
import { sectionsOf } from "@/shell/kits/list/sections";
import { FailedRow } from "@/shell/kits/read";
import { moves } from "@/shell/kits/record/moves";
import { useDayIn } from "@/shell/me";
import { refreshNotifications } from "@/shell/refresh";
import { metrics, Section, SegmentedControl, showNotice, spacing, Text } from "@/ui";
import {
  dayWord,
  markAllRead,
  markRead,
  type NotificationRow,
  type NotificationView,
  SEVERITIES,
  type Severity,
  useNotifications,
  useUnreadCount,
} from "../data/notifications";
import { AccountRow } from "../parts/AccountRow";
import { NotificationLine } from "../parts/NotificationLine";
import { useTakenNotices } from "../parts/useTakenNotices";

/** What happened in the residence that the staff should know of, day by day. */
export function NotificationsScreen() {
  const t = useT("syndics.notifications");
  const phone = useT("mobile.notifications");
  const filter = useT("mobile.office.notifications");
  const office = useT("mobile.office");
  const date = useDate();
  const moment = useMoment();
  const [view, setView] = useState<NotificationView>("all");
  const [severity, setSeverity] = useState<Severity | null>(null);
  // The filter says "all" with null, the query with undefined, hence the conversion.
  const list = useNotifications(view, severity ?? undefined);
  // Until the count has been read it stands at 0, which hides the "mark all" action and leaves the
  // unread tab with its plain label.
  const unread = useUnreadCount().data?.count ?? 0;
  // An error can stand beside notices that were read before: the section on top appears for either
  // and then shows both.
  const { notices, error, refetch } = useTakenNotices();
  const open = useOpenNotification();
  const markAll = useMarkAll();

  const today = useDayIn(ZONE);
  // A day for which dayWord has a word is headed by that word's translation, any other by its date
  // in full.
  const sections = sectionsOf(list.rows, ({ created_at }) => {
    const day = moment.day(created_at);
    const word = dayWord(day, today);
    return word ? t(`day.${word}`) : date(day, "long");
  });

  // When nothing matches, the severity is looked at before the view. With "unread" and a severity
  // both chosen, the message names the severity and its action clears only that; if the unread
  // view is still empty then, the next message is the one for unread.
  return (
    <ListFrame
      title={t("page.title")}
      header={moves(
        unread > 0 && { key: "mark-all", icon: "doneAll", label: t("markAll"), run: markAll.run },
      )}
      busy={markAll.busy}
      list={list}
      sections={sections}
      renderRow={(row) => <NotificationLine row={row} onPress={() => open(row)} />}
      top={
        (notices.length > 0 || error) && (
          <Section title={t("account.title")}>
            {error && <FailedRow error={error} onRetry={() => void refetch()} />}
            {notices.map((notice) => (
              <AccountRow key={notice.key} notice={notice} />
            ))}
          </Section>
        )
      }
      tools={
        <SegmentedControl
          value={view}
          onChange={setView}
          segments={[
            { key: "all", label: t("tab.all") },
            {
              key: "unread",
              label: unread > 0 ? phone("unreadCount", { count: unread }) : t("tab.unread"),
            },
          ]}
          extra={
            <FilterChip
              word={filter("importance")}
              // The filter's own word is too long for a small phone.
              idle={office("filter")}
              all={filter("allSeverities")}
              options={SEVERITIES.map((key) => ({ key, label: t(`severity.${key}`) }))}
              value={severity}
              onChange={setSeverity}
              testID="severity"
            />
          }
          testID="view"
        />
      }
      foot={list.rows.length > 0 && <StaffOnly />}
      noneInView={
        severity
          ? {
              icon: "filter",
              title: filter("noneOfSeverity", { severity: t(`severity.${severity}`) }),
              action: { label: filter("allSeverities"), onPress: () => setSeverity(null) },
            }
          : view === "unread" && { icon: "doneAll", title: t("emptyUnread") }
      }
      firstUse={{ icon: "bell", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={5}
      testID="notifications"
    />
  );
}

/**
 * Stands at the foot only while there are rows, so an empty list shows nothing but its own
 * message.
 */
function StaffOnly() {
  const t = useT("syndics.notifications.page");
  return (
    <Text
      variant="footnote"
      tone="secondary"
      style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.lg }}
    >
      {t("staffOnly")}
    </Text>
  );
}

/** Opens what a notification is about; that also marks it read, whether or not the phone has a screen for it. */
function useOpenNotification() {
  const t = useT("mobile.notifications");
  const cache = useQueryClient();
  const router = useRouter();
  const tab = useRecordTab();
  return ({ id, read_at, link_path }: NotificationRow) => {
    const refresh = () => refreshNotifications(cache);
    // Not awaited, so opening the target doesn't wait for the server. The refresh is given for
    // success and failure alike: a failed call then also reads the true state again, and its
    // rejection is handled. A row with read_at sends nothing.
    if (!read_at) void markRead(id).then(refresh, refresh);
    // Without a link there is nowhere to go, and marking it read was all there was to do. The
    // notice below is kept for links that lead to no screen here.
    if (!link_path) return;
    const target = notificationTarget(link_path, tab);
    if (target) router.push(target);
    else showNotice(t("onComputer"));
  };
}

function useMarkAll() {
  const t = useT("mobile.notifications");
  const { busy, send } = useWrite(refreshNotifications, "notice");
  return { busy, run: () => void send({ call: markAllRead, done: t("allRead") }) };
}
