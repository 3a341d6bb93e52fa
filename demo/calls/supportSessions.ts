/*
 * Shows the residence the support's visits and what was changed during each. Past visits come from
 * the world's records, while the one under way is built from the caller's own session and so
 * appears only to the support. Both take the same shape and get their changes from the log through
 * changesOf, and the list is rebuilt at each request.
 */
import type { SupportSession } from "@/features/vendor/data/supportSessions";
import { SUPPORT_ID } from "../accounts/accounts";
import { logOf } from "../log/book";
import { type Call, on } from "../server/calls";
import { found, itemIn, paged } from "../server/lists";
import { recordsInSight } from "../server/recordsInSight";
import { type IsoInstant, minutesAfter } from "../world/days";
import { supportVisitsOf } from "../world/supportVisits";
import { now } from "../world/world";
import { entryIn } from "./activity";

/** How long the support may stay at most. */
const VISIT_MINUTES = 60;

/** What was changed during a visit, as the log words it, in the buildings that the reader covers. */
function changesOf(call: Call, from: IsoInstant, to = now(call.world)) {
  const { world, language } = call;
  const isSeen = recordsInSight(call);
  // Log entries carry no visit, only a flag and a time, so they are matched by the visit's span,
  // both ends included. An open visit ends now. The count covers only the records this reader may
  // see.
  const made = logOf(world).filter(
    ({ inSupportSession, at, record }) => inSupportSession && at >= from && at <= to && isSeen(record),
  );
  return {
    change_count: made.length,
    changes: made.map(entryIn(language)).map(({ action_label, target, occurred_at }) => ({
      action_label,
      object_label: target?.label ?? "",
      occurred_at,
    })),
  };
}

/** The visit under way: whoever reads this is the support. */
function underWay(call: Call): SupportSession[] {
  const { account, startedAt } = call.session;
  // For anybody else the empty list adds nothing to sessionsOf.
  if (!account.isSupport) return [];
  // The open visit has no record to take an id from, so SUPPORT_ID stands in for it. Started at
  // 10:00, it expires at 11:00.
  return [
    {
      id: SUPPORT_ID,
      staff_first_name: account.name.split(" ")[0] ?? "",
      status: "OPEN",
      reason: "",
      scope: "WRITE",
      started_at: startedAt,
      ended_at: null,
      expires_at: minutesAfter(startedAt, VISIT_MINUTES),
      end_reason: null,
      ticket: null,
      ...changesOf(call, startedAt),
    },
  ];
}

const sessionsOf = (call: Call): SupportSession[] => [
  ...underWay(call),
  ...supportVisitsOf(call.world).map(
    (visit): SupportSession => ({
      id: visit.id,
      staff_first_name: visit.by,
      status: "ENDED",
      reason: visit.reason,
      scope: visit.mayChange ? "WRITE" : "READ_ONLY",
      started_at: visit.startedAt,
      ended_at: visit.endedAt,
      expires_at: visit.expiresAt,
      end_reason: visit.endReason,
      ticket: visit.ticket && { number: visit.ticket.number, subject: visit.ticket.subject },
      ...changesOf(call, visit.startedAt, visit.endedAt),
    }),
  ),
];

on("GET", "/support-sessions/", "self", (call) => {
  const rows = found(call.query, sessionsOf(call), {
    filters: { status: ({ status }) => status, scope: ({ scope }) => scope },
  });
  return paged(call.query, rows, (row) => row);
});

// Searching the rebuilt list lets the support open the visit under way as well, by the id it was
// listed with.
on("GET", "/support-sessions/{session_id}/", "self", (call) =>
  itemIn(sessionsOf(call), call.path.session_id),
);
