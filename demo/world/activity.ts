/*
 * Merges what was done in a world into one list, the newest first. Entries for payments and
 * expenses are derived from the instants and names that these records carry themselves. They are
 * joined with the happenings and with the changes made during support visits, and only then is the
 * whole put in order.
 */
import { expensesOf } from "./expenses";
import { type Activity, happeningsOf } from "./history";
import { moneyBook } from "./moneyIn";
import { supportVisitsOf } from "./supportVisits";
import type { World } from "./world";

const AMOUNT = { fr: "Montant", ar: "المبلغ" };
const REASON = { fr: "Motif de l’annulation", ar: "سبب الإلغاء" };

/** Money tells by itself when it was recorded and cancelled, and by whom. */
function moneyActivity(world: World): Activity[] {
  const payments = moneyBook(world).all.flatMap((payment): Activity[] => {
    const about = {
      record: `payments ${payment.id}`,
      summary: "",
      inSupportSession: payment.inSupportSession,
    };
    const { cancelledAt, cancelledBy, cancelReason } = payment;
    const recorded = {
      ...about,
      id: `${payment.id}-recorded`,
      at: payment.createdAt,
      label: { fr: "Paiement enregistré", ar: "سُجّل الأداء" },
      actor: payment.recordedBy,
      changes: [{ label: AMOUNT, before: null, after: payment.amount }],
    };
    // A payment that stands gives one entry, a cancelled one gives two, each at its own instant.
    if (!cancelledAt) return [recorded];
    const cancelled = {
      ...about,
      id: `${payment.id}-cancelled`,
      at: cancelledAt,
      label: { fr: "Paiement annulé", ar: "أُلغي الأداء" },
      actor: cancelledBy ?? "",
      changes: [{ label: REASON, before: null, after: cancelReason }],
    };
    // The sort in activityOf is stable, so if both carry the same instant the cancellation still
    // stands above the recording.
    return [cancelled, recorded];
  });
  const expenses = expensesOf(world).map((expense) => ({
    id: `${expense.id}-recorded`,
    at: expense.recordedAt,
    record: `expenses ${expense.id}`,
    label: { fr: "Dépense enregistrée", ar: "سُجّل المصروف" },
    summary: expense.description,
    actor: expense.recordedBy,
    inSupportSession: expense.inSupportSession,
    changes: [{ label: AMOUNT, before: null, after: expense.amount }],
  }));
  return [...payments, ...expenses];
}

/** Everything that is known to have been done, the newest first. */
export function activityOf(world: World): Activity[] {
  const bySupport = supportVisitsOf(world).flatMap(({ changes }) => changes);
  const all = [...happeningsOf(world), ...bySupport, ...moneyActivity(world)];
  // Sorts the array built just above, so the lists it was spread from keep their own order.
  return all.sort((one, other) => Date.parse(other.at) - Date.parse(one.at));
}
