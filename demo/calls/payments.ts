/*
 * Serves the payments of units and the cheques among them that still wait to be cashed. Nearly
 * everything starts from paymentsOf, which drops money belonging to a collection. Recording reads
 * a handover, looks for similar payments and only then calls receive; cancelling and cashing find
 * the payment first and leave the change to cancelMoney and cashMoney. The two previews work out
 * balances from the ledger without going through any of these.
 */
import type { PaymentListItem, PaymentRecord } from "@/features/money/data/payments";
import type { MoneyMatch } from "@/features/money/data/preview";
import { type Call, on } from "../server/calls";
import { history } from "../server/history";
import { byName, found, itemIn, paged } from "../server/lists";
import { named, nameOnly } from "../server/named";
import { Refusal } from "../server/refusal";
import { visibleMoney, visibleUnit } from "../server/sight";
import { unpaidYears } from "../world/ledger";
import { centimesOf, decimal, decimalOrNull, sum } from "../world/money";
import { isPostdated, lookAlikes, type MoneyIn, receiptNumber, receive } from "../world/moneyIn";
import { staffOf } from "../world/staff";
import { today } from "../world/world";
import { cancelMoney, cashMoney, readHandover } from "./handover";

/**
 * paymentIn searches this same list, so money of a collection can be neither opened, cancelled nor
 * marked as cashed through these routes.
 */
const paymentsOf = (call: Call) => visibleMoney(call).filter(({ collection }) => !collection);

const paymentIn = (call: Call, paymentId: string): MoneyIn => itemIn(paymentsOf(call), paymentId);

const listItem = (payment: MoneyIn): PaymentListItem => ({
  id: payment.id,
  unit: { reference: payment.unit.reference },
  main_contact_name: payment.unit.owners[0]?.name ?? null,
  amount: decimal(payment.amount),
  method: payment.method,
  received_on: payment.receivedOn,
  status: payment.status,
  receipt: payment.receipt && { id: payment.receipt.id, number: receiptNumber(payment.receipt) },
});

function record(payment: MoneyIn): PaymentRecord {
  const { unit, receipt, deposit } = payment;
  // The spread has to come first: the fuller unit and receipt below replace the short ones from
  // listItem. Texts that may be empty in the world go out as null.
  return {
    ...listItem(payment),
    unit: {
      id: unit.id,
      reference: unit.reference,
      building: nameOnly(unit.building?.name),
      floor: unit.floor || null,
    },
    reference: payment.reference || null,
    bank: payment.bank || null,
    cheque_date: payment.chequeDate,
    receipt_timing: isPostdated(payment) ? (payment.receiptWhenCashed ? "WHEN_CASHED" : "AT_HANDOVER") : null,
    cashed_on: payment.cashedOn,
    account_line_date: payment.countedOn,
    paid_by: payment.paidBy || null,
    received_by: nameOnly(payment.receivedBy),
    recorded_by: nameOnly(payment.recordedBy),
    support_session: payment.inSupportSession,
    note: payment.note || null,
    receipt: receipt && {
      id: receipt.id,
      number: receiptNumber(receipt),
      is_cancelled: payment.status === "CANCELLED",
    },
    cash_deposit: deposit && {
      deposited_on: deposit.depositedOn,
      bank_reference: deposit.bankReference || null,
    },
    cancelled_at: payment.cancelledAt,
    cancellation_reason: payment.cancelReason,
    bank_fee: decimalOrNull(payment.bankFee),
    replaces_id: payment.replaces?.id ?? null,
    replaced_by_id: payment.replacedBy?.id ?? null,
  };
}

/**
 * One shape for both places that show similar payments: the preview, and the refusal of a possible
 * duplicate.
 */
export const match = ({ amount, method, receivedOn, receivedBy }: MoneyIn): MoneyMatch => ({
  amount: decimal(amount),
  method,
  received_on: receivedOn,
  received_by: receivedBy,
});

/**
 * Shared by the payments list and the waiting cheques, so both take the same search and the same
 * orders. Some searched values can be missing, as when a unit has no owner or a payment no
 * receipt.
 */
const RULES = {
  search: ({ unit, reference, bank, receipt }: MoneyIn) => [
    unit.reference,
    unit.owners[0]?.name,
    reference,
    bank,
    receipt && receiptNumber(receipt),
  ],
  orders: {
    received_on: ({ receivedOn }: MoneyIn) => receivedOn,
    created_at: ({ createdAt }: MoneyIn) => createdAt,
    cheque_date: ({ chequeDate }: MoneyIn) => chequeDate,
  },
};

/**
 * Reads unit_id once and returns the test for the rows. Without a unit_id every payment passes.
 */
const ofUnit = ({ query }: Call) => {
  const unitId = query.text("unit_id");
  return ({ unit }: MoneyIn) => !unitId || unit.id === unitId;
};

// reverse works in place, which is harmless here because filter has just made a new array.
on("GET", "/payments/", "payments.see", (call) => {
  // Of two recorded at the same moment, the later one comes first.
  const newestFirst = paymentsOf(call).filter(ofUnit(call)).reverse();
  return paged(call.query, found(call.query, newestFirst, RULES), listItem);
});

on("GET", "/payments/figures/", "payments.see", (call) => ({
  tabs: { waiting_cheques: paymentsOf(call).filter(({ status }) => status === "WAITING").length },
}));

