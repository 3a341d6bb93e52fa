import { useQuery } from "@tanstack/react-query";
import { api, PAGE_SIZE } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { soundCount } from "@/core/guards";
import type { StoredFile } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";
import { useWatched } from "@/shell/kits/watched";

export const TICKET_CATEGORIES = [
  "HOW_TO",
  "BUG",
  "DATA_CORRECTION",
  "BILLING",
  "ACCESS",
  "FEATURE_REQUEST",
  "OTHER",
] as const;
export type TicketCategory = (typeof TICKET_CATEGORIES)[number];
/** Open ones lie with the vendor, pending ones hold an answer. */
export type TicketStatus = "OPEN" | "PENDING_CUSTOMER" | "RESOLVED" | "CLOSED";
type TicketPriority = "LOW" | "NORMAL" | "HIGH" | "URGENT";
/** The residence, the service itself, or the vendor's team. */
type MessageSide = "SYNDIC" | "SYSTEM" | "NELVO";

/** For the message of a new request, and for each reply. */
export const BODY_MAX = 10_000;
export const TICKET_FILES_MAX = 5;

/** A request to the vendor's support. */
interface TicketHead {
  id: string;
  number: string;
  subject: string;
  category: TicketCategory;
  status: TicketStatus;
  /** It holds an answer that this user has not opened. */
  unread: boolean;
  /** The residence says that it is urgent; the vendor decides on the priority. */
  urgent_requested: boolean;
}

export interface TicketRow extends TicketHead {
  last_message_at: IsoInstant;
  last_public_message_side: MessageSide;
}

export interface TicketMessage {
  side: MessageSide;
  author_name: string;
  body: string;
  created_at: IsoInstant;
  attachments: StoredFile[];
}

export interface TicketEvent {
  /** "CREATED", "SESSION_OPENED", "AUTO_CLOSED", or another kind that changes the status. */
  kind: string;
  occurred_at: IsoInstant;
  /** Who of the vendor's team opened the session. */
  staff_first_name: string | null;
  /** "WRITE" for a session that may change data. */
  scope: string | null;
  status_after: TicketStatus | null;
}

export interface Ticket extends TicketHead {
  priority: TicketPriority;
  created_at: IsoInstant;
  requester: { name: string } | null;
  assignee: { first_name: string } | null;
  /** The earlier, closed request that this one goes on with. */
  follow_up_of: { number: string } | null;
  messages: TicketMessage[];
  events: TicketEvent[];
}

/** How to reach the vendor's support. */
export type Assistance = { [Name in "phone" | "email" | "hours"]?: string | null };

/** Requests to the vendor's support that hold an answer nobody has opened yet. */
export const useUnreadTicketCount = () =>
  useWatched(keys.tickets.unreadCount(), () => api.get("/tickets/unread-count/"), soundCount);

export const useUnreadTickets = () =>
  useQuery({
    queryKey: keys.tickets.unread(),
    queryFn: () => api.get("/tickets/", { query: { unread: "true", page_size: PAGE_SIZE } }),
  });

export const useTickets = () =>
  usePages(keys.tickets.list(), (page) =>
    api.get("/tickets/", { query: { ...page, ordering: "-last_message_at" } }),
  );

export const useTicket = (id: string) =>
  useQuery({
    queryKey: keys.ticket.of(id),
    queryFn: () => api.get("/tickets/{ticket_id}/", { path: { ticket_id: id } }),
    enabled: !!id,
    // Whoever comes from the notice of an answer finds it there.
    refetchOnMount: "always",
  });

export const useAssistance = () =>
  useQuery({
    queryKey: keys.assistance.of(),
    queryFn: () => api.get("/auth/assistance/"),
    staleTime: 600_000,
  });
