/*
 * Shows what the residence's subscription costs and owes, and reads or changes the details it is
 * billed under. The price is worked out at each request from the units active at that moment, so
 * the next invoice is an estimate. Both calls on the billing details answer through details, which
 * reads the same stored record that the change writes into.
 */
import { addMonths } from "@/core/format/days";
import type { BillingDetails } from "@/features/vendor/data/billing";
import { ASSISTANCE } from "../accounts/accounts";
import { type Call, on } from "../server/calls";
import { readChanges, required, text } from "../server/fields";
import { check, forbidden } from "../server/refusal";
import { paymentInstructions } from "../server/vendor";
import { addDays } from "../world/days";
import { decimal } from "../world/money";
import { unitsOf } from "../world/units";
import { billingOf, firstOfMonth, isBillingMissing, PLAN, vendorBooksOf } from "../world/vendorAccount";
import { owedOf, VAT } from "../world/vendorBooks";
import { today } from "../world/world";

on("GET", "/subscription/", "subscription.see", ({ world }) => {
  const { legal_name, ice, billing_address, billing_email } = billingOf(world);
  // The period is the calendar month. On 14 March it runs from 1 to 31 March, and the next invoice
  // is dated 1 April.
  const start = firstOfMonth(today(world));
  const next = addMonths(start, 1);
  const units = unitsOf(world).filter(({ isActive }) => isActive).length;
  // The plan bills a least number of units: were it 20, a residence with 12 active units would pay
  // for 20, while active_units still says 12.
  const net = Math.max(units, PLAN.leastUnits) * PLAN.unitPrice;
  // VAT is rounded before it is added, so the three estimates add up. At a rate of 20, a net of
  // 333 gives 66.6, so 67, and a total of 400.
  const vat = Math.round((net * VAT) / 100);
  const { due, overdue } = owedOf(world, vendorBooksOf(world));
  return {
    plan: { name: PLAN.name, pricing_model: "PER_UNIT" },
    status: "ACTIVE",
    residence_status: overdue ? "PAST_DUE" : "ACTIVE",
    billing_cycle: "MONTHLY",
    unit_price: decimal(PLAN.unitPrice),
    cycle_price: null,
    active_units: units,
    minimum_billable_units: PLAN.leastUnits,
    current_period: { start, end: addDays(next, -1) },
    renewal: { auto_renew: true, ends_on: null },
    discount: null,
    payment_terms_days: PLAN.daysToPay,
    next_invoice: {
      date: next,
      estimate_excl_tax: decimal(net),
      estimate_vat: decimal(vat),
      estimate_incl_tax: decimal(net + vat),
    },
    amount_due: decimal(due),
    billed_to: { legal_name, ice, billing_address, billing_email },
    payment_instructions: paymentInstructions(world),
    contact: { phone: ASSISTANCE.phone, email: ASSISTANCE.email },
  };
});

function details({ world }: Call): BillingDetails {
  // These three are set apart because an empty text is sent out as null; the others go out as
  // stored.
  const { ice, tax_id, billing_phone, ...texts } = billingOf(world);
  return {
    ...texts,
    ice: ice || null,
    tax_id: tax_id || null,
    billing_phone: billing_phone || null,
    missing: isBillingMissing(world),
  };
}

on("GET", "/subscription/billing-details/", "subscription.see", details);

on("PATCH", "/subscription/billing-details/", "subscription.change", (call) => {
  const { world, session, body } = call;
  // Support is refused even when it holds the right that the call asks for.
  if (session.account.isSupport) throw forbidden();
  const changes = readChanges(body, {
    legal_name: required(text(200)),
    ice: text(15),
    tax_id: text(20),
    billing_address: required(text(500)),
    billing_email: text(254),
    billing_phone: text(20),
  });
  // Formats are checked only on a text that is not empty, so both fields can be cleared. An ice of
  // 14 digits is refused, as is one with spaces.
  check({
    ice: !!changes.ice && !/^\d{15}$/.test(changes.ice) && { fr: "15 chiffres.", ar: "15 رقمًا." },
    billing_email: !!changes.billing_email &&
      !/^\S+@\S+\.\S+$/.test(changes.billing_email) && {
        fr: "Cette adresse n’est pas valable.",
        ar: "هذا العنوان غير صالح.",
      },
  });
  Object.assign(billingOf(world), changes);
  // Read again after the write, so missing reflects the new details.
  return details(call);
});
