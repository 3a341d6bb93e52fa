/*
 * Answers the request for the cash that is still in the till on the day the world stands at. The
 * caller's visible money is cut down to what is in the till, then takes two ways: paged rows built
 * by cashItem, and a summary. The summary is reckoned from the whole till, so paging and ordering
 * leave it alone.
 */
import type { CashItem } from "@/features/money/data/cash";
import { on } from "../server/calls";
import { found, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { visibleMoney } from "../server/sight";
import { daysBetween, type IsoDay } from "../world/days";
import { isInTill } from "../world/deposits";
import { decimal, sum } from "../world/money";
import { type MoneyIn, receiptNumber } from "../world/moneyIn";
import { residenceOf } from "../world/residence";
import { today } from "../world/world";

/** Cash is to be at the bank within so many days. */
const LATE_DAYS = 14;

/** Cash as the till and its deposits show it, with the days that it had waited on a day. */
export function cashItem(money: MoneyIn, day: IsoDay): CashItem {
  // Late begins after the limit, not on it: 14 days waited is not late, 15 is. The summary tests
  // the oldest day the same way.
  const waited = daysBetween(money.receivedOn, day);
  return {
    id: money.id,
    kind: money.collection ? "CONTRIBUTION" : "PAYMENT",
    unit: { reference: money.unit.reference },
    paid_by: money.paidBy,
    main_contact_name: money.unit.owners[0]?.name ?? "",
    collection: nameOnly(money.collection?.name),
    receipt_number: money.receipt && receiptNumber(money.receipt),
    receipt: money.receipt && { id: money.receipt.id },
    received_on: money.receivedOn,
    days_waiting: waited,
    is_late: waited > LATE_DAYS,
    amount: decimal(money.amount),
  };
}

on("GET", "/undeposited-cash/", "payments.see", (call) => {
  const day = today(call.world);
  const { bank_name } = residenceOf(call.world).details;
  const inTill = visibleMoney(call).filter(isInTill);
  const rows = found(call.query, inTill, { orders: { received_on: ({ receivedOn }) => receivedOn } });
  // ISO days sort as text in order of time. An empty till gives null, which also makes is_late
  // false.
  const oldest = inTill.map(({ receivedOn }) => receivedOn).sort()[0] ?? null;
  return {
    ...paged(call.query, rows, (money) => cashItem(money, day)),
    summary: {
      total: decimal(sum(inTill, ({ amount }) => amount)),
      count: inTill.length,
      oldest_received_on: oldest,
      is_late: oldest !== null && daysBetween(oldest, day) > LATE_DAYS,
      late_days: LATE_DAYS,
      bank: bank_name ? { bank_name } : null,
    },
  };
});
