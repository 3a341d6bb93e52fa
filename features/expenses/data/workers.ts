import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import type { PaidExpense } from "./payees";

/** Somebody who works for the residence: employed by it, or sent by a company that it pays. */
export type Worker = Named & {
  phone: string | null;
  phone_secondary: string | null;
  job: Named;
  employer: "RESIDENCE" | "COMPANY";
  company: Named | null;
  /** For information: what is paid is an expense. */
  monthly_salary: DecimalString | null;
  started_on: IsoDay | null;
  ended_on: IsoDay | null;
  /** Nothing for the whole residence. */
  building: Named | null;
  note: string;
  is_current: boolean;
};

export type WorkersSummary = {
  monthly_total: DecimalString | null;
  current: number;
  employees: number;
  company_sent: number;
};

export type EmployerRow = Named & {
  contact_name: string;
  phone: string | null;
  current_workers: number;
  is_active: boolean;
};

export type WorkerJob = Named & {
  name_fr: string;
  name_ar: string;
  /** Those in post; the other count has those who have left too. */
  current_workers: number;
  workers_count: number;
  is_active: boolean;
};

export type WorkerPayment = PaidExpense & { reference: string };

export const useWorkers = (search: string) =>
  usePages(keys.workers.list(search), (page) =>
    api.get("/workers/", {
      query: { ...page, include: "summary", ordering: "name", search: search || undefined },
    }),
  );

export const useEmployers = (search: string, enabled = true) =>
  usePages(
    keys.workers.employers(search),
    (page) => api.get("/employers/", { query: { ...page, include: "summary", search: search || undefined } }),
    { enabled },
  );

/** What people do for the residence, in its own order; those no longer offered only where they are managed. */
export const useJobs = (activeOnly = false, enabled = true) =>
  useQuery({
    queryKey: keys.workers.jobs(activeOnly),
    queryFn: () =>
      api.get("/worker-jobs/", {
        query: { page_size: 100, ordering: "position", is_active: activeOnly ? "true" : undefined },
      }),
    enabled,
  });

export const useWorker = (id: string) =>
  useQuery({
    queryKey: keys.worker.of(id),
    queryFn: () => api.get("/workers/{worker_id}/", { path: { worker_id: id } }),
    enabled: !!id,
  });

/** The latest expenses in a worker's name. A company that sends somebody is paid itself. */
export function useWorkerPayments({ id, employer }: Worker) {
  const maySee = useCan()("expenses.see");
  return permitted(
    useQuery({
      queryKey: keys.worker.payments(id),
      queryFn: () =>
        api.get("/workers/{worker_id}/payments/", {
          path: { worker_id: id },
          query: { type: "EXPENSE", page_size: 25 },
        }),
      enabled: maySee && employer !== "COMPANY",
    }),
  );
}
