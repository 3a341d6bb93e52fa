/*
 * Answers the requests for receipts: a searched and paged list, one receipt in full, and its
 * document stored as a file. Both routes that name a receipt go through `receiptIn`, while the
 * list applies the same sight test itself. The full answer is the list row with further fields, so
 * a change to `listItem` shows in both. Reading one receipt also changes it, because it lowers the
 * `making` counter that decides the document's status.
 */
import type { ReceiptListItem } from "@/features/money/data/receipts";
import { receiptPaper } from "../papers/accounts";
import { storeFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { found, paged } from "../server/lists";
import { notFound } from "../server/refusal";
import { maySee } from "../server/sight";
import { decimal, decimalOrNull } from "../world/money";
import { moneyBook, type Receipt, receiptNumber } from "../world/moneyIn";

const listItem = (receipt: Receipt): ReceiptListItem => {
  const { money } = receipt;
  return {
    id: receipt.id,
    number: receiptNumber(receipt),
    kind: money.collection ? "CONTRIBUTION" : "PAYMENT",
    amount: decimal(money.amount),
    owner_name: receipt.ownerName,
    unit: { reference: money.unit.reference },
    collection_name: money.collection?.name ?? null,
    received_on: money.receivedOn,
    is_cancelled: money.status === "CANCELLED",
    cheque_waiting: money.status === "WAITING",
  };
};

function receiptIn(call: Call<"{receipt_id}">): Receipt {
  const receipt = moneyBook(call.world).receipts.get(call.path.receipt_id);
  // An unknown id and a receipt out of the caller's sight get the same refusal, so the answer
  // doesn't reveal which of the two it was.
  if (!receipt || !maySee(call, receipt.money)) throw notFound();
  return receipt;
}

on("GET", "/receipts/", "payments.see", (call) => {
  // Sight is applied before search and paging, so neither works on rows the caller may not see.
  const seen = [...moneyBook(call.world).receipts.values()].filter(({ money }) => maySee(call, money));
  const rows = found(call.query, seen, {
    search: (receipt) => [receiptNumber(receipt), receipt.money.unit.reference, receipt.ownerName],
    orders: { year: ({ year }) => year, number: ({ rank }) => rank },
  });
  return paged(call.query, rows, listItem);
});

on("GET", "/receipts/{receipt_id}/", "payments.see", (call) => {
  const receipt = receiptIn(call);
  const { money } = receipt;
  // The document of a new receipt is made while the client looks on.
  if (receipt.making > 0) receipt.making -= 1;
  // The counter has already been lowered here. With `making` at 2, the first read answers PENDING
  // and the second READY.
  return {
    ...listItem(receipt),
    language: receipt.language,
    made_at: receipt.madeAt,
    unit_reference: money.unit.reference,
    balance_after: decimalOrNull(receipt.balanceAfter),
    method: money.method,
    reference: money.reference || null,
    cashed_on: money.cashedOn,
    received_by_name: money.receivedBy || null,
    paid_by: money.paidBy || null,
    payment_id: money.collection ? null : money.id,
    cancelled_at: money.cancelledAt,
    document_status: receipt.making > 0 ? "PENDING" : "READY",
  };
});

on("GET", "/receipts/{receipt_id}/document/", "payments.see", (call) => {
  const receipt = receiptIn(call);
  const language = call.query.language("language");
  const asOriginal = call.query.text("variant") === "ORIGINAL";
  // A cancelled receipt is drawn as cancelled unless the query asks for ORIGINAL. For one that
  // isn't cancelled, the variant changes nothing.
  const asCancelled = receipt.money.status === "CANCELLED" && !asOriginal;
  const { id } = storeFile(
    call.world,
    receiptPaper(call.world, receipt, language, asCancelled),
    call.session.account.staffId,
  );
  return { id };
});
