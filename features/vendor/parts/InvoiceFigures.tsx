/*
 * Renders the figures of one invoice record in two blocks: a section with a row for each invoice
 * line, and a section of totals that runs down to the amount still due. Both blocks take the same
 * invoice and do no sums of their own; the amounts are read from the record and only formatted as
 * money.
 */
import { numbered, onLines, useMoney, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import type { VendorInvoiceLine, VendorInvoiceRecord } from "../data/invoices";
import { aboveZero } from "../data/subscription";

type Props = { invoice: VendorInvoiceRecord };

/** What the invoice is for. */
export function InvoiceLines({ invoice: { lines } }: Props) {
  const t = useT("syndics.subscription.invoice.lines");
  return (
    <Section title={t("title")}>
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be alike
        <Line key={index} line={line} />
      ))}
    </Section>
  );
}

function Line({ line }: { line: VendorInvoiceLine }) {
  const t = useT("syndics.subscription.invoice.lines");
  const percent = useT("mobile.office.values");
  const money = useMoney();
  // Either count may be null, and zero is a real count, so the units sentence is guarded by a test
  // against null: with units 0 and billable 5 it still appears, where a plain truth test would
  // drop it.
  const { unit_count: units, billable_units: billable, quantity, vat_rate } = line;
  return (
    <Row
      title={line.description}
      subtitle={onLines(
        units !== null && billable !== null && t("units", { units, billable }),
        numbered(t("quantity"), `${quantity} × ${money.full(line.unit_price_excl_tax)}`),
        numbered(t("vat"), percent("percent", { n: vat_rate })),
      )}
      wholeSubtitle
      value={money.full(line.amount_incl_tax)}
      valueTone="default"
    />
  );
}

/** What it comes to, and what is left of that. */
export function InvoiceTotals({ invoice }: Props) {
  const t = useT("syndics.subscription.invoice.totals");
  const money = useMoney();
  // Credited gets a row only when it is above zero. Due keeps its row in every case, in the
  // destructive tone while something is left and in the success tone otherwise.
  const { amount_credited: credited, amount_due: due } = invoice;
  return (
    <Section>
      <Row title={t("excl")} value={money.full(invoice.total_excl_tax)} />
      <Row title={t("vat")} value={money.full(invoice.total_vat)} />
      <Row title={t("incl")} value={money.full(invoice.total_incl_tax)} valueTone="default" />
      <Row title={t("paid")} value={money.full(invoice.amount_paid)} />
      {aboveZero(credited) && <Row title={t("credited")} value={money.full(credited)} />}
      <Row
        title={t("due")}
        value={money.full(due)}
        valueTone={aboveZero(due) ? "destructive" : "success"}
        testID="invoice-due"
      />
    </Section>
  );
}
