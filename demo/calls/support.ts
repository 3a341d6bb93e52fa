/*
 * Lets the staff of a residence open tickets, follow them, write in them and move them between
 * states. Calls on one ticket find it through ticketIn, which searches only what visibleTickets
 * gives the caller. New tickets and replies read their text and files through messageOf and are
 * signed by said, so both obey the same limits. The state is checked before each write, and a move
 * that it does not allow is answered with the conflict that wrongState builds.
 */
import type { TicketRow } from "@/features/vendor/data/tickets";
import { fileRecord, type StoredFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { choice, flag, oneOf, read, required, storedFiles, text } from "../server/fields";
import { found, itemIn, paged } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import { visibleTickets } from "../server/sight";
import { supportVisitsOf } from "../world/supportVisits";
import { AGENT, isUnread, openTicket, type Ticket, turn, writeTo } from "../world/tickets";
import type { Words } from "../world/words";

const MOST_FILES = 5;
const TOO_MANY: Words = { fr: `${MOST_FILES} fichiers au plus.`, ar: `${MOST_FILES} ملفات على الأكثر.` };

/**
 * Shared by the list row and the full ticket, so both agree. Unread depends on who asks: it is
 * worked out for the caller's staffId.
 */
const headOf = ({ session }: Call, ticket: Ticket) => ({
  id: ticket.id,
  number: ticket.number,
  subject: ticket.subject,
  category: ticket.category,
  status: ticket.status,
  unread: isUnread(ticket, session.account.staffId),
  urgent_requested: ticket.urgent,
});

/**
 * A ticket without messages falls back to its creation. The list sorts by this same value, so the
 * order matches the date shown.
 */
const lastAt = ({ messages, createdAt }: Ticket) => messages.at(-1)?.at ?? createdAt;

const row = (call: Call, ticket: Ticket): TicketRow => ({
  ...headOf(call, ticket),
  last_message_at: lastAt(ticket),
  last_public_message_side: ticket.messages.at(-1)?.side ?? "SYNDIC",
});

/**
 * A ticket out of the caller's sight is looked for in the same way as one that does not exist, so
 * the two cannot be told apart.
 */
const ticketIn = (call: Call<"{ticket_id}">) => itemIn(visibleTickets(call), call.path.ticket_id);

const unreadIn = (call: Call) =>
  visibleTickets(call).filter((ticket) => isUnread(ticket, call.session.account.staffId));

on("GET", "/tickets/", "self", (call) => {
  const { query } = call;
  const rows = query.flag("unread") ? unreadIn(call) : visibleTickets(call);
  return paged(query, found(query, rows, { orders: { last_message_at: lastAt } }), (ticket) =>
    row(call, ticket),
  );
});

on("GET", "/tickets/unread-count/", "self", (call) => ({ count: unreadIn(call).length }));

on("GET", "/tickets/{ticket_id}/", "self", (call) => {
  const ticket = ticketIn(call);
  // Visits point at the ticket object itself, so they are matched by identity and not by number.
  const visits = supportVisitsOf(call.world).filter((visit) => visit.ticket === ticket);
  // The assignee stays null until the thread holds a message from the support's side.
  const isAnswered = ticket.messages.some(({ side }) => side === "NELVO");
  // The events put the support's visits first and the ticket's own after them, without merging the
  // two by time. Each kind sends null for the fields that only the other has.
  return {
    ...headOf(call, ticket),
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

/**
 * A set of fields to read, not a message. It is rebuilt for each call because storedFiles needs
 * the call.
 */
const messageOf = (call: Call) => ({
  body: required(text(10_000)),
  attachment_ids: storedFiles(call),
});

/** What somebody of the residence has written. */
function said({ session, language }: Call, body: string, files: StoredFile[]) {
  // Five files pass, six are refused. The check comes before openTicket or writeTo is reached, so
  // nothing is written for a refused message.
  check({ attachment_ids: files.length > MOST_FILES && TOO_MANY });
  return { author: session.account.name, body, files, language };
}

on("POST", "/tickets/", "self", (call) => {
  const { world } = call;
  // follow_up_of is picked from the tickets the caller can see, so nobody can link to one outside
  // their sight. It comes back as the ticket itself and is stored as follows.
  const { category, subject, urgent, follow_up_of, body, attachment_ids } = read(call.body, {
    category: required(
      choice(["HOW_TO", "BUG", "DATA_CORRECTION", "BILLING", "ACCESS", "FEATURE_REQUEST", "OTHER"]),
    ),
    subject: required(text(200)),
    urgent: flag,
    follow_up_of: oneOf(visibleTickets(call)),
    ...messageOf(call),
  });
  const asked = { category, subject, urgent, follows: follow_up_of };
  const { id, number } = openTicket(
    world,
    asked,
    call.session.account.staffId,
    said(call, body, attachment_ids),
  );
  return { id, number };
});

const wrongState = () =>
  new Refusal(409, "TICKET_STATUS_INVALID", {
    fr: "L’état de cette demande ne le permet plus.",
    ar: "حالة هذا الطلب لم تعد تسمح بذلك.",
  });

on("POST", "/tickets/{ticket_id}/messages/", "self", (call) => {
  const ticket = ticketIn(call);
  // Only a closed ticket refuses messages; a resolved one still takes them.
  if (ticket.status === "CLOSED") throw wrongState();
  const { body, attachment_ids } = read(call.body, messageOf(call));
  writeTo(call.world, ticket, said(call, body, attachment_ids));
});

on("POST", "/tickets/{ticket_id}/read/", "self", (call) => {
  // Reading is recorded per staff member, and repeating the call changes nothing. Fetching the
  // ticket does not do this by itself.
  ticketIn(call).openedBy.add(call.session.account.staffId);
});

on("POST", "/tickets/{ticket_id}/resolve/", "self", (call) => {
  const ticket = ticketIn(call);
  // A ticket that is already resolved or closed cannot be resolved again.
  if (ticket.status !== "OPEN" && ticket.status !== "PENDING_CUSTOMER") throw wrongState();
  turn(call.world, ticket, "RESOLVED");
  ticket.answer = null;
});

on("POST", "/tickets/{ticket_id}/reopen/", "self", (call) => {
  const ticket = ticketIn(call);
  // Reopening undoes a resolution only; a closed ticket stays closed.
  if (ticket.status !== "RESOLVED") throw wrongState();
  turn(call.world, ticket, "OPEN");
});
