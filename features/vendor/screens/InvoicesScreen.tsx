/*
 * Lists the invoices in the view the user has chosen, with what is due of them as a total above.
 * The chosen view is the one piece of state: it goes into the read, and the rows and the summary
 * both come back from there. A press on a row leads to the invoice by its number, inside the tab
 * the user is in.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { invoiceHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import type { Total } from "@/shell/kits/list/total";
import { Row, SegmentedControl } from "@/ui";
import {
  INVOICE_VIEWS,
  type InvoiceFigures,
  type InvoiceView,
  useInvoices,
  type VendorInvoice,
} from "../data/invoices";
import { aboveZero } from "../data/subscription";
import { useInvoiceWords } from "../parts/useInvoiceWords";

/** What the vendor has billed, and what of it is still to be paid. */
export function InvoicesScreen() {
  const t = useT("syndics.subscription.invoices");
  // Starts with all invoices. As long as the view is "all", noneInView is false, so the text about
  // no match is kept for a narrowed view.
  const [view, setView] = useState<InvoiceView>("all");
  const invoices = useInvoices(view);
  return (
    <ListFrame
      title={t("title")}
      list={invoices}
      rows={invoices.rows}
      keyOf={keyOf}
      renderRow={(invoice) => <InvoiceRow invoice={invoice} />}
      tools={
        <SegmentedControl
          value={view}
          onChange={setView}
          segments={INVOICE_VIEWS.map((key) => ({ key, label: t(`chips.${key}`) }))}
          testID="invoices-view"
        />
      }
      total={useTotal(invoices.summary)}
      noneInView={view !== "all" && { icon: "receipt", title: t("noMatch") }}
      firstUse={{ icon: "receipt", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={5}
      testID="invoices"
    />
  );
}

const keyOf = ({ number }: VendorInvoice) => number;

/**
 * Calls hooks, so the screen must run it on every render, also while the figures are still
 * undefined, and the early return has to stay below those hooks.
 */
function useTotal(figures: InvoiceFigures | undefined): Total | undefined {
  const t = useT("syndics.subscription.invoices.figures");
  const mobile = useT("mobile.subscription");
  const money = useMoney();
  // Without figures, or without an amount due in them, there is no total at all, rather than one
  // that says nothing.
  if (!figures?.amount_due) return undefined;
  const total = { label: t("due"), amount: figures.amount_due, ofResidence: true };
  const late = figures.overdue_amount;
  // With 1,200 due and 0 late the total keeps its plain tone and says that nothing is late. With
  // 300 of it late it turns destructive and names the 300.
  if (!aboveZero(late)) return { ...total, context: t("noLate") };
  return {
    ...total,
    tone: "destructive",
    context: mobile("overdueAmount", { amount: money.full(late) }),
  };
}

function InvoiceRow({ invoice }: { invoice: VendorInvoice }) {
  const t = useT("syndics.subscription.invoices");
  const mobile = useT("mobile.subscription");
  const { heading, status } = useInvoiceWords();
  const router = useRouter();
  const tab = useRecordTab();
  const money = useMoney();
  const date = useDate();
  // The total stands as the value and the rest as its note: an invoice of 1,200 with 300 to pay
  // shows both, and once it is paid in full the note is gone.
  const { number, due_date: due, amount_due: left } = invoice;
  return (
    <Row
      icon="receipt"
      title={heading(invoice)}
      // What is left stands beside the number; the rest has the width of the row.
      subtitle={[number, inLine(due && t("dueOn", { date: date(due) }), ...status(invoice))].join("\n")}
      value={money.full(invoice.total_incl_tax)}
      valueTone={invoice.is_overdue ? "destructive" : "default"}
      valueNote={aboveZero(left) ? mobile("left", { amount: money.full(left) }) : undefined}
      onPress={() => router.push(invoiceHref(tab, number))}
      testID={`invoice-${number}`}
    />
  );
}
