/*
 * Renders one entry of a support conversation, either a message with its attachments or an event
 * such as a closing. ThreadLine chooses by the kind of the entry and ties the line to useInSight,
 * which is told whether it is the newest. Messages go to Bubble, which sets system texts apart
 * from those written by people. Events go to EventLine, which gets its sentence from useEventWord
 * and puts the time below it.
 */
import { View, type ViewStyle } from "react-native";
import { inLine, useMoment, useT } from "@/core/messages";
import type { StoredFile } from "@/shell/files";
import { AttachmentRow, Icon, metrics, spacing, Text, useInSight, useTheme } from "@/ui";
import type { ThreadEntry } from "../data/conversation";
import type { TicketEvent, TicketMessage } from "../data/tickets";

type Props = {
  entry: ThreadEntry;
  /** The last one is in sight when the conversation opens, and when it comes. */
  newest: boolean;
  /**
   * A pressed attachment is handed up whole; opening it is the caller's work.
   */
  openFile: (file: StoredFile) => void;
  testID: string;
};

/**
 * The test id reaches messages only: an event carries the fixed id "event" instead.
 */
export function ThreadLine({ entry, newest, openFile, testID }: Props) {
  return (
    <View ref={useInSight(newest)} style={LINE}>
      {entry.kind === "message" ? (
        <Bubble message={entry.message} openFile={openFile} testID={testID} />
      ) : (
        <EventLine event={entry.event} />
      )}
    </View>
  );
}

/** The residence's own messages stand at the end side, those of the vendor's team at the start. */
function Bubble({
  message,
  openFile,
  testID,
}: { message: TicketMessage } & Pick<Props, "openFile" | "testID">) {
  const t = useT("syndics.support.detail");
  const moment = useMoment();
  const { colors } = useTheme();
  const { side, author_name, body, created_at, attachments } = message;
  // A system text is a centred note without author, time or attachments. The return stands below
  // the hooks so that they run in the same order for each kind of message.
  if (side === "SYSTEM")
    return (
      <Text variant="footnote" tone="secondary" align="center" testID={testID}>
        {body}
      </Text>
    );
  // Any side that gets this far and is not SYNDIC is placed and labelled as the vendor's.
  const isOwn = side === "SYNDIC";
  return (
    <View style={[BLOCK, { alignSelf: isOwn ? "flex-end" : "flex-start" }]} testID={testID}>
      <Text variant="caption" tone="secondary" align={isOwn ? "end" : "auto"}>
        {inLine(author_name, t(isOwn ? "sideResidence" : "sideNelvo"), moment.full(created_at))}
      </Text>
      <View
        style={[
          BUBBLE,
          isOwn
            ? { backgroundColor: colors.secondaryContainer, borderBottomEndRadius: 4, alignSelf: "flex-end" }
            : {
                backgroundColor: colors.surfaceContainer,
                borderBottomStartRadius: 4,
                alignSelf: "flex-start",
              },
        ]}
      >
        <Text selectable>{body}</Text>
      </View>
      {attachments.map((file) => (
        <AttachmentRow
          key={file.id}
          name={file.file_name}
          pdf={file.content_type === "application/pdf"}
          onPress={() => openFile(file)}
          testID={`message-file-${file.id}`}
        />
      ))}
    </View>
  );
}

function EventLine({ event }: { event: TicketEvent }) {
  const eventWord = useEventWord();
  const moment = useMoment();
  const { colors } = useTheme();
  return (
    <View style={EVENT}>
      {event.kind === "SESSION_OPENED" && <Icon name="shield" size={14} color={colors.textSecondary} />}
      <Text variant="caption" tone="secondary" align="center" style={{ flexShrink: 1 }} testID="event">
        {`${eventWord(event)}\n${moment.full(event.occurred_at)}`}
      </Text>
    </View>
  );
}

/**
 * Gives back a function and not a sentence, so that the hooks run at the top of the component and
 * the wording is chosen afterwards from the event.
 */
function useEventWord() {
  const t = useT("syndics.support.detail.event");
  const statusWord = useT("syndics.support.status");
  return ({ kind, staff_first_name, scope, status_after: status }: TicketEvent): string => {
    // Without a first name the vendor's own name stands in. Any scope but WRITE, a missing one
    // included, reads as read-only.
    if (kind === "SESSION_OPENED")
      return t("session", {
        name: staff_first_name ?? "Nelvo",
        scope: t(scope === "WRITE" ? "write" : "readOnly"),
      });
    if (kind === "AUTO_CLOSED") return t("autoClosed");
    // The status is looked up before it is used, so a code that has no wording falls back to the
    // general sentence, as does an event without a status.
    return status && statusWord.has(status) ? t("status", { status: statusWord(status) }) : t("other");
  };
}

const LINE: ViewStyle = { paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs };
const EVENT: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xxs,
};
const BLOCK: ViewStyle = { maxWidth: "88%", gap: spacing.xxs };
/** A long address in a message breaks at its edge. */
const BUBBLE: ViewStyle = { maxWidth: "100%", padding: spacing.sm, borderRadius: 16 };
