import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { refreshTickets } from "@/shell/refresh";
import { type Ticket, useTicket } from "../data/tickets";
import { Conversation } from "../parts/Conversation";

/** One request to the vendor's support, with all that was written on it. */
export function RequestScreen() {
  const { id } = useParams("id");
  const missing = useT("syndics.support.detail")("missing");
  const read = useTicket(id);
  const { data: ticket } = read;
  useOpened(ticket);
  // A later read that fails takes no half-written reply away.
  if (ticket) return <Conversation key={id} ticket={ticket} />;
  return (
    <RecordScreen read={read} title="" notFound={missing}>
      {() => null}
    </RecordScreen>
  );
}

/** An answer counts as read once its request was opened. Should that not reach the server, the next opening tells it. */
function useOpened(ticket: Ticket | undefined): void {
  const client = useQueryClient();
  const told = useRef(false);
  const tell = useEffectEvent(async (id: string) => {
    if (told.current) return;
    told.current = true;
    await api.post("/tickets/{ticket_id}/read/", {
      path: { ticket_id: id },
    });
    await refreshTickets(client);
  });
  const id = ticket?.unread && ticket.id;
  useEffect(() => {
    if (id) tell(id).catch(() => undefined);
  }, [id]);
}
