/*
 * Lists the reminders that were noted, with a status switch, a search and an export. HistoryScreen
 * holds the status and the search and gives both to the list and to the export. The summary that
 * comes with the list feeds the counts on the switch and the totals above the rows. From a row one
 * goes to the unit's follow-up or, with the permission, cancels the reminder.
 */
import { useState } from "react";
import { View } from "react-native";
import { api } from "@/core/api";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useReminderActions } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { metrics, SegmentedControl, spacing, Text } from "@/ui";
import {
  historyQuery,
  REMINDER_STATUSES,
  type ReminderRecord,
  type ReminderStatus,
  type ReminderTotals,
  useReminderHistory,
} from "../data/reminders";
import { useReminderWords } from "../data/words";

/** Every reminder that was noted, the latest first. */
export function HistoryScreen() {
  const t = useT("mobile.history");
  // Also decides what an empty list is told: under any status but "all" the frame gets a text for
  // an empty view, under "all" it gets false there.
  const [status, setStatus] = useState<ReminderStatus>("all");
  const search = useSearch();
  const reminders = useReminderHistory(status, search.settled);
  // Undefined until it has arrived. Until then the totals are left out and the switch shows names
  // without counts.
  const { summary } = reminders;
  // Takes the same status and search.settled as the list above. If the two used different values,
  // the exported file wouldn't match the rows on screen.
  const { busy, open } = useListExport(
    (format, lang) =>
      api.get("/reminders/export/", { query: { format, lang, ...historyQuery(status, search.settled) } }),
    t("title"),
  );
  const button = useT("mobile.corrections.export")("button");
  return (
    <ListFrame
      title={t("title")}
      header={[{ key: "export", icon: "share", label: button, run: open }]}
      busy={busy}
      list={reminders}
      rows={reminders.rows}
      renderRow={(reminder) => <HistoryRow reminder={reminder} />}
      search={{ ...search, placeholder: t("search") }}
      tools={<Statuses summary={summary} value={status} onChange={setStatus} />}
      head={summary && <Totals summary={summary} />}
      noMatch={() => ({ title: t("noMatch") })}
      noneInView={status !== "all" && { icon: "search", title: t("noMatch") }}
      firstUse={{ icon: "history", title: t("empty"), body: t("emptyBody") }}
      testID="reminder-history"
    />
  );
}

type StatusesProps = {
  summary: ReminderTotals | undefined;
  value: ReminderStatus;
  onChange: (status: ReminderStatus) => void;
};

/**
 * Each name is used three ways: as the key in by_status, as the message with a count and, with
 * Bare added, as the message without one. A rename has to keep all three in step.
 */
const NAMES = { all: "all", RECORDED: "recorded", CANCELLED: "cancelled" } as const;

function Statuses({ summary, ...control }: StatusesProps) {
  const t = useT("mobile.history");
  const segments = REMINDER_STATUSES.map((key) => {
    // For RECORDED with a count of 12 the label is the message "recorded" with 12; without a
    // summary it is "recordedBare".
    const name = NAMES[key];
    return { key, label: summary ? t(name, { count: summary.by_status[name] }) : t(`${name}Bare`) };
  });
  return <SegmentedControl {...control} segments={segments} testID="status" />;
}

/**
 * The top recorder is passed whole as the values of its message, so its field names must be those
 * the text uses. Without one the second line is dropped.
 */
function Totals({ summary: { count, unit_count: units, top_recorder: top } }: { summary: ReminderTotals }) {
  const t = useT("mobile.history");
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs }}>
      <Text tone="secondary">{t("given", { count, units })}</Text>
      {top && <Text tone="secondary">{t("top", top)}</Text>}
    </View>
  );
}

function HistoryRow({ reminder }: { reminder: ReminderRecord }) {
  const t = useT("mobile.history");
  const money = useMoney();
  const date = useDate();
  const words = useReminderWords();
  const mayCorrect = useCan()("reminders.correct");
  const { openFollowUp, undo } = useReminderActions();
  const { id, unit_id, status, given_on, recorded_by } = reminder;
  const title = inLine(reminder.unit.reference, reminder.main_contact?.name);
  // Beyond the colours, this swaps the second line and takes the cancel move out of the menu, so a
  // reminder can't be cancelled a second time from here.
  const cancelled = status === "CANCELLED";
  // A support session outranks the name, as it does in the timeline: the recorder isn't named even
  // if known. With neither, this is null.
  const by = reminder.recorded_in_support_session
    ? t("support")
    : recorded_by && t("by", { name: recorded_by.name });
  // A cancelled reminder gives its reason in place of the debt on record, with a dash if no reason
  // was kept.
  const more = cancelled
    ? t("cancelledReason", { reason: reminder.cancellation_reason ?? "—" })
    : t("debt", { amount: money.full(reminder.debt_on_record) });
  // Shared by the tap on the row and the first move of its menu, so both lead to the same place.
  const open = () => openFollowUp(unit_id);
  return (
    <MoveRow
      icon="reminders"
      title={title}
      subtitle={`${inLine(words.method(reminder.method), by)}\n${more}`}
      value={date(given_on)}
      valueTone={cancelled ? "destructive" : "secondary"}
      valueNote={words.status(status)}
      onPress={open}
      menuTitle={title}
      list={moves(
        { key: "open", label: t("openFollowUp"), icon: "timeline", run: open },
        mayCorrect &&
          !cancelled && {
            key: "cancel",
            label: t("cancel"),
            icon: "cancel",
            tone: "destructive",
            // The kind goes along because the same action also takes back notes.
            run: () => undo("reminder", id, unit_id),
          },
      )}
      testID={`reminder-${id}`}
    />
  );
}
