/*
 * Makes up the residence's account with the vendor: the billing details and thirty months of
 * invoices, credits and payments. vendorBooksOf walks the months from old to new and gathers in
 * owed what the next payment has to cover. Payments carry no link to an invoice; allocationsOf
 * settles the oldest first, so a wrong sum here would shift the standing of later invoices. Before
 * the start the books are empty.
 */
import { addMonths } from "@/core/format/days";
import type { BillingDraft } from "@/features/vendor/data/billing";
import { addDays, dayNumber, type IsoDay, yearOf } from "./days";
import { residenceOf } from "./residence";
import {
  type CreditNote,
  type Invoice,
  type InvoiceLine,
  totalOf,
  type VendorBooks,
  type VendorMoney,
} from "./vendorBooks";
import { part, type World } from "./world";

/** What the residence pays the vendor for: so much per unit and month, without tax. */
export const PLAN = { name: "Essentiel", unitPrice: 10_00, leastUnits: 10, daysToPay: 15 };

const MONTHS = 30;

export const firstOfMonth = (day: IsoDay): IsoDay => `${day.slice(0, 7)}-01`;

/** Whom the invoices are made out to. An empty text says nothing. */
export const billingOf = part("billing details", (world): BillingDraft => {
  const { name, address, city, email } = residenceOf(world).details;
  // Before the start the name, ICE and address stay empty, which isBillingMissing reports; the
  // email is given in any case.
  const known = (text: string) => (world.recipe.started ? text : "");
  return {
    legal_name: known(`Syndicat ${name}`),
    ice: known("002345678000091"),
    tax_id: "",
    billing_address: known(`${address}, ${city}`),
    billing_email: email,
    billing_phone: "",
  };
});

/** Whether they still have to be completed before the first invoice. */
export function isBillingMissing(world: World): boolean {
  const { legal_name, billing_address } = billingOf(world);
  return !legal_name || !billing_address;
}

/** Numbers rise with the days. */
const numberOf = (kind: string, day: IsoDay) => {
  // The day of the year, counted from 1, is multiplied by nine: the first of February gives 32 *
  // 9, so 0288. Two papers of one kind issued on the same day would share a number.
  const ofYear = dayNumber(day) - dayNumber(`${yearOf(day)}-01-01`) + 1;
  return `${kind}/${yearOf(day)}/${String(ofYear * 9).padStart(4, "0")}`;
};

/** Two years and a half of invoices; the latest that is due was paid only in part. */
export const vendorBooksOf = part("vendor books", (world, luck): VendorBooks => {
  const books: VendorBooks = { invoices: [], credits: [], payments: [] };
  const { recipe, madeOn } = world;
  if (!recipe.started) return books;
  const { legal_name, billing_address } = billingOf(world);

  // Call it in the order of the days: allocationsOf and owedOf take the invoices as they stand in
  // the list, the oldest first.
  const bill = (issuedOn: IsoDay, about: Pick<Invoice, "kind" | "period">, line: InvoiceLine): Invoice => {
    const invoice: Invoice = {
      ...about,
      number: numberOf("FA", issuedOn),
      issuedOn,
      dueOn: addDays(issuedOn, PLAN.daysToPay),
      lines: [line],
      billedTo: [legal_name, billing_address],
    };
    books.invoices.push(invoice);
    return invoice;
  };
  // Gives the amount back so that the caller can take it off what is owed.
  const credit = (invoice: Invoice, reason: CreditNote["reason"], amount: number) => {
    const issuedOn = addDays(invoice.issuedOn, 2);
    books.credits.push({ number: numberOf("AV", issuedOn), invoice, reason, issuedOn, amount });
    return amount;
  };
  // A how that is passed replaces the whole default, so a cheque draws no transfer reference. Its
  // fields then win over those written before it.
  const pay = (
    receivedOn: IsoDay,
    amount: number,
    how: Partial<VendorMoney> = { method: "TRANSFER", reference: `VIR ${luck.between(100_000, 999_999)}` },
  ) =>
    books.payments.push({
      receipt: numberOf("RC", receivedOn),
      method: "CASH",
      reference: "",
      receivedOn,
      isReversed: false,
      amount,
      ...how,
    });

  // From 29 months back up to the month of madeOn itself.
  const months = Array.from({ length: MONTHS }, (_, index) =>
    addMonths(firstOfMonth(madeOn), index + 1 - MONTHS),
  );
  const isDue = (month: IsoDay) => addDays(month, PLAN.daysToPay) < madeOn;
  // The current month from its 17th day on, otherwise the month before.
  const lastDue = months.findLast(isDue);
  // Carried from month to month until a payment clears it. The month before lastDue may not wait,
  // since the loop leaves lastDue before paying what was carried.
  let owed = 0;
  for (const [index, start] of months.entries()) {
    const units = recipe.units;
    // A residence of 6 units is billed for 10.
    const quantity = Math.max(units, PLAN.leastUnits);
    const invoice = bill(
      start,
      { kind: "PERIOD", period: { start, end: addDays(addMonths(start, 1), -1) } },
      {
        description: `Abonnement ${PLAN.name}`,
        units,
        billable: quantity,
        quantity,
        unitPrice: PLAN.unitPrice,
      },
    );
    const total = totalOf(invoice);
    // This quarter lands on the last due invoice because everything older is paid or credited in
    // full.
    if (start === lastDue) pay(addDays(start, 9), Math.round(total / 4));
    if (!lastDue || start >= lastDue) continue;
    owed += total;
    const fromEnd = MONTHS - index;
    if (fromEnd === 4) {
      const training = { description: "Formation à distance", units: null, billable: null };
      const mistaken = bill(
        addDays(start, 4),
        { kind: "MANUAL", period: null },
        { ...training, quantity: 1, unitPrice: 450_00 },
      );
      // Credited in full, tax included, so it is left out of owed.
      credit(mistaken, "BILLING_ERROR", totalOf(mistaken));
    }
    if (fromEnd === 6) owed -= credit(invoice, "GOODWILL", Math.round(total / 10));
    if (fromEnd === 7) {
      const added = { description: "Lots ajoutés en cours de mois", units: 2, billable: 2 };
      // Twice 613 centimes plus tax, 1226 + 245 = 1471, joins what the next payment covers.
      owed += totalOf(
        bill(
          addDays(start, 12),
          { kind: "PRORATION", period: null },
          { ...added, quantity: 2, unitPrice: 6_13 },
        ),
      );
    }
    // Every sixth month waits for the next, and both are paid at once.
    if (index % 6 === 3 && addMonths(start, 1) !== lastDue) continue;
    const paidOn = addDays(start, 13);
    // The reversed cheque settles nothing, so the same sum comes again in cash five days later,
    // without a receipt number.
    if (fromEnd === 5) {
      pay(addDays(start, 8), owed, { method: "CHEQUE", reference: "0048213", isReversed: true });
      pay(paidOn, owed, { method: "CASH", receipt: null });
    } else pay(paidOn, owed);
    owed = 0;
  }
  return books;
});
