import type { TicketRow } from "@/features/vendor/data/tickets";
import { fileRecord, filesOf, type StoredFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { choice, flag, oneOf, read, required, someOf, text } from "../server/fields";
import { found, itemIn, paged } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import { supportVisitsOf } from "../world/supportVisits";
import { AGENT, openTicket, type Ticket, ticketsOf, turn, writeTo } from "../world/tickets";
import type { Words } from "../world/words";
import type { World } from "../world/world";

const MOST_FILES = 5;
const TOO_MANY: Words = { fr: `${MOST_FILES} fichiers au plus.`, ar: `${MOST_FILES} ملفات على الأكثر.` };

const headOf = ({ id, number, subject, category, status, unread, urgent }: Ticket) => ({
  id,
  number,
  subject,
  category,
  status,
  unread,
  urgent_requested: urgent,
});

const lastAt = ({ messages, createdAt }: Ticket) => messages.at(-1)?.at ?? createdAt;

const row = (ticket: Ticket): TicketRow => ({
  ...headOf(ticket),
  last_message_at: lastAt(ticket),
  last_public_message_side: ticket.messages.at(-1)?.side ?? "SYNDIC",
});

const ticketIn = ({ world, path }: { world: World; path: { ticket_id: string } }) =>
  itemIn(ticketsOf(world), path.ticket_id);

on("GET", "/tickets/", "self", ({ query, world }) => {
  const rows = ticketsOf(world).filter(({ unread }) => !query.flag("unread") || unread);
  return paged(query, found(query, rows, { orders: { last_message_at: lastAt } }), row);
});

on("GET", "/tickets/unread-count/", "self", ({ world }) => ({
  count: ticketsOf(world).filter(({ unread }) => unread).length,
}));

on("GET", "/tickets/{ticket_id}/", "self", (call) => {
  const ticket = ticketIn(call);
  const visits = supportVisitsOf(call.world).filter((visit) => visit.ticket === ticket);
  const isAnswered = ticket.messages.some(({ side }) => side === "NELVO");
  return {
    ...headOf(ticket),
    priority: ticket.urgent ? "HIGH" : "NORMAL",
    created_at: ticket.createdAt,
    requester: { name: ticket.requester },
    assignee: isAnswered ? { first_name: AGENT } : null,
    follow_up_of: ticket.follows && { number: ticket.follows.number },
    messages: ticket.messages.map(({ side, author, body, at, files }) => ({
      side,
      author_name: author,
      body,
      created_at: at,
      attachments: files.map(fileRecord),
    })),
    events: [
      ...visits.map(({ startedAt, by, mayChange }) => ({
        kind: "SESSION_OPENED",
        occurred_at: startedAt,
        staff_first_name: by,
        scope: mayChange ? "WRITE" : "READ_ONLY",
        status_after: null,
      })),
      ...ticket.events.map(({ kind, at, statusAfter }) => ({
        kind,
        occurred_at: at,
        staff_first_name: null,
        scope: null,
        status_after: statusAfter,
      })),
    ],
  };
});

const messageOf = (world: World) => ({
  body: required(text(10_000)),
  attachment_ids: someOf([...filesOf(world).values()]),
});

/** What somebody of the residence has written. */
function said({ session, language }: Call, body: string, files: StoredFile[]) {
  check({ attachment_ids: files.length > MOST_FILES && TOO_MANY });
  return { author: session.account.name, body, files, language };
}

on("POST", "/tickets/", "self", (call) => {
  const { world } = call;
  const { category, subject, urgent, follow_up_of, body, attachment_ids } = read(call.body, {
    category: required(
      choice(["HOW_TO", "BUG", "DATA_CORRECTION", "BILLING", "ACCESS", "FEATURE_REQUEST", "OTHER"]),
    ),
    subject: required(text(200)),
    urgent: flag,
    follow_up_of: oneOf(ticketsOf(world)),
    ...messageOf(world),
  });
  const asked = { category, subject, urgent, follows: follow_up_of };
  const { id, number } = openTicket(world, asked, said(call, body, attachment_ids));
  return { id, number };
});

const wrongState = () =>
  new Refusal(409, "TICKET_STATUS_INVALID", {
    fr: "L’état de cette demande ne le permet plus.",
    ar: "حالة هذا الطلب لم تعد تسمح بذلك.",
  });

on("POST", "/tickets/{ticket_id}/messages/", "self", (call) => {
  const ticket = ticketIn(call);
  if (ticket.status === "CLOSED") throw wrongState();
  const { body, attachment_ids } = read(call.body, messageOf(call.world));
  writeTo(call.world, ticket, said(call, body, attachment_ids));
});

on("POST", "/tickets/{ticket_id}/read/", "self", (call) => {
  ticketIn(call).unread = false;
});

on("POST", "/tickets/{ticket_id}/resolve/", "self", (call) => {
  const ticket = ticketIn(call);
  if (ticket.status !== "OPEN" && ticket.status !== "PENDING_CUSTOMER") throw wrongState();
  turn(call.world, ticket, "RESOLVED");
  ticket.answer = null;
});

on("POST", "/tickets/{ticket_id}/reopen/", "self", (call) => {
  const ticket = ticketIn(call);
  if (ticket.status !== "RESOLVED") throw wrongState();
  turn(call.world, ticket, "OPEN");
});
