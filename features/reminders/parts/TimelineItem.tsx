/*
 * Turns one timeline entry into a row. TimelineItem chooses by kind: a letter gets a plain row,
 * while reminders and notes work out their title, lines, badge and undo and give them to Done,
 * which draws both alike and decides whether undoing is offered. The wording of author and date
 * that the two share comes from useTold. Taking something back is left to the reminder actions,
 * which are told the kind, the id and the unit.
 */
import { View } from "react-native";
import { dayIn, type IsoInstant } from "@/core/format";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useReminderActions } from "@/shell/addresses";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { useCan, useZone } from "@/shell/me";
import { Row, StatusPill, toneTint, useTheme } from "@/ui";
import type { ReminderRecord } from "../data/reminders";
import { entryAction, type FollowUpNote, type TimelineEntry } from "../data/timeline";
import { methodIcon, useReminderWords } from "../data/words";

/** One thing that was done. Whoever may correct reminders can take it back. */
export function TimelineItem({ entry, unitId }: { entry: TimelineEntry; unitId: string }) {
  if (entry.kind === "PAPER") return <Letter entry={entry} />;
  // An entry is drawn only if the record that belongs to its kind is there; a REMINDER without a
  // reminder falls through to null. The tests also let Reminder and Note take their record as
  // present.
  const { reminder, note } = entry;
  if (entry.kind === "REMINDER" && reminder) return <Reminder entry={entry} reminder={reminder} />;
  if (entry.kind === "NOTE" && note) return <Note entry={entry} note={note} unitId={unitId} />;
  return null;
}

/**
 * Only the day is read from the entry, and no undo is offered, so a letter doesn't go through
 * Done.
 */
function Letter({ entry: { day } }: { entry: TimelineEntry }) {
  const t = useT("mobile.followUp");
  const date = useDate();
  const { colors } = useTheme();
  return <Row icon="document" {...toneTint(colors, "neutral")} title={t("letter")} subtitle={date(day)} />;
}

type Author = { name: string } | null;

/** What reminders and notes say alike. */
function useTold() {
  const t = useT("mobile.followUp");
  const date = useDate();
  const zone = useZone();
  return {
    // Support comes first: for an entry made in a support session the author's name is left out
    // even if it is known. Without support and without an author the result is null.
    by: (author: Author, isSupport: boolean) =>
      isSupport ? t("bySupport") : author && t("by", { name: author.name }),
    // An instant becomes a day only in a time zone: late evening in one zone is already the next
    // day in another. Fields such as given_on are days already and must not pass through here. A
    // missing instant gives a dash.
    dayOf: (instant: IsoInstant | null) => (instant ? date(dayIn(instant, zone)) : "—"),
  };
}

function Reminder({ entry, reminder }: { entry: TimelineEntry; reminder: ReminderRecord }) {
  const t = useT("mobile.followUp");
  const money = useMoney();
  const date = useDate();
  const words = useReminderWords();
  const { by, dayOf } = useTold();
  const { undo } = useReminderActions();
  const { id, method, given_on, status, note } = reminder;
  // One flag steers several things: it adds the line on who cancelled, when and why, and in Done
  // it fades the row and turns the badge red. A cancellation without a name is put down to
  // support.
  const isOff = status === "CANCELLED";
  return (
    <Done
      entry={entry}
      icon={methodIcon(method)}
      tint="neutral"
      title={words.method(method)}
      lines={[
        inLine(date(given_on), by(reminder.recorded_by, reminder.recorded_in_support_session)),
        t("debtThatDay", { amount: money.full(reminder.debt_on_record) }),
        isOff &&
          t("cancelled", {
            date: dayOf(reminder.cancelled_at),
            name: reminder.cancelled_by?.name ?? t("support"),
            reason: reminder.cancellation_reason ?? "—",
          }),
        note && t("quoted", { text: note }),
      ]}
      badge={words.status(status)}
      isOff={isOff}
      undo={{ label: t("cancel"), run: () => undo("reminder", id, reminder.unit_id) }}
      testID={`entry-${id}`}
    />
  );
}

/**
 * The unit's id is handed down from the timeline for the undo, where Reminder takes it from its
 * own record.
 */
type NoteProps = { entry: TimelineEntry; note: FollowUpNote; unitId: string };

function Note({ entry, note, unitId }: NoteProps) {
  const t = useT("mobile.followUp");
  const date = useDate();
  const { by, dayOf } = useTold();
  const { undo } = useReminderActions();
  // Unlike a reminder, which passes a badge for whatever status it has, a note that still stands
  // passes false and so has no badge.
  const isOff = note.status === "WITHDRAWN";
  return (
    <Done
      entry={entry}
      icon="note"
      tint="info"
      title={t("note")}
      lines={[
        inLine(date(entry.day), by(note.written_by, note.written_in_support_session)),
        isOff && t("withdrawn", { date: dayOf(note.withdrawn_at), reason: note.withdrawal_reason ?? "—" }),
        t("quoted", { text: note.body }),
      ]}
      badge={isOff && t("withdrawnBadge")}
      isOff={isOff}
      undo={{ label: t("withdraw"), run: () => undo("note", note.id, unitId) }}
      testID={`entry-${note.id}`}
    />
  );
}

type DoneProps = {
  entry: TimelineEntry;
  /**
   * Borrowed from methodIcon, so the fixed icon of a note must also be one its return type allows.
   */
  icon: ReturnType<typeof methodIcon>;
  tint: "neutral" | "info";
  title: string;
  /**
   * False and null stand for lines that don't apply, which lets callers write their conditions in
   * place. Done drops them.
   */
  lines: (string | false | null)[];
  badge: string | false;
  /** It was taken back. */
  isOff: boolean;
  /**
   * Passed for each reminder and note, even one already taken back. Done asks entryAction whether
   * it may be offered.
   */
  undo: { label: string; run: () => void };
  testID: string;
};

function Done({ entry, icon, tint, title, lines, badge, isOff, undo, testID }: DoneProps) {
  const { colors } = useTheme();
  // The permission alone doesn't decide: entryAction weighs it together with the entry, and null
  // leaves the menu without an undo.
  const mayCorrect = useCan()("reminders.correct");
  // Filtered once for both the subtitle and the spoken label. With three lines of which the second
  // is false, the subtitle has two lines and no gap, and the label has no stray comma.
  const told = lines.filter(Boolean);
  return (
    <View style={isOff && { opacity: 0.6 }}>
      <MoveRow
        icon={icon}
        {...toneTint(colors, tint)}
        title={title}
        subtitle={told.join("\n")}
        wholeSubtitle
        valueBadge={badge && <StatusPill label={badge} tone={isOff ? "destructive" : "success"} />}
        accessibilityLabel={[title, ...told, badge].filter(Boolean).join(", ")}
        menuTitle={title}
        list={moves(
          entryAction(entry, mayCorrect) !== null && {
            key: "undo",
            icon: "cancel",
            tone: "destructive",
            ...undo,
          },
        )}
        testID={testID}
      />
    </View>
  );
}