on("GET", "/waiting-cheques/", "payments.see", (call) => {
  const day = today(call.world);
  const waiting = paymentsOf(call).filter(({ status }) => status === "WAITING");
  const cheques = found(call.query, waiting.filter(ofUnit(call)), RULES);
  // Days are compared as year-month-day text, which sorts like the calendar. On 2025-03-10 a
  // cheque dated 2025-03-10 is due and one dated 2025-03-11 is not.
  const isDue = ({ chequeDate }: MoneyIn) => chequeDate !== null && chequeDate <= day;
  // The summary is taken from all the cheques found, after the search and the unit filter, and not
  // from the page being sent.
  return {
    ...paged(call.query, cheques, (cheque) => ({
      id: cheque.id,
      unit: { reference: cheque.unit.reference },
      main_contact_name: cheque.unit.owners[0]?.name ?? null,
      bank: cheque.bank || null,
      reference: cheque.reference || null,
      cheque_date: cheque.chequeDate ?? cheque.receivedOn,
      amount: decimal(cheque.amount),
      can_be_cashed: isDue(cheque),
    })),
    summary: {
      total: decimal(sum(cheques, ({ amount }) => amount)),
      count: cheques.length,
      can_be_cashed_count: cheques.filter(isDue).length,
    },
  };
});

on("GET", "/payments/receivers/", "self", ({ world, query }) => {
  const active = query.flag("is_active");
  // The flag has three outcomes: absent keeps all staff, true keeps the active ones, false only
  // those no longer active.
  const staff = staffOf(world).filter(({ isActive }) => active === undefined || isActive === active);
  const rows = found(query, staff, { orders: byName });
  return paged(query, rows, named);
});

on("GET", "/payments/preview/", "payments.record", (call) => {
  const { query, world } = call;
  const unit = visibleUnit(call, query.text("unit_id"));
  // An amount that cannot be read becomes 0, and so does a negative one, so the preview still
  // answers with an unchanged balance instead of refusing.
  const amount = Math.max(0, centimesOf(query.text("amount")) ?? 0);
  const receivedOn = query.text("received_on") || today(world);
  // Only a cheque dated strictly after the day of receipt is postdated. Received on 2025-03-10, a
  // cheque of 2025-03-11 is postdated, one of the same day is not.
  const postdated = query.text("method") === "CHEQUE" && query.text("cheque_date") > receivedOn;
  // A postdated cheque leaves the balance alone. From -500, a payment of 500 leads to 0, but the
  // same sum as a postdated cheque still shows -500.
  const before = unit.ledger.balance;
  return {
    balance_before: decimal(before),
    balance_after: decimal(postdated ? before : before + amount),
    is_postdated: postdated,
    similar: lookAlikes(world, { unit, amount, receivedOn, collection: null }).map(match),
  };
});

on("POST", "/payments/", "payments.record", (call) => {
  const handover = readHandover(call, null, call.body.text("replaces_id"));
  // The search runs before receive, so the new payment cannot be found as its own double. The
  // refusal carries the matches; sending the same body again with confirm_duplicate set records
  // the payment all the same.
  const alike = lookAlikes(call.world, handover);
  if (!call.body.flag("confirm_duplicate") && alike.length) {
    throw new Refusal(
      409,
      "POSSIBLE_DUPLICATE_PAYMENT",
      { fr: "Un paiement comme celui-ci existe déjà.", ar: "يوجد أداء مثل هذا من قبل." },
      { extra: { matches: alike.map(match) } },
    );
  }
  return record(receive(call.world, handover));
});

on("GET", "/payments/{payment_id}/", "payments.see", (call) => record(paymentIn(call, call.path.payment_id)));

// The payment is looked up before its history is asked for, so an id outside the visible payments
// ends there.
on("GET", "/payments/{record_id}/history/", "payments.see", (call) =>
  history(call, `payments ${paymentIn(call, call.path.record_id).id}`),
);

on("GET", "/payments/{payment_id}/cancellation-preview/", "payments.correct", (call) => {
  const { id, unit, countedOn, amount, receipt } = paymentIn(call, call.path.payment_id);
  const { lines, balance } = unit.ledger;
  // Pictures the ledger without this payment, in a new object, so the real one keeps its lines and
  // balance. The amount is taken off only if the payment was counted: with a balance of 200 and a
  // counted payment of 500 the result is -300, while an uncounted one leaves 200.
  const without = {
    lines: lines.filter(({ source }) => source !== id),
    balance: countedOn ? balance - amount : balance,
  };
  // Years already unpaid are kept apart so that only the new ones are reported. If 2023 is unpaid
  // now, and 2022 and 2023 would be afterwards, the answer is 2022 alone.
  const unpaid = unpaidYears(unit.ledger);
  return {
    balance_after: decimal(without.balance),
    years_unpaid_again: unpaidYears(without).filter((year) => !unpaid.includes(year)),
    receipt_number: receipt && receiptNumber(receipt),
  };
});

on("POST", "/payments/{payment_id}/cancel/", "payments.correct", (call) =>
  record(cancelMoney(call, paymentIn(call, call.path.payment_id))),
);

on("POST", "/payments/{payment_id}/mark-cashed/", "payments.record", (call) =>
  record(cashMoney(call, paymentIn(call, call.path.payment_id))),
);
