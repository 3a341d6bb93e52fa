/*
 * Supplies the heading and the status words of an invoice, with the translations fetched once for
 * all the invoices they are then applied to.
 */
import { useDate, useT } from "@/core/messages";
import type { VendorInvoice } from "../data/invoices";

/** What an invoice is for, and where it stands. */
export function useInvoiceWords() {
  const t = useT("syndics.subscription.invoices");
  const overdue = useT("syndics.subscription")("overdue");
  const statuses = useT("enums.invoiceStatus");
  const date = useDate();
  return {
    // A period needs both dates. Failing that, MANUAL and PRORATION have their own wording, and
    // any other kind uses that of PERIOD.
    heading: ({ kind, period_start: start, period_end: end }: VendorInvoice) =>
      start && end
        ? t("period", { start: date(start), end: date(end) })
        : t(kind === "MANUAL" || kind === "PRORATION" ? `kind.${kind}` : "kind.PERIOD"),
    /** For `inLine`. */
    status: ({ status, is_overdue }: VendorInvoice) => [statuses(status), is_overdue && overdue],
  };
}
