/*
 * Draws a request as a thread and lets the user reply to it. `Conversation` owns the uploads and
 * the reply form and hands both to `ReplyFoot`, while the files being added are drawn at the end
 * of the thread. `useRequestMoves` feeds the header's menu as well as the follow-up button, which
 * replaces the reply only while nothing is written. `Head` tells the state and the origin of the
 * request above the messages.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { inLine, numbered, useMoment, useT } from "@/core/messages";
import { useKeptFile, useUploadRows, useUploads } from "@/shell/files";
import { FormFrame, useFormClose } from "@/shell/frames";
import { Header } from "@/shell/kits/record/header";
import { moves, useMenuButton } from "@/shell/kits/record/moves";
import { Banner, Button, Joined, metrics, spacing, Text, useInSight } from "@/ui";
import { assigneeName, followedRequest, requesterName, threadOf, ticketMoves } from "../data/conversation";
import { TICKET_FILES_MAX, type Ticket } from "../data/tickets";
import { ReplyFoot } from "./ReplyFoot";
import { ThreadLine } from "./ThreadLine";
import { useReply } from "./useReply";
import { useRequestMoves } from "./useRequestMoves";

type Props = { ticket: Ticket };

/** What was asked and answered, and the reply that is being written. */
export function Conversation({ ticket }: Props) {
  const t = useT("syndics.support.detail.reply");
  const actions = useT("mobile.requests")("actions");
  const menuButton = useMenuButton();
  // The same list goes to `useReply`, to the foot and to the rows below, so that what is shown is
  // what the form works with.
  const files = useUploads("TICKET_ATTACHMENT");
  const rows = useUploadRows();
  // Opens files of messages already in the thread, unlike `rows`, which draws those of the reply.
  // The header shows as busy while its `busy` is not null.
  const kept = useKeptFile();
  const form = useReply(ticket, files);
  useFormClose(form.dirty, form.sending, form.saved, form);
  const { list, busy } = useRequestMoves(ticket);
  const { number, subject, status } = ticket;
  // The button runs the very entry of the menu, so the two cannot drift apart. Without such an
  // entry the reply foot stays, whatever the status.
  const followUp = list.find(({ key }) => key === "follow-up");
  // Gives both the lines and the place of the newest one: of four entries, the one at index 3 is
  // marked.
  const thread = threadOf(ticket);
  return (
    <FormFrame
      // What somebody has begun to write is not taken away when the request is closed; the server will say no.
      foot={
        followUp && !form.dirty ? (
          <Button label={t("closedLink")} onPress={followUp.run} testID="request-follow-up" />
        ) : (
          <ReplyFoot form={form} files={files} hint={t(status === "RESOLVED" ? "resolvedHint" : "hint")} />
        )
      }
      testID="request"
    >
      <Header
        title={number}
        buttons={moves(menuButton(actions, subject, list))}
        busy={busy || kept.busy !== null}
      />
      {!ticketMoves(status).reply && (
        <Banner icon="lock" message={`${t("closedTitle")} — ${t("closedText")}`} />
      )}
      <Head ticket={ticket} />
      {thread.map((entry, index) => (
        <ThreadLine
          // biome-ignore lint/suspicious/noArrayIndexKey: a conversation only grows at its end
          key={index}
          entry={entry}
          newest={index === thread.length - 1}
          openFile={kept.open}
          testID={`message-${index}`}
        />
      ))}
      <View testID="reply-files" style={{ pointerEvents: form.sending ? "none" : "auto" }}>
        {rows(files, { max: TICKET_FILES_MAX, canAdd: false }).map((row, index) => {
          // Row and upload are matched by index, so `rows` must give one row for each upload, in
          // the same order. With the state in the key, a change of state makes React mount a new
          // `Coming`, and `useInSight` starts afresh. `{}` keeps a row without an upload from
          // throwing.
          const { key, state } = files.uploads[index] ?? {};
          // It comes into sight anew when there is more to say of it.
          return <Coming key={`${key} ${state}`}>{row}</Coming>;
        })}
      </View>
    </FormFrame>
  );
}

/** A file of the reply. There is no room for it beside the field: it stands where the message will, and is shown there. */
const Coming = ({ children }: { children: ReactNode }) => <View ref={useInSight(true)}>{children}</View>;

/**
 * A requester without a name becomes a dash, because the sentence has a place for one. A missing
 * assignee or earlier request adds no words at all.
 */
function Head({ ticket }: Props) {
  const t = useT("syndics.support");
  const detail = useT("syndics.support.detail");
  const requests = useT("mobile.requests");
  const moment = useMoment();
  const assignee = assigneeName(ticket);
  const followed = followedRequest(ticket);
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.md, gap: spacing.xxs }}>
      <Joined
        variant="footnote"
        testID="request-state"
        text={inLine(
          t(`status.${ticket.status}`),
          t(`category.${ticket.category}`),
          t(`priority.${ticket.priority}`),
          ticket.urgent_requested && detail("urgentAsked"),
        )}
      />
      <Text variant="title" accessibilityRole="header">
        {ticket.subject}
      </Text>
      <Joined
        variant="footnote"
        text={inLine(
          detail("created", { moment: moment.full(ticket.created_at), name: requesterName(ticket) || "—" }),
          assignee && requests("followedBy", { name: detail("aside.nelvoName", { name: assignee }) }),
          followed && numbered(t("list.followUp"), String(followed.number)),
        )}
      />
    </View>
  );
}
