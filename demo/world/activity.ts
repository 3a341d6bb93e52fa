import type { IsoInstant } from "./days";
import { expensesOf } from "./expenses";
import { happeningsOf } from "./history";
import type { Centimes } from "./money";
import { moneyBook } from "./moneyIn";
import { supportVisitsOf } from "./supportVisits";
import type { Words } from "./words";
import type { World } from "./world";

/** A text, or an amount of money. */
type Told = string | Centimes | null;

/** One line of the residence's log. */
export interface Activity {
  id: string;
  at: IsoInstant;
  /** The record that it was done to, as "units unit-3". */
  record: string;
  label: Words;
  summary: string;
  actor: string;
  inSupportSession: boolean;
  changes: readonly { label: Words; before: Told; after: Told }[];
}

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
    if (!cancelledAt) return [recorded];
    const cancelled = {
      ...about,
      id: `${payment.id}-cancelled`,
      at: cancelledAt,
      label: { fr: "Paiement annulé", ar: "أُلغي الأداء" },
      actor: cancelledBy ?? "",
      changes: [{ label: REASON, before: null, after: cancelReason }],
    };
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
  const noted = happeningsOf(world).map((each) => ({ ...each, inSupportSession: false, changes: [] }));
  const bySupport = supportVisitsOf(world).flatMap(({ changes }) => changes);
  const all = [...noted, ...bySupport, ...moneyActivity(world)];
  return all.sort((one, other) => Date.parse(other.at) - Date.parse(one.at));
}
