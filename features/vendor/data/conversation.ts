/*
 * Derives what a screen shows of a support request from the ticket itself: the names, the moves
 * that its status allows and the thread. These are pure functions that leave the ticket unchanged.
 */
import type { IsoInstant } from "@/core/format";
import type { Ticket, TicketEvent, TicketMessage } from "./tickets";

export const requesterName = ({ requester }: Ticket): string => requester?.name ?? "";
export const assigneeName = ({ assignee }: Ticket): string | null => assignee?.first_name ?? null;
export const followedRequest = ({ follow_up_of }: Ticket) => follow_up_of;

/** What the residence may do with a request. */
export function ticketMoves(status: string) {
  // A status that is not named here can still be replied to, as only `CLOSED` rules that out; a
  // closed request offers a follow-up instead.
  return {
    resolve: status === "OPEN" || status === "PENDING_CUSTOMER",
    reopen: status === "RESOLVED",
    followUp: status === "CLOSED",
    reply: status !== "CLOSED",
  };
}

/** One line of a conversation. */
export type ThreadEntry = { at: IsoInstant } & (
  | { kind: "message"; message: TicketMessage }
  | { kind: "event"; event: TicketEvent }
);

/** Messages and what happened between them, in the order of time. */
export function threadOf({ messages, events }: Pick<Ticket, "messages" | "events">): ThreadEntry[] {
  // Messages go in before events because the sort is stable: at equal times this order decides.
  // Spreading into a new array also keeps the sort away from the ticket's own lists.
  const entries: ThreadEntry[] = [
    ...messages.map((message) => ({ kind: "message" as const, at: message.created_at, message })),
    ...events
      .filter(({ kind }) => kind !== "CREATED")
      .map((event) => ({ kind: "event" as const, at: event.occurred_at, event })),
  ];
  // Instants are compared as texts, which gives the order of time only while they share one format
  // and time zone.
  return entries.sort((one, other) => (one.at < other.at ? -1 : one.at > other.at ? 1 : 0));
}
