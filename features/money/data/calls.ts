import type { PagedList } from "@/core/api";
import type { CashItem, CashSummary } from "./cash";
import type { PaymentFigures, PaymentsPanel } from "./figures";
import type {
  CancellationPreview,
  ChequeTotals,
  PaymentListItem,
  PaymentRecord,
  ReceiverChoice,
  WaitingCheque,
} from "./payments";
import type { PaymentPreview } from "./preview";
import type { ReceiptListItem, ReceiptRecord } from "./receipts";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /payments/": PagedList<PaymentListItem>;
    "POST /payments/": PaymentRecord;
    "GET /payments/{payment_id}/": PaymentRecord;
    "POST /payments/{payment_id}/cancel/": PaymentRecord;
    "POST /payments/{payment_id}/mark-cashed/": PaymentRecord;
    "GET /payments/{payment_id}/cancellation-preview/": CancellationPreview;
    "GET /payments/preview/": PaymentPreview;
    "GET /payments/receivers/": PagedList<ReceiverChoice>;
    "GET /payments/figures/": PaymentFigures;
    "GET /dashboard/payments/": PaymentsPanel;
    "GET /waiting-cheques/": PagedList<WaitingCheque, ChequeTotals>;
    "GET /undeposited-cash/": PagedList<CashItem, CashSummary>;
    "GET /receipts/": PagedList<ReceiptListItem>;
    "GET /receipts/{receipt_id}/": ReceiptRecord;
    "GET /receipts/{receipt_id}/document/": { id: string };
  }
}
