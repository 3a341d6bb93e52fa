import { on } from "../server/calls";
import { paged } from "../server/lists";
import { addDays, type IsoInstant } from "../world/days";
import { atOffice } from "../world/moneyIn";
import { part } from "../world/world";

interface Ticket {
  id: string;
  number: string;
  subject: string;
  category: "HOW_TO" | "BUG" | "DATA_CORRECTION" | "BILLING" | "ACCESS" | "FEATURE_REQUEST" | "OTHER";
  status: "OPEN" | "PENDING_CUSTOMER" | "RESOLVED" | "CLOSED";
  unread: boolean;
  urgent_requested: boolean;
  last_message_at: IsoInstant;
  last_public_message_side: "SYNDIC" | "SYSTEM" | "NELVO";
}

/** Requests to the vendor's support, the last one answered first. */
const ticketsOf = part("tickets", ({ recipe, madeOn }): Ticket[] =>
  recipe.started
    ? [
        {
          id: "ticket-1",
          number: "S-2041",
          subject: "Changer le contact principal d’un lot",
          category: "HOW_TO",
          status: "PENDING_CUSTOMER",
          unread: true,
          urgent_requested: false,
          last_message_at: atOffice(addDays(madeOn, -1), 8),
          last_public_message_side: "NELVO",
        },
        {
          id: "ticket-2",
          number: "S-1987",
          subject: "Importer les lots d’un classeur",
          category: "HOW_TO",
          status: "RESOLVED",
          unread: false,
          urgent_requested: false,
          last_message_at: atOffice(addDays(madeOn, -60), 21),
          last_public_message_side: "NELVO",
        },
      ]
    : [],
);

on("GET", "/tickets/", "self", ({ query, world }) =>
  paged(
    query,
    ticketsOf(world).filter(({ unread }) => !query.flag("unread") || unread),
    (ticket) => ticket,
  ),
);

on("GET", "/tickets/unread-count/", "self", ({ world }) => ({
  count: ticketsOf(world).filter(({ unread }) => unread).length,
}));
