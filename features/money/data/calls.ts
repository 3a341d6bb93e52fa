import type { PagedList } from "@/core/api";
import type { CashItem, CashSummary } from "./cash";
import type { CollectionAccount, CollectionCounts, CollectionRecord } from "./collections";
import type { ContributionPreview, ContributionRecord } from "./contributions";
import type { CashDeposit, DepositListItem, DepositTotals } from "./deposits";
import type { PaymentFigures, PaymentsPanel } from "./figures";
import type {
  CancellationPreview,
  ChequeTotals,
  PaymentListItem,
  PaymentRecord,
  ReceiverChoice,
  WaitingCheque,
} from "./payments";
import type { PotFigures, PotOpening } from "./pot";
import type { PaymentPreview } from "./preview";
import type { ReceiptListItem, ReceiptRecord } from "./receipts";
import type { OwnerRefund, RefundPreview, RefundTotals } from "./refunds";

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

    "GET /cash-deposits/": PagedList<DepositListItem, DepositTotals>;
    "POST /cash-deposits/": CashDeposit;
    "GET /cash-deposits/{deposit_id}/": CashDeposit;

    "GET /collections/": PagedList<CollectionRecord, CollectionCounts>;
    "POST /collections/": CollectionRecord;
    "GET /collections/accounts/": { accounts: (CollectionAccount & { collection: { id: string } })[] };
    "GET /collections/{collection_id}/": CollectionRecord;
    "GET /collections/{collection_id}/account/": CollectionAccount;

    "GET /contributions/": PagedList<ContributionRecord>;
    "POST /contributions/": ContributionRecord;
    "GET /contributions/preview/": ContributionPreview;

    "GET /refunds/": PagedList<OwnerRefund, RefundTotals>;
    "POST /refunds/": OwnerRefund;
    "GET /refunds/preview/": RefundPreview;
    "POST /refunds/{refund_id}/paper/": { id: string };

    "GET /pot/": PotFigures;
    "GET /pot/opening/": PotOpening;
  }
}
