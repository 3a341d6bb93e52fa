import type { CreditReason } from "@/features/vendor/data/credits";
import type { VendorPaymentMethod } from "@/features/vendor/data/subscription";
import type { IsoDay } from "./days";
import { type Centimes, sum } from "./money";
import { today, type World } from "./world";

export interface InvoiceLine {
  description: string;
  /** Units there were, and how many of them were billed; null for what is not billed by unit. */
  units: number | null;
  billable: number | null;
  quantity: number;
  /** Without tax. */
  unitPrice: Centimes;
}

export interface Invoice {
  number: string;
  kind: "PERIOD" | "PRORATION" | "MANUAL";
  period: { start: IsoDay; end: IsoDay } | null;
  issuedOn: IsoDay;
  dueOn: IsoDay;
  lines: InvoiceLine[];
  /** Whom it was made out to that day. */
  billedTo: readonly string[];
}

export interface CreditNote {
  number: string;
  invoice: Invoice;
  reason: CreditReason;
  issuedOn: IsoDay;
  amount: Centimes;
}

export interface VendorMoney {
  receipt: string | null;
  method: VendorPaymentMethod;
  reference: string;
  receivedOn: IsoDay;
  isReversed: boolean;
  amount: Centimes;
}

/** What the vendor has billed to a residence and received from it, each in the order of its days. */
export interface VendorBooks {
  invoices: Invoice[];
  credits: CreditNote[];
  payments: VendorMoney[];
}

/** In percent. */
export const VAT = 20;

const lineNet = ({ quantity, unitPrice }: InvoiceLine): Centimes => quantity * unitPrice;
const vatOf = (net: Centimes): Centimes => Math.round((net * VAT) / 100);

export const lineTotal = (line: InvoiceLine): Centimes => lineNet(line) + vatOf(lineNet(line));
export const netOf = ({ lines }: Invoice): Centimes => sum(lines, lineNet);
export const totalOf = ({ lines }: Invoice): Centimes => sum(lines, lineTotal);

export const creditsOf = ({ credits }: VendorBooks, invoice: Invoice): CreditNote[] =>
  credits.filter((credit) => credit.invoice === invoice);

const creditedOn = (books: VendorBooks, invoice: Invoice) =>
  sum(creditsOf(books, invoice), ({ amount }) => amount);

export interface Allocation {
  payment: VendorMoney;
  invoice: Invoice;
  amount: Centimes;
}

/** Money pays the oldest invoice first. */
export function allocationsOf(books: VendorBooks): Allocation[] {
  const open = books.invoices.map((invoice) => ({
    invoice,
    left: totalOf(invoice) - creditedOn(books, invoice),
  }));
  return books.payments.flatMap((payment) => {
    let money = payment.isReversed ? 0 : payment.amount;
    return open.flatMap((item) => {
      const amount = Math.min(money, item.left);
      money -= amount;
      item.left -= amount;
      return amount ? [{ payment, invoice: item.invoice, amount }] : [];
    });
  });
}

/** Where an invoice stands, worked out from what was paid and credited. */
export function standingOf(world: World, books: VendorBooks, invoice: Invoice) {
  const allocations = allocationsOf(books).filter((each) => each.invoice === invoice);
  const total = totalOf(invoice);
  const credited = creditedOn(books, invoice);
  const paid = sum(allocations, ({ amount }) => amount);
  const due = total - credited - paid;
  return {
    allocations,
    total,
    credited,
    paid,
    due,
    isOverdue: due > 0 && invoice.dueOn < today(world),
    status: due ? (paid ? "PARTIALLY_PAID" : "ISSUED") : credited === total ? "CREDITED" : "PAID",
  } as const;
}

/** What is owed in all, and how much of it is late, since when. */
export function owedOf(world: World, books: VendorBooks) {
  const standings = books.invoices.map((invoice) => ({ invoice, ...standingOf(world, books, invoice) }));
  const late = standings.filter(({ isOverdue }) => isOverdue);
  return {
    due: sum(standings, ({ due }) => due),
    overdue: sum(late, ({ due }) => due),
    since: late[0]?.invoice.dueOn ?? null,
  };
}

export interface Movement {
  kind: "INVOICE" | "CREDIT_NOTE" | "PAYMENT";
  number: string | null;
  date: IsoDay;
  /** Below zero when less is owed after it. */
  amount: Centimes;
}

/** Everything that changed what the residence owes, day by day. */
export const movementsOf = ({ invoices, credits, payments }: VendorBooks): Movement[] =>
  [
    ...invoices.map(
      (invoice): Movement => ({
        kind: "INVOICE",
        number: invoice.number,
        date: invoice.issuedOn,
        amount: totalOf(invoice),
      }),
    ),
    ...credits.map(
      ({ number, issuedOn, amount }): Movement => ({
        kind: "CREDIT_NOTE",
        number,
        date: issuedOn,
        amount: -amount,
      }),
    ),
    ...payments
      .filter(({ isReversed }) => !isReversed)
      .map(
        ({ receipt, receivedOn, amount }): Movement => ({
          kind: "PAYMENT",
          number: receipt,
          date: receivedOn,
          amount: -amount,
        }),
      ),
  ].sort((one, other) => (one.date < other.date ? -1 : one.date > other.date ? 1 : 0));
