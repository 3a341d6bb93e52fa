/*
 * Describes the vendor's invoices as rows and as full records, and reads them from the server. A
 * list is read page by page for one of four views, each translated into query parameters; a single
 * invoice is read by its number. The view and the number are part of the cache keys, so the
 * results are kept apart.
 */
import { useQuery } from "@tanstack/react-query";
import { api, type PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import type { CreditReason } from "./credits";
import type { PaymentInstructions, VendorPaymentMethod } from "./subscription";

/** An invoice of the vendor, as a row. */
export interface VendorInvoice {
  /** What it goes by everywhere; it holds slashes. */
  number: string;
  /** A one-off invoice, an adjustment; all others are of a period. */
  kind: "MANUAL" | "PRORATION" | "PERIOD";
  /**
   * Either end of the period can be null, so a row has to do without one.
   */
  period_start: IsoDay | null;
  period_end: IsoDay | null;
  status: "DRAFT" | "ISSUED" | "PARTIALLY_PAID" | "PAID" | "CREDITED";
  /**
   * Separate from `status`: being overdue is not one of its values, which is why the overdue view
   * filters by a parameter of its own.
   */
  is_overdue: boolean;
  due_date: IsoDay | null;
  total_incl_tax: DecimalString;
  /** What is left to pay. */
  amount_due: DecimalString;
}

export interface VendorInvoiceLine {
  description: string;
  unit_count: number | null;
  billable_units: number | null;
  quantity: number;
  unit_price_excl_tax: DecimalString;
  /** In percent. */
  vat_rate: number;
  amount_incl_tax: DecimalString;
}

/**
 * Extends the row, so whatever shows a `VendorInvoice` also takes a full record.
 */
export interface VendorInvoiceRecord extends VendorInvoice {
  issue_date: IsoDay | null;
  lines: VendorInvoiceLine[];
  total_excl_tax: DecimalString;
  total_vat: DecimalString;
  amount_paid: DecimalString;
  amount_credited: DecimalString;
  credit_notes: {
    number: string;
    issue_date: IsoDay;
    reason_code: CreditReason;
    total_incl_tax: DecimalString;
  }[];
  /** The payments that went to it. */
  allocations: {
    /**
     * A payment can come without a receipt number, so a receipt cannot be offered for every entry.
     */
    receipt_number: string | null;
    received_on: IsoDay;
    method: VendorPaymentMethod;
    amount: DecimalString;
  }[];
  payment_instructions: PaymentInstructions | null;
}

/**
 * Sums that arrive with the list, beside its rows; either may be null.
 */
export interface InvoiceFigures {
  amount_due: DecimalString | null;
  overdue_amount: DecimalString | null;
}

export type InvoiceList = PagedList<VendorInvoice, InvoiceFigures>;

export const INVOICE_VIEWS = ["all", "open", "overdue", "paid"] as const;

export type InvoiceView = (typeof INVOICE_VIEWS)[number];

/**
 * The `Record` over `InvoiceView` makes the compiler ask for a query whenever a view is added.
 * `open` joins two statuses with a comma, so a partly paid invoice is found there and not under
 * `paid`.
 */
const QUERIES: Record<InvoiceView, Readonly<Record<string, string>>> = {
  all: {},
  open: { status: "ISSUED,PARTIALLY_PAID" },
  overdue: { overdue: "true" },
  paid: { status: "PAID" },
};

const invoicesQuery = (view: InvoiceView) => QUERIES[view];

export const useInvoices = (view: InvoiceView) =>
  usePages(
    keys.subscription.invoices(view),
    (page) => api.get("/subscription/invoices/", { query: { ...page, ...invoicesQuery(view) } }),
    { keepSummary: true },
  );

export const useInvoice = (number: string) =>
  useQuery({
    queryKey: keys.subscription.invoice(number),
    // The number is given as a path parameter and not joined into the address by hand, because it
    // holds slashes. An empty number sends no request.
    queryFn: () => api.get("/subscription/invoices/{number}/", { path: { number } }),
    enabled: number !== "",
  });
