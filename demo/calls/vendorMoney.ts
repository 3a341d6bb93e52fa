/*
 * Shows the residence its subscription account: credit notes, payments, and a statement with a
 * running balance, with papers for each. The handlers read the vendor's books without changing
 * them; a paper is stored as a file and answered with its address. Amounts stay numbers during the
 * sums and become decimals only in the answer. The statement on screen and its PDF come from the
 * same function, so their figures agree.
 */
import { addMonths } from "@/core/format/days";
import { fileAddress, storeFile } from "../papers/files";
import { vendorCreditNote, vendorReceipt, vendorStatement } from "../papers/vendor";
import { on } from "../server/calls";
import type { Query } from "../server/input";
import { paged } from "../server/lists";
import { notFound } from "../server/refusal";
import { decimal, sum } from "../world/money";
import { firstOfMonth, vendorBooksOf } from "../world/vendorAccount";
import { allocationsOf, movementsOf } from "../world/vendorBooks";
import { today, type World } from "../world/world";

on("GET", "/subscription/credit-notes/", "subscription.see", ({ world, query }) =>
  paged(query, vendorBooksOf(world).credits.toReversed(), (credit) => ({
    number: credit.number,
    invoice_number: credit.invoice.number,
    reason_code: credit.reason,
    issue_date: credit.issuedOn,
    total_incl_tax: decimal(credit.amount),
  })),
);

on("GET", "/subscription/credit-notes/{number}/pdf/", "subscription.see", (call) => {
  const { world, path, query, hostName } = call;
  const credit = vendorBooksOf(world).credits.find(({ number }) => number === path.number);
  if (!credit) throw notFound();
  return fileAddress(storeFile(world, vendorCreditNote(credit, query.language("lang"))), hostName);
});

on("GET", "/subscription/payments/", "subscription.see", ({ world, query }) => {
  const books = vendorBooksOf(world);
  // Worked out once for the whole page instead of once for each payment.
  const allocations = allocationsOf(books);
  return paged(query, books.payments.toReversed(), (payment) => {
    // Adds up what this payment gave to invoices; the rest is unallocated. A payment of 60000
    // centimes with allocations of 25000 and 20000 leaves 15000. A reversed payment shows 0,
    // whatever it had given.
    const given = sum(allocations, (each) => (each.payment === payment ? each.amount : 0));
    return {
      method: payment.method,
      reference: payment.reference,
      received_on: payment.receivedOn,
      status: payment.isReversed ? "REVERSED" : "RECORDED",
      unallocated: decimal(payment.isReversed ? 0 : payment.amount - given),
      receipt_number: payment.receipt,
      amount: decimal(payment.amount),
    };
  });
});

on("GET", "/subscription/payments/{receipt_number}/receipt/", "subscription.see", (call) => {
  const { world, path, query, hostName } = call;
  const payment = vendorBooksOf(world).payments.find(({ receipt }) => receipt === path.receipt_number);
  // A reversed payment has no receipt any more and is answered like an unknown number.
  if (!payment || payment.isReversed) throw notFound();
  return fileAddress(storeFile(world, vendorReceipt(payment, query.language("lang"))), hostName);
});

/** The last six months, unless days are given. */
function statementOf(world: World, query: Query) {
  const to = query.text("to") || today(world);
  // Counts the month of the last day as one of the six: up to 2027-06-15, the statement starts on
  // 2027-01-01.
  const from = query.text("from") || addMonths(firstOfMonth(to), -5);
  // Days are ISO text, so comparing them as strings follows the calendar. Both ends belong to the
  // period.
  const movements = movementsOf(vendorBooksOf(world)).filter(({ date }) => date <= to);
  const opening = sum(movements, ({ date, amount }) => (date < from ? amount : 0));
  // Carried from line to line, so the movements must be taken in order. An opening of 1000
  // followed by +500 and -300 gives lines of 1500 and 1200, and a closing of 1200. Without lines,
  // the closing equals the opening.
  let balance = opening;
  const lines = movements
    .filter(({ date }) => date >= from)
    .map((movement) => {
      balance += movement.amount;
      return { ...movement, balance };
    });
  return { from, to, opening, closing: balance, lines };
}

on("GET", "/subscription/statement/", "subscription.see", ({ world, query }) => {
  const { from, to, opening, closing, lines } = statementOf(world, query);
  return {
    from,
    to,
    opening_balance: decimal(opening),
    closing_balance: decimal(closing),
    lines: lines.map((line) => ({ ...line, amount: decimal(line.amount), balance: decimal(line.balance) })),
  };
});

on("GET", "/subscription/statement/pdf/", "subscription.see", ({ world, query, hostName }) => {
  const paper = vendorStatement(statementOf(world, query), query.language("lang"));
  return fileAddress(storeFile(world, paper), hostName);
});
