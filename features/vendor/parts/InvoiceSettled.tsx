/*
 * Renders what has reduced or paid an invoice: its credit notes and its payments, each in a
 * section that vanishes when its list is empty. Pressing a row passes a translated title and the
 * paper to read to openPdf, which the caller supplies, so both sections can share one menu.
 */
import { inLine, numbered, useDate, useMoney, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import type { VendorInvoiceRecord } from "../data/invoices";
import { creditNotePaper, receiptPaper } from "../data/papers";
import type { OpenPdf } from "./usePdfMenu";

type Props = { invoice: VendorInvoiceRecord; openPdf: OpenPdf };

/** The credit notes that made the invoice smaller. */
export function InvoiceCredits({ invoice: { credit_notes: notes }, openPdf }: Props) {
  // The group is the wider subscription one because two branches of it are used: the section title
  // under invoice, and the title of the PDF under creditNotes.
  const t = useT("syndics.subscription");
  const reasons = useT("enums.creditReason");
  const money = useMoney();
  const date = useDate();
  if (!notes.length) return null;
  return (
    <Section title={t("invoice.creditNotes.title")}>
      {notes.map(({ number, issue_date, reason_code, total_incl_tax }) => (
        <Row
          key={number}
          icon="receipt"
          title={number}
          subtitle={inLine(date(issue_date), reasons(reason_code))}
          value={money.full(total_incl_tax)}
          onPress={() => openPdf(t("creditNotes.pdf", { number }), creditNotePaper(number))}
          testID={`credit-note-${number}`}
        />
      ))}
    </Section>
  );
}

/** The payments that went to it, each with its receipt if there is one. */
export function InvoicePayments({ invoice: { allocations }, openPdf }: Props) {
  const t = useT("syndics.subscription");
  const methods = useT("enums.paymentMethod");
  const money = useMoney();
  const date = useDate();
  if (!allocations.length) return null;
  // A payment may come without a receipt number. Its row then takes the title for no receipt and
  // has no press handler. With a number, that one value fills the row title, names the PDF and
  // selects the paper.
  return (
    <Section title={t("invoice.payments.title")}>
      {allocations.map(({ receipt_number: number, received_on, method, amount }, index) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: two payments may be alike
          key={index}
          icon="payments"
          title={number ? numbered(t("invoice.payments.receipt"), number) : t("invoice.payments.noReceipt")}
          subtitle={inLine(date(received_on), methods(method))}
          value={money.full(amount)}
          onPress={number ? () => openPdf(t("payments.pdf", { number }), receiptPaper(number)) : undefined}
          testID={`allocation-${number}`}
        />
      ))}
    </Section>
  );
}
