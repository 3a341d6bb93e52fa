/*
 * Ties the addresses of the subscription and legal endpoints to the types of what they take and
 * answer. It holds types only and adds nothing at run time; the shapes themselves live beside the
 * code that reads them.
 */
import type { PagedList } from "@/core/api";
import type { FileAddress } from "@/shell/files";
import type { BillingBody, BillingDetails } from "./billing";
import type { VendorCreditNote, VendorPayment } from "./credits";
import type { InvoiceList, VendorInvoiceRecord } from "./invoices";
import type { VendorStatement } from "./statement";
import type { NoSubscription, SubscriptionSummary } from "./subscription";
import type { LegalDocument, SubProcessor } from "./terms";

/**
 * The imports above make this a module, which is what lets the block extend the existing
 * interfaces instead of declaring a new module.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "PATCH /subscription/billing-details/": BillingBody;
    "POST /legal/accept/": { document_id: string };
  }
  // A key is the method, a space and the path with its placeholders, and has to match the path
  // that a call passes, down to the last slash. The subscription may be answered by
  // `NoSubscription`, so readers have to tell the two apart.
  interface Answers {
    "GET /subscription/": SubscriptionSummary | NoSubscription;
    "GET /subscription/billing-details/": BillingDetails;
    "PATCH /subscription/billing-details/": BillingDetails;
    "GET /subscription/invoices/": InvoiceList;
    "GET /subscription/invoices/{number}/": VendorInvoiceRecord;
    "GET /subscription/invoices/{number}/pdf/": FileAddress;
    "GET /subscription/credit-notes/": PagedList<VendorCreditNote>;
    "GET /subscription/credit-notes/{number}/pdf/": FileAddress;
    "GET /subscription/payments/": PagedList<VendorPayment>;
    "GET /subscription/payments/{receipt_number}/receipt/": FileAddress;
    "GET /subscription/statement/": VendorStatement;
    "GET /subscription/statement/pdf/": FileAddress;
    "GET /legal/current/": { results: LegalDocument[] };
    "GET /legal/sub-processors/": { results: SubProcessor[] };
  }
}
