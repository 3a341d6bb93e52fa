/*
 * Shows one invoice, found by the number in the address, from its total down to the way to pay
 * what is left. RecordScreen does the read and hands the loaded invoice to the sections, so none
 * of them has to deal with an invoice that isn't there. A single PDF menu is shared by the header,
 * the share row, the credits and the payments, and its busy state shows on the whole screen.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { HeroAmount, HeroSlot, Row, Section } from "@/ui";
import { useInvoice, type VendorInvoiceRecord } from "../data/invoices";
import { invoicePaper } from "../data/papers";
import { aboveZero } from "../data/subscription";
import { InvoiceLines, InvoiceTotals } from "../parts/InvoiceFigures";
import { InvoiceCredits, InvoicePayments } from "../parts/InvoiceSettled";
import { PaySection } from "../parts/PaySection";
import { useInvoiceWords } from "../parts/useInvoiceWords";
import { usePdfMenu } from "../parts/usePdfMenu";

/** One invoice of the vendor: what it is for, what was paid of it, and how to pay the rest. */
export function InvoiceScreen() {
  const { number } = useParams("number");
  const t = useT("syndics.subscription.invoice");
  const mobile = useT("mobile.subscription");
  const pdf = usePdfMenu();
  // Built from the number in the address and not from the loaded record, so it doesn't depend on
  // the read. The header button and the share row both run it.
  const share = () => pdf.open(t("pdfLabel", { number }), invoicePaper(number));
  const label = mobile("pdf", { title: t("pdfLabel", { number }) });
  return (
    <RecordScreen
      read={useInvoice(number)}
      title={(invoice) => invoice.number}
      notFound={mobile("invoiceNotFound")}
      header={() => [{ key: "invoice-pdf", icon: "share", label, run: share }]}
      busy={pdf.busy}
      testID="invoice"
    >
      {(invoice) => (
        <>
          <Head invoice={invoice} />
          <Section>
            <Row icon="share" title={mobile("pdfRow")} onPress={share} testID="invoice-share" />
          </Section>
          <Dates invoice={invoice} />
          <InvoiceLines invoice={invoice} />
          <InvoiceTotals invoice={invoice} />
          <InvoiceCredits invoice={invoice} openPdf={pdf.open} />
          <InvoicePayments invoice={invoice} openPdf={pdf.open} />
          <HowToPay invoice={invoice} />
        </>
      )}
    </RecordScreen>
  );
}

type Props = { invoice: VendorInvoiceRecord };

function Head({ invoice }: Props) {
  // The words for heading and status come from the same hook as in the list of invoices, so an
  // invoice is called the same in both places.
  const { heading, status } = useInvoiceWords();
  const money = useMoney();
  return (
    <HeroSlot>
      <HeroAmount
        align="center"
        label={heading(invoice)}
        amount={money.figure(invoice.total_incl_tax)}
        currency={money.currency}
        tone={invoice.is_overdue ? "destructive" : "default"}
        context={inLine(...status(invoice))}
      />
    </HeroSlot>
  );
}

/**
 * Either date may be missing, and its row then goes with it. Being overdue colours the due date
 * here just as it colours the amount in Head.
 */
function Dates({ invoice: { issue_date: issued, due_date: due, is_overdue } }: Props) {
  const t = useT("syndics.subscription.invoice");
  const mobile = useT("mobile.subscription");
  const date = useDate();
  return (
    <Section>
      {issued && <Row title={t("issued", { date: date(issued, "long") })} />}
      {due && (
        <Row
          title={mobile("due")}
          value={date(due, "long")}
          valueTone={is_overdue ? "destructive" : "secondary"}
          ltrValue={false}
        />
      )}
    </Section>
  );
}

/** As long as something is left to pay. The invoice's own number goes on the transfer. */
function HowToPay({ invoice: { number, amount_due, payment_instructions: pay } }: Props) {
  const t = useT("syndics.subscription.invoice.pay");
  // Both are needed: an invoice with 0 left shows nothing even if it carries instructions, and one
  // with 500 left shows nothing when it has none.
  if (!pay || !aboveZero(amount_due)) return null;
  // The three fields are picked by name, and the reference is then set to the invoice's number.
  // Passing pay on whole would leave it to the instructions what the payer is told to quote.
  const { bank_name, beneficiary, rib } = pay;
  return (
    <PaySection
      title={t("title")}
      footer={t("description")}
      pay={{ bank_name, beneficiary, rib, reference_to_quote: number }}
    />
  );
}
