/*
 * Keeps the residence's requests to support and plays the vendor's side of the conversation.
 * ticketsOf gives the list, filled at first from SEEDS; openTicket puts new requests in front, and
 * writeTo adds a message and plans an answer. No timer runs here: answerTickets has to be called,
 * and it delivers the answers whose instant has come, makes them unread and notifies the
 * requester. Tickets are changed in place, so whoever holds one sees its new status, messages and
 * events.
 */
import type { Language } from "@/core/format";
import type { TicketStatus } from "@/features/vendor/data/tickets";
import { PDF, type StoredFile, storeFile } from "../papers/files";
import { pdf } from "../papers/pdf";
import { addDays, type IsoInstant } from "./days";
import { atOffice } from "./moneyIn";
import { notify } from "./notifications";
import { staffOf } from "./staff";
import type { Words } from "./words";
import { newId, now, part, type World } from "./world";

interface Message {
  side: "SYNDIC" | "SYSTEM" | "NELVO";
  author: string;
  body: string;
  at: IsoInstant;
  files: StoredFile[];
}

interface Event {
  kind: "CREATED" | "AUTO_CLOSED" | "STATUS_CHANGED";
  at: IsoInstant;
  statusAfter: TicketStatus | null;
}

/** What is known of a request when it is written. */
export interface Asked {
  subject: string;
  category: "HOW_TO" | "BUG" | "DATA_CORRECTION" | "BILLING" | "ACCESS" | "FEATURE_REQUEST" | "OTHER";
  urgent: boolean;
  /** The closed request that it goes on with. */
  follows: Ticket | null;
}

/** A request to the vendor's support. */
export interface Ticket extends Asked {
  id: string;
  number: string;
  status: TicketStatus;
  requester: string;
  /** Their id among the staff. */
  requesterId: string;
  createdAt: IsoInstant;
  /** Who of the staff has opened the latest answer, by their id. */
  openedBy: Set<string>;
  messages: Message[];
  events: Event[];
  /** When the vendor's team will have answered, and in which language. */
  answer: { at: IsoInstant; language: Language } | null;
}

/** Who of the vendor's team answers. */
export const AGENT = "Youssef";
/** Long enough to leave the request, short enough to wait for it. */
const ANSWER_MS = 30_000;

/**
 * The days count back from world.madeOn. A paper is the title of a PDF that past makes and
 * attaches.
 */
type Line = readonly [side: Message["side"], daysAgo: number, body: string, paper?: string];

/**
 * Whatever a seed leaves out of Asked gets its default in past.
 */
interface Seed extends Partial<Asked> {
  subject: string;
  status: TicketStatus;
  lines: readonly Line[];
}

/** The latest first. */
const SEEDS: readonly Seed[] = [
  {
    subject: "Changer le contact principal d’un lot",
    status: "PENDING_CUSTOMER",
    lines: [
      ["SYNDIC", 2, "Bonjour,\nLe lot A3 a deux copropriétaires. Comment changer celui que l’on appelle ?"],
      [
        "NELVO",
        1,
        "Bonjour Samira,\nOuvrez le lot, touchez le copropriétaire à appeler, puis « Contact principal ». La marche à suivre est jointe.",
        "Contact principal",
      ],
    ],
  },
  {
    subject: "Le reçu montre l’ancien logo",
    category: "BUG",
    status: "RESOLVED",
    urgent: true,
    lines: [
      ["SYNDIC", 9, "Les reçus partagés hier portent encore l’ancien logo de la résidence.", "Reçu"],
      ["SYSTEM", 9, "Demande transmise à l’équipe technique."],
      ["NELVO", 8, "Bonjour,\nLe logo est remplacé dans les nouveaux reçus. Les anciens restent tels quels."],
      ["SYNDIC", 7, "C’est bon, merci."],
    ],
  },
  {
    subject: "Importer les lots d’un classeur",
    status: "CLOSED",
    lines: [
      ["SYNDIC", 62, "Quelles colonnes le classeur doit-il avoir ?"],
      ["NELVO", 60, "Le modèle se télécharge depuis « Lots », puis « Importer »."],
    ],
  },
];

export const ticketsOf = part("tickets", (world): Ticket[] =>
  world.recipe.started ? SEEDS.map((seed, index) => past(world, seed, index)) : [],
);

