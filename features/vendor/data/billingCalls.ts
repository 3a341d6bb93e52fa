import type { FileAddress } from "@/shell/files";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /subscription/invoices/{number}/pdf/": FileAddress;
    "GET /subscription/credit-notes/{number}/pdf/": FileAddress;
    "GET /subscription/payments/{receipt_number}/receipt/": FileAddress;
    "GET /subscription/statement/pdf/": FileAddress;
  }
}
