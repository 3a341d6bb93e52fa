import type { Choices, PagedList } from "@/core/api";
import type { ExpenseCategory } from "./categories";
import type { PayeeRow } from "./payeePicks";
import type { Payee, PayeeListItem, PayeePayments, PayeeSpending } from "./payees";
import type { SupplierRefund, SupplierRefundListItem, SupplierRefundTotals } from "./supplierRefunds";
import type { EmployerRow, Worker, WorkerJob, WorkerPayment, WorkersSummary } from "./workers";

/** What is known of something that was just named. */
type Named = { id: string; name: string };

declare module "@/core/api/answers" {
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
