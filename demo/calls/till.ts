import { on } from "../server/calls";
import { readReason } from "../server/fields";
import { found, paged } from "../server/lists";
import { notFound } from "../server/refusal";
import { visibleMoney } from "../server/sight";
import { daysBetween } from "../world/days";
import { decimal, sum } from "../world/money";
import { type MoneyIn, receiptNumber } from "../world/moneyIn";
import { today } from "../world/world";

/** Cash is to be at the bank within so many days. */
const LATE_DAYS = 14;

on("GET", "/undeposited-cash/", "payments.see", (call) => {
  const day = today(call.world);
  const inTill = visibleMoney(call).filter(
    ({ method, status, deposit }) => method === "CASH" && status === "RECORDED" && !deposit,
  );
  const rows = found(call.query, inTill, { orders: { received_on: ({ receivedOn }) => receivedOn } });
  const waited = ({ receivedOn }: MoneyIn) => daysBetween(receivedOn, day);
  const oldest = inTill.map(({ receivedOn }) => receivedOn).sort()[0] ?? null;
  return {
    ...paged(call.query, rows, (money) => ({
      id: money.id,
      kind: money.collection ? "CONTRIBUTION" : "PAYMENT",
      unit: { reference: money.unit.reference },
      paid_by: money.paidBy,
      main_contact_name: money.unit.owners[0]?.name ?? "",
      collection: money.collection && { name: money.collection.name },
      receipt_number: money.receipt && receiptNumber(money.receipt),
      receipt: money.receipt && { id: money.receipt.id },
      received_on: money.receivedOn,
      days_waiting: waited(money),
      is_late: waited(money) > LATE_DAYS,
      amount: decimal(money.amount),
    })),
    summary: {
      total: decimal(sum(inTill, ({ amount }) => amount)),
      count: inTill.length,
      oldest_received_on: oldest,
      is_late: inTill.some((money) => waited(money) > LATE_DAYS),
      late_days: LATE_DAYS,
      bank: { bank_name: "Banque Argana" },
    },
  };
});

/** Its cash is in the till again. */
on("POST", "/cash-deposits/{deposit_id}/cancel/", "payments.correct", (call) => {
  const banked = visibleMoney(call).filter(({ deposit }) => deposit?.id === call.path.deposit_id);
  if (!banked.length) throw notFound();
  const reason = readReason(call);
  for (const money of banked) {
    if (money.deposit) money.deposit.cancelledReason = reason;
    money.deposit = null;
  }
});
