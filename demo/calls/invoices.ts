/*
 * Shows the subscription's invoices as a list, as one full record and as a PDF. The list and the
 * record build on the same row, whose status and amounts come from standingOf, so both tell the
 * same about an invoice. Amounts stay numbers while they are added or subtracted and become
 * decimals only in the answer. Invoices are looked up by their number, and only the PDF route
 * stores anything.
 */
import type { VendorInvoice, VendorInvoiceRecord } from "@/features/vendor/data/invoices";
import { fileAddress, storeFile } from "../papers/files";
import { vendorInvoice } from "../papers/vendor";
import { type Call, on } from "../server/calls";
import { found, paged } from "../server/lists";
import { notFound } from "../server/refusal";
import { paymentInstructions } from "../server/vendor";
import { decimal } from "../world/money";
import { vendorBooksOf } from "../world/vendorAccount";
import { creditsOf, type Invoice, lineTotal, netOf, owedOf, standingOf, VAT } from "../world/vendorBooks";
import type { World } from "../world/world";

/**
 * Status, lateness and the amount due are taken from the invoice's standing in the books, not from
 * the invoice. An invoice without a period gets null for both of its ends.
 */
function row(world: World, invoice: Invoice): VendorInvoice {
  const { status, isOverdue, total, due } = standingOf(world, vendorBooksOf(world), invoice);
  return {
    number: invoice.number,
    kind: invoice.kind,
    period_start: invoice.period?.start ?? null,
    period_end: invoice.period?.end ?? null,
    status,
    is_overdue: isOverdue,
    due_date: invoice.dueOn,
    total_incl_tax: decimal(total),
    amount_due: decimal(due),
  };
}

function invoiceIn({ world, path }: Call<"{number}">): Invoice {
  const invoice = vendorBooksOf(world).invoices.find(({ number }) => number === path.number);
  // Thrown here so that both routes that take a number can use the invoice without a test of their
  // own.
  if (!invoice) throw notFound();
  return invoice;
}

on("GET", "/subscription/invoices/", "subscription.see", ({ world, query }) => {
  const books = vendorBooksOf(world);
  // toReversed makes a copy, which leaves the order of the shared books alone. The last invoice in
  // the books is listed first.
  const all = books.invoices.toReversed().map((invoice) => row(world, invoice));
  // The filters look at finished rows, because is_overdue exists only there.
  const rows = found(query, all, {
    filters: { status: ({ status }) => status, overdue: ({ is_overdue }) => is_overdue },
  });
  // Taken from the whole books, so neither the filters nor the page change the summary.
  const { due, overdue } = owedOf(world, books);
  return {
    ...paged(query, rows, (each) => each),
    summary: { amount_due: decimal(due), overdue_amount: decimal(overdue) },
  };
});

on("GET", "/subscription/invoices/{number}/", "subscription.see", (call): VendorInvoiceRecord => {
  const { world } = call;
  const invoice = invoiceIn(call);
  const books = vendorBooksOf(world);
  const { allocations, total, credited, paid } = standingOf(world, books, invoice);
  // The tax shown is the total less this net amount, so the two parts add up to the total exactly:
  // a total of 1200 with a net of 1000 shows 200.
  const net = netOf(invoice);
  return {
    ...row(world, invoice),
    issue_date: invoice.issuedOn,
    lines: invoice.lines.map((line) => ({
      description: line.description,
      unit_count: line.units,
      billable_units: line.billable,
      quantity: line.quantity,
      unit_price_excl_tax: decimal(line.unitPrice),
      vat_rate: VAT,
      amount_incl_tax: decimal(lineTotal(line)),
    })),
    total_excl_tax: decimal(net),
    total_vat: decimal(total - net),
    amount_paid: decimal(paid),
    amount_credited: decimal(credited),
    credit_notes: creditsOf(books, invoice).map(({ number, issuedOn, reason, amount }) => ({
      number,
      issue_date: issuedOn,
      reason_code: reason,
      total_incl_tax: decimal(amount),
    })),
    allocations: allocations.map(({ payment, amount }) => ({
      receipt_number: payment.receipt,
      received_on: payment.receivedOn,
      method: payment.method,
      amount: decimal(amount),
    })),
    payment_instructions: paymentInstructions(world),
  };
});

on("GET", "/subscription/invoices/{number}/pdf/", "subscription.see", (call) => {
  // The invoice is looked up before anything is made, so an unknown number stores no file. Each
  // request that succeeds makes the paper anew, in the language asked for.
  const paper = vendorInvoice(vendorBooksOf(call.world), invoiceIn(call), call.query.language("lang"));
  return fileAddress(storeFile(call.world, paper), call.hostName);
});
