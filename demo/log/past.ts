/*
 * Writes the lines that the log opens with, from what the books of the world already hold. Each
 * book is walked in turn, and `tell` makes a line for each event under the call that would have
 * caused it, so the past reads like what is done later. Amounts are told as changes from or to
 * nothing. The lines are sorted at the end, newest first, as `write` expects when it puts new ones
 * in front.
 */
import { collectionsOf } from "../world/collections";
import type { IsoInstant } from "../world/days";
import { depositAmount, depositsOf } from "../world/deposits";
import { expensesOf } from "../world/expenses";
import { ownerRefundsOf } from "../world/givenBack";
import type { Activity, Change } from "../world/history";
import type { Centimes } from "../world/money";
import { atOffice, isPostdated, type MoneyIn, moneyBook } from "../world/moneyIn";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { potOpeningsOf } from "../world/potOpening";
import { withdrawalsOf } from "../world/smallCash";
import { staffOf } from "../world/staff";
import { supportVisitsOf } from "../world/supportVisits";
import { notAhead, type World } from "../world/world";
import { labelOf, nameOf } from "./fields";
import { ABOUT_KINDS } from "./records";
import { WRITES } from "./writes";

/**
 * What differs from one event to the next. Only the moment is required; `tell` fills in the rest.
 */
interface Past {
  at: IsoInstant;
  actor?: string;
  changes?: readonly Change[];
  inSupportSession?: boolean;
}

/**
 * The amount appears where nothing was. A cheque that waits to be cashed is told under `toCash`
 * instead.
 */
const cameIn = (amount: Centimes, field = "amount"): Change[] => [
  { label: labelOf(field), before: null, after: amount },
];

const wentOut = (amount: Centimes, reason: string | null): Change[] => [
  { label: labelOf("amount"), before: amount, after: null },
  { label: labelOf("cancelReason"), before: null, after: reason },
];

/** The lines of what was in the books before anybody opened them. */
export function pastLines(world: World): Activity[] {
  const lines: Activity[] = [];
  // Stands in for the actor where a book does not say who acted. It is the first of the staff, or
  // an empty name where there is no staff.
  const clerk = staffOf(world)[0]?.name ?? "";

  function tell(call: keyof typeof WRITES, record: { id: string }, past: Past): void {
    const line = WRITES[call];
    // Calls that are marked as untold have null here and leave no line.
    if (!line) return;
    // The defaults replace undefined only; a null would go through.
    const { actor = clerk, changes = [], inSupportSession = false } = past;
    // The number in the id follows the order of telling, not that of time: "past-1" is the first
    // line pushed, wherever the sort puts it.
    lines.push({
      ...line,
      action: line.label,
      id: `past-${lines.length + 1}`,
      record: `${line.kind} ${record.id}`,
      name: ABOUT_KINDS[line.kind].called ?? nameOf(record),
      summary: "",
      actor,
      at: notAhead(world, past.at),
      inSupportSession,
      changes,
    });
  }

  // Gives up to three lines for one sum of money: recorded, cashed, cancelled. They are told in
  // that order because the final reversal puts the later step on top when two share an instant.
  function tellMoney(money: MoneyIn): void {
    const { amount, createdAt, recordedBy: actor, cashedOn, cancelledAt, inSupportSession } = money;
    const isGift = money.collection !== null;
    // A post-dated cheque first shows as an amount to cash. The line for its cashing then brings
    // the amount itself, as `moneyIn` does for a change made now.
    const changes = cameIn(amount, isPostdated(money) ? "toCash" : "amount");
    const recorded = isGift ? "POST /contributions/" : "POST /payments/";
    tell(recorded, money, { at: createdAt, actor, changes, inSupportSession });
    if (cashedOn) {
      const cashed = isGift
        ? "POST /contributions/{contribution_id}/mark-cashed/"
        : "POST /payments/{payment_id}/mark-cashed/";
      // The book holds only a day for the cashing, which `atOffice` turns into a moment that can
      // be sorted among the others.
      tell(cashed, money, { at: atOffice(cashedOn, 9), actor, changes: cameIn(amount) });
    }
    if (cancelledAt) {
      const cancelled = isGift
        ? "POST /contributions/{contribution_id}/cancel/"
        : "POST /payments/{payment_id}/cancel/";
      const out = wentOut(amount, money.cancelReason);
      // Where the book names nobody for the cancellation, it is told under the one who recorded
      // the money.
      tell(cancelled, money, { at: cancelledAt, actor: money.cancelledBy ?? actor, changes: out });
    }
  }

  for (const money of moneyBook(world).all) tellMoney(money);
  for (const expense of expensesOf(world)) {
    const { amount, recordedAt, recordedBy: actor, cancelledAt, cancelReason } = expense;
    tell("POST /expenses/", expense, { at: recordedAt, actor, changes: cameIn(amount) });
    if (!cancelledAt) continue;
    const changes = wentOut(amount, cancelReason);
    tell("POST /expenses/{expense_id}/cancel/", expense, { at: cancelledAt, actor, changes });
  }
  for (const refund of ownerRefundsOf(world))
    tell("POST /refunds/", refund, { at: atOffice(refund.refundedOn, 5), changes: cameIn(refund.amount) });
  for (const refund of payeeRefundsOf(world))
    tell("POST /payee-refunds/", refund, {
      at: atOffice(refund.receivedOn, 6),
      changes: cameIn(refund.amount),
    });
  for (const deposit of depositsOf(world))
    tell("POST /cash-deposits/", deposit, {
      at: atOffice(deposit.depositedOn, 40),
      actor: deposit.recordedBy,
      changes: cameIn(depositAmount(deposit)),
    });
  for (const withdrawal of withdrawalsOf(world))
    tell("POST /small-cash/withdrawals/", withdrawal, {
      at: atOffice(withdrawal.withdrawnOn, 7),
      changes: cameIn(withdrawal.amount),
    });
  for (const { createdAt: at, createdBy: actor, amount } of potOpeningsOf(world))
    tell("POST /pot/opening/", { id: "" }, { at, actor, changes: cameIn(amount) });
  // No amount is given, so the line tells only that the collection was created.
  for (const collection of collectionsOf(world))
    tell("POST /collections/", collection, { at: collection.createdAt });
  // One visit can touch several units, and each gets a line of its own. The new reference is the
  // one that the unit bears when the past is written.
  for (const { changes, by } of supportVisitsOf(world))
    for (const { unit, at, before } of changes)
      tell("PATCH /units/{unit_id}/", unit, {
        at,
        actor: `${by} (Nelvo)`,
        inSupportSession: true,
        changes: [{ label: labelOf("reference"), before, after: unit.reference }],
      });

  // Of one instant, what was told last was done last.
  return lines.reverse().sort((one, other) => (one.at < other.at ? 1 : one.at > other.at ? -1 : 0));
}
