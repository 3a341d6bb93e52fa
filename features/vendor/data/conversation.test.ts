/*
 * Checks how messages and events are woven into one thread, and which moves each status of a
 * request allows.
 */
import { threadOf, ticketMoves } from "./conversation";
import type { TicketEvent, TicketMessage } from "./tickets";

const message = (body: string, created_at: string): TicketMessage => ({
  side: "SYNDIC",
  author_name: "Samira Alaoui",
  body,
  created_at,
  attachments: [],
});
const event = (kind: string, occurred_at: string): TicketEvent => ({
  kind,
  occurred_at,
  staff_first_name: null,
  scope: null,
  status_after: null,
});

test("a conversation runs in the order of time, messages before what happened in the same moment", () => {
  // Two events share their moment with a message: `CREATED` is left out of the thread, and
  // `STATUS_CHANGED` has to follow the answer of the same time.
  const thread = threadOf({
    messages: [message("question", "2026-03-02T09:00:00Z"), message("answer", "2026-03-04T09:00:00Z")],
    events: [
      event("CREATED", "2026-03-02T09:00:00Z"),
      event("SESSION_OPENED", "2026-03-03T09:00:00Z"),
      event("STATUS_CHANGED", "2026-03-04T09:00:00Z"),
    ],
  });
  expect(thread.map((entry) => (entry.kind === "message" ? entry.message.body : entry.event.kind))).toEqual([
    "question",
    "SESSION_OPENED",
    "answer",
    "STATUS_CHANGED",
  ]);
});

// `MERGED` stands for a status that `ticketMoves` does not name: only a reply remains.
test.each([
  ["OPEN", ["resolve", "reply"]],
  ["PENDING_CUSTOMER", ["resolve", "reply"]],
  ["RESOLVED", ["reopen", "reply"]],
  ["CLOSED", ["followUp"]],
  ["MERGED", ["reply"]],
])("a request that is %s allows %j", (status, allowed) => {
  // `Object.entries` keeps the order in which `ticketMoves` writes its keys, so the expected lists
  // must follow it: `resolve` or `reopen` before `reply`.
  const may = Object.entries(ticketMoves(status)).filter(([, isAllowed]) => isAllowed);
  expect(may.map(([move]) => move)).toEqual(allowed);
});
