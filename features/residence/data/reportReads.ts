/*
 * Has reports made by the server and reads them back, along with two lists to choose from.
 * makeReport posts a body and gives the new record, which useFollowReport then takes: it reads the
 * record again while it is queued or running and adds the progress of its job.
 */
import { useQuery } from "@tanstack/react-query";
import { api, isForbidden, isGone } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useJob } from "@/shell/files";
import { everyPage } from "@/shell/kits/list/everyPage";
import { usePages } from "@/shell/kits/list/paged";
import { useFollowed } from "@/shell/kits/serverWork";
import type { ReportBodies } from "./reportChoices";
import { isKind, isRunning, KIND_PATHS, type ReportRecord } from "./reports";

type Sent<Kind extends keyof ReportBodies> = {
  body: ReportBodies[Kind];
  idempotencyKey: string;
  needs: "id";
};

/**
 * The mapped type pairs each address with the body of its kind, so the compiler refuses a body
 * meant for another one.
 */
const MAKE: { [Kind in keyof ReportBodies]: (sent: Sent<Kind>) => Promise<ReportRecord> } = {
  PAYMENTS: (sent) => api.post("/reports/payments/", sent),
  UNIT_BALANCES: (sent) => api.post("/reports/unit-balances/", sent),
  UNPAID_UNITS: (sent) => api.post("/reports/unpaid-units/", sent),
  EXPENSES: (sent) => api.post("/reports/expenses/", sent),
  OWNER_CONTACTS: (sent) => api.post("/reports/owner-contacts/", sent),
  YEARLY_ACCOUNTS: (sent) => api.post("/reports/yearly-accounts/", sent),
};

export const makeReport = <Kind extends keyof ReportBodies>(
  kind: Kind,
  body: ReportBodies[Kind],
  idempotencyKey: string,
): Promise<ReportRecord> => MAKE[kind]({ body, idempotencyKey, needs: "id" });

export const useRecentReports = () =>
  usePages(
    keys.reports.recent("all"),
    (page) => api.get("/reports/", { query: { ...page, page_size: 10 } }),
    {
      isWorking: isRunning,
    },
  );

/** One that can't be read any more will never be ready. */
function ended(report: ReportRecord, error: unknown): ReportRecord {
  // A report that is already finished keeps its status whatever the error. After an error that
  // isn't `isGone`, a running one still counts as running.
  if (!isRunning(report) || !isGone(error)) return report;
  return { ...report, status: "FAILED", error_code: isForbidden(error) ? "PERMISSION_REVOKED" : "LOST" };
}

/** A report that was asked for on this screen, with how far the server is. */
export function useFollowReport(asked: ReportRecord | null) {
  // Hooks have to run on every render, so a path is needed even when nothing was asked. PAYMENTS
  // then only fills the place: isRunning(null) is false, which leaves the read disabled.
  const segment = KIND_PATHS[isKind(asked?.kind) ? asked.kind : "PAYMENTS"];
  const work = useFollowed(
    keys.reports.one(asked?.id),
    () => api.get(`/reports/${segment}/{report_id}/`, { path: { report_id: asked?.id ?? "" } }),
    { enabled: isRunning(asked), isWorking: (answer) => isRunning(answer ?? asked) },
  );
  // Until there is an answer, the record that was passed in is shown.
  const read = work.data ?? asked;
  const report = read && ended(read, work.error);
  // Judged after `ended`, so a report that was lost no longer asks for its job.
  const job = useJob(isRunning(report) ? asked?.job_id : null);
  return { report, progress: isRunning(report) ? (job.data?.progress ?? null) : null };
}

export type FollowedReport = ReturnType<typeof useFollowReport>;

/** Also those that are no longer offered: money was spent on them. */
export const useReportCategories = (enabled: boolean) =>
  useQuery({
    queryKey: keys.reports.categories(),
    queryFn: async () => ({
      results: await everyPage((page) =>
        api.get("/expense-categories/", { query: { ...page, is_active__in: "true,false" } }),
      ),
    }),
    enabled,
  });

export const useUnitTypeChoices = (enabled: boolean) =>
  useQuery({
    queryKey: keys.reports.unitTypes(),
    queryFn: () => api.get("/unit-types/", { query: { page_size: 100 } }),
    enabled,
  });