function past(world: World, { lines, ...seed }: Seed, index: number): Ticket {
  const { madeOn } = world;
  const [who] = staffOf(world);
  const requester = who?.name ?? "";
  // The value given to atOffice grows with the place, 8, 18, 28, to tell apart messages of the
  // same day, such as the first two about the logo.
  const messages = lines.map(
    ([side, daysAgo, body, paper], place): Message => ({
      side,
      author: side === "SYNDIC" ? requester : AGENT,
      body,
      at: atOffice(addDays(madeOn, -daysAgo), 8 + 10 * place),
      files: paper
        ? [
            storeFile(world, {
              name: `${paper}.pdf`,
              type: PDF,
              // Handed over as a function, so pdf does not run until bytes is called.
              bytes: () => pdf(paper, [world.recipe.name]),
            }),
          ]
        : [],
    }),
  );
  // A seed without lines would fall back to the present for both.
  const [first, last] = [messages[0]?.at ?? now(world), messages.at(-1)?.at ?? now(world)];
  const event = (kind: Event["kind"], at: IsoInstant, statusAfter: TicketStatus | null = null) => ({
    kind,
    at,
    statusAfter,
  });
  // Every seed starts with its creation. Only a resolved or closed one gets a second event, dated
  // like its last message; the pending one has no event for its change of status.
  const events = [event("CREATED", first, "OPEN")];
  if (seed.status === "RESOLVED") events.push(event("STATUS_CHANGED", last, "RESOLVED"));
  if (seed.status === "CLOSED") events.push(event("AUTO_CLOSED", last, "CLOSED"));
  // The defaults stand before the seed so that its own category or urgency wins, while the fields
  // after the spread cannot be overridden by it. Numbers fall by 27 with age: S-2041, S-2014,
  // S-1987.
  return {
    category: "HOW_TO",
    urgent: false,
    follows: null,
    ...seed,
    id: `ticket-${index + 1}`,
    number: `S-${2041 - 27 * index}`,
    requester,
    requesterId: who?.id ?? "",
    createdAt: first,
    openedBy: new Set(),
    messages,
    events,
    answer: null,
  };
}

/** An answer waits for a reader until somebody has replied to it or settled the request. */
export const isUnread = ({ status, openedBy }: Ticket, staffId: string): boolean =>
  status === "PENDING_CUSTOMER" && !openedBy.has(staffId);

/**
 * The language is not stored with the message; it decides which text of ANSWER will come back.
 */
type Said = Pick<Message, "author" | "body" | "files"> & { language: Language };

/** The residence writes; the vendor's team answers after a while. */
export function writeTo(world: World, ticket: Ticket, { language, ...said }: Said): void {
  const at = now(world);
  ticket.messages.push({ ...said, side: "SYNDIC", at });
  // Reopening a resolved request goes on its record through turn. From the other statuses it
  // becomes open without an event.
  if (ticket.status === "RESOLVED") turn(world, ticket, "OPEN");
  ticket.status = "OPEN";
  // Replaces an answer still on its way: a second message 20 seconds after the first moves the
  // answer to 50 seconds after the first.
  ticket.answer = { at: new Date(Date.parse(at) + ANSWER_MS).toISOString(), language };
}

/**
 * The ticket begins without messages or answer, and writeTo supplies both. The number uses the
 * length of the list before the ticket joins it: after the three seeds, 2042 + 3 gives S-2045,
 * above the seeded ones.
 */
export function openTicket(world: World, asked: Asked, requesterId: string, said: Said): Ticket {
  const at = now(world);
  const ticket: Ticket = {
    ...asked,
    id: newId(world, "ticket"),
    number: `S-${2042 + ticketsOf(world).length}`,
    status: "OPEN",
    requester: said.author,
    requesterId,
    createdAt: at,
    openedBy: new Set(),
    messages: [],
    events: [{ kind: "CREATED", at, statusAfter: "OPEN" }],
    answer: null,
  };
  writeTo(world, ticket, said);
  // In front, to keep the list latest first.
  ticketsOf(world).unshift(ticket);
  return ticket;
}

/**
 * Status and event change together here; code that sets the status directly leaves no trace in the
 * events.
 */
export function turn(world: World, ticket: Ticket, status: TicketStatus): void {
  ticket.status = status;
  ticket.events.push({ kind: "STATUS_CHANGED", at: now(world), statusAfter: status });
}

const ANSWER: Words = {
  fr: "Bonjour,\nMerci pour votre message. Nous avons regardé : c’est réglé de notre côté. Est-ce en ordre chez vous ?",
  ar: "السلام عليكم،\nشكرًا على رسالتكم. اطّلعنا على الأمر وتمت معالجته من جهتنا. هل كل شيء على ما يرام لديكم؟",
};

/** The vendor's team has answered whatever waited long enough. A notice says so. */
export function answerTickets(world: World): void {
  const time = now(world);
  for (const ticket of ticketsOf(world)) {
    const { answer, subject } = ticket;
    // Instants are compared as text, which needs both in the same ISO form. An answer due exactly
    // now goes out.
    if (!answer || answer.at > time) continue;
    ticket.messages.push({
      side: "NELVO",
      author: AGENT,
      body: ANSWER[answer.language],
      at: answer.at,
      files: [],
    });
    // Clearing the answer keeps the next call from sending it again. The fresh set makes it unread
    // for everybody, even for those who opened an earlier one.
    Object.assign(ticket, { answer: null, status: "PENDING_CUSTOMER", openedBy: new Set() });
    const told = {
      severity: "INFO",
      title: { fr: "Nelvo a répondu à votre demande", ar: "أجابت نلفو على طلبك" },
      body: { fr: subject, ar: subject },
      link: `/support/${ticket.id}`,
      rule: "self",
      to: ticket.requesterId,
    } as const;
    // Dated with the planned instant, like the message, however late this call comes.
    notify(world, told, answer.at);
  }
}
