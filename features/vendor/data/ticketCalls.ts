import type { PagedList } from "@/core/api";
import type { Assistance, Ticket, TicketRow } from "./tickets";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /auth/assistance/": Assistance;
    "GET /tickets/": PagedList<TicketRow>;
    "POST /tickets/": Pick<Ticket, "id" | "number">;
    "GET /tickets/{ticket_id}/": Ticket;
  }
}
