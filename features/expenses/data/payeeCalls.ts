/*
 * Types the calls for suppliers, workers, their jobs, expense categories and supplier refunds.
 * Bodies says what a call sends and Answers what it returns, both keyed by method and path
 * template, so a key must match the path at the place of the call. Nothing here exists at run
 * time.
 */
import type { Choices, Named, PagedList } from "@/core/api";
import type { IsoDay } from "@/core/format";
import type { ExpenseCategory } from "./categories";
import type { NamesBody } from "./names";
import type { PayeeBody } from "./payeeDraft";
import type { PayeeRow } from "./payeePicks";
import type { Payee, PayeeListItem, PayeePayments, PayeeSpending } from "./payees";
import type { SupplierRefundBody } from "./supplierRefundDraft";
import type { SupplierRefund, SupplierRefundListItem, SupplierRefundTotals } from "./supplierRefunds";
import type { WorkerBody } from "./workerDraft";
import type { EmployerRow, Worker, WorkerJob, WorkerPayment, WorkersSummary } from "./workers";

/**
 * The imports above make this a module, so the block extends the API's own declarations. In a file
 * without imports or exports it would declare a module of that name instead.
 */
declare module "@/core/api/answers" {
  // A worker's end is set by a POST with a day and taken back by a PATCH with null.
  interface Bodies {
    /** A supplier may be added by the name alone. */
    "POST /payees/": PayeeBody | { name: string };
    "PATCH /payees/{payee_id}/": PayeeBody;

    "POST /workers/": WorkerBody;
    /** Who comes back to work is as before. */
    "PATCH /workers/{worker_id}/": WorkerBody | { ended_on: null };
    "POST /workers/{worker_id}/end/": { ended_on: IsoDay };
    "POST /worker-jobs/": NamesBody;
    "PATCH /worker-jobs/{job_id}/": NamesBody;

    "POST /expense-categories/": NamesBody;
    "PATCH /expense-categories/{category_id}/": NamesBody;

    "POST /payee-refunds/": SupplierRefundBody;
    "POST /payee-refunds/{refund_id}/cancel/": { reason: string };
  }
  // Creating or changing a supplier, worker, job or category returns just a Named, so the full
  // record has to come from a GET. A new refund comes back whole.
  interface Answers {
    "GET /payees/": PagedList<PayeeListItem>;
    "POST /payees/": Named;
    "GET /payees/choices/": PagedList<PayeeRow>;
    "GET /payees/spending/": PayeeSpending;
    "GET /payees/{payee_id}/": Payee;
    "PATCH /payees/{payee_id}/": Named;
    "GET /payees/{payee_id}/payments/": PayeePayments;

    "GET /employers/": PagedList<EmployerRow>;
    "GET /workers/": PagedList<Worker, WorkersSummary>;
    "POST /workers/": Named;
    "GET /workers/{worker_id}/": Worker;
    "PATCH /workers/{worker_id}/": Named;
    "GET /workers/{worker_id}/payments/": { results: WorkerPayment[] };
    "GET /worker-jobs/": Choices<WorkerJob>;
    "POST /worker-jobs/": Named;
    "PATCH /worker-jobs/{job_id}/": Named;

    "GET /expense-categories/": PagedList<ExpenseCategory>;
    "POST /expense-categories/": Named;
    "PATCH /expense-categories/{category_id}/": Named;

    "GET /payee-refunds/": PagedList<SupplierRefundListItem, SupplierRefundTotals>;
    "POST /payee-refunds/": SupplierRefund;
    "GET /payee-refunds/{refund_id}/": SupplierRefund;
  }
}
