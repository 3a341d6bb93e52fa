/*
 * Adds the bodies and answers of the ticket calls to the shared interfaces, keyed by method and
 * path. The reply call has a body here but no answer.
 */
import type { PagedList } from "@/core/api";
import type { RequestBody } from "./requestDraft";
import type { Assistance, Ticket, TicketRow } from "./tickets";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /tickets/": RequestBody;
    "POST /tickets/{ticket_id}/messages/": { body: string; attachment_ids: readonly string[] };
  }
  interface Answers {
    "GET /auth/assistance/": Assistance;
    "GET /tickets/": PagedList<TicketRow>;
    "POST /tickets/": Pick<Ticket, "id" | "number">;
    "GET /tickets/{ticket_id}/": Ticket;
  }
}
