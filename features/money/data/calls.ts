/*
 * Ties the money requests of the API to the types of what is sent and what comes back. `Bodies`
 * and `Answers` are keyed by method and address, with placeholders such as `{payment_id}` left in,
 * just as the calls through `api` write them. The types themselves live beside the code that uses
 * them and are only gathered here. Nothing in it runs: imports and declarations alike are gone
 * once the types were checked.
 */
import type { PagedList } from "@/core/api";
import type { DecimalString, Language } from "@/core/format";
import type { CashItem, CashSummary } from "./cash";
import type { CollectionBody } from "./collectionDraft";
import type { CollectionAccount, CollectionCounts, CollectionRecord } from "./collections";
import type { ContributionPreview, ContributionRecord } from "./contributions";
import type { CashDeposit, DepositBody, DepositListItem, DepositTotals } from "./deposits";
import type { ContributionBody, PaymentBody } from "./draft";
import type { PaymentFigures, PaymentsPanel } from "./figures";
import type {
  CancellationPreview,
  CashedBody,
  ChequeTotals,
  PaymentListItem,
  PaymentRecord,
  ReceiverChoice,
  WaitingCheque,
} from "./payments";
import type { OpeningBody, OpeningCorrection, PotFigures, PotOpening } from "./pot";
import type { PaymentPreview } from "./preview";
import type { ReceiptListItem, ReceiptRecord } from "./receipts";
import type { RefundBody } from "./refundDraft";
import type { OwnerRefund, RefundPreview, RefundTotals } from "./refunds";

/**
 * Because of the imports this is a module, so the block adds to the interfaces of the named module
 * and doesn't declare a new one. The path has to lead to that module. A key that is already
 * declared elsewhere with another type is a compile error.
 */
declare module "@/core/api/answers" {
  // What a request carries. Each cancellation needs a reason, and only that of a payment may name
  // a bank fee as well. Cheques of payments and of contributions are marked as cashed with the
  // same body.
  interface Bodies {
    "POST /payments/": PaymentBody;
    "POST /payments/{payment_id}/cancel/": { reason: string; bank_fee?: DecimalString };
    "POST /payments/{payment_id}/mark-cashed/": CashedBody;

    "POST /cash-deposits/": DepositBody;
    "POST /cash-deposits/{deposit_id}/cancel/": { reason: string };

    "POST /collections/": CollectionBody;

    "POST /contributions/": ContributionBody;
    "POST /contributions/{contribution_id}/cancel/": { reason: string };
    "POST /contributions/{contribution_id}/mark-cashed/": CashedBody;

    "POST /refunds/": RefundBody;
    "POST /refunds/{refund_id}/cancel/": { reason: string };
    "POST /refunds/{refund_id}/paper/": { language: Language };

    "POST /pot/opening/": OpeningBody;
    "POST /pot/opening/correct/": OpeningCorrection;
  }
  // What a request brings back. The second type of a `PagedList`, where given, is for the figures
  // that come with the rows, as `CashSummary` does for the cash items. Cancelling a payment or
  // marking it as cashed answers with the same `PaymentRecord` as reading it, while the requests
  // for a receipt's document and a refund's paper answer with an id alone.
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
