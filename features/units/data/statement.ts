/*
 * Requests a PDF statement of one unit and gives the id of its file. The post's answer goes to the
 * second step, which polls by the report's id unless that answer is over already, and ends in a
 * file id or an error.
 */
import { api } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";
import type { ReportRecord } from "@/features/residence/data/reports";
import { making } from "@/shell/files";
import { filled } from "@/shell/kits/form/filled";
import { poll, tookTooLong } from "@/shell/kits/poll";

/** READY, FAILED, EXPIRED; anything else is still at work. */
type UnitStatementReport = Pick<ReportRecord, "status" | "file_id">;

export interface StatementBody {
  unit_id: string;
  format: "PDF";
  language: Language;
  from?: IsoDay;
  to?: IsoDay;
}

export class ReportFailed extends Error {
  override name = "ReportFailed";
  constructor(readonly status: string) {
    super(status);
  }
}

/** A statement takes seconds. */
const REPORT_WAIT_MS = 120_000;

/**
 * READY without a `file_id` counts as still at work, so polling goes on until the file can be
 * named.
 */
const isReady = ({ status, file_id }: UnitStatementReport) => status === "READY" && !!file_id;
const isOver = (report: UnitStatementReport) =>
  isReady(report) || report.status === "FAILED" || report.status === "EXPIRED";

const readReport = (id: string) =>
  api.get("/reports/unit-statements/{report_id}/", { path: { report_id: id } });

/** Has the full statement of a unit made, and gives its file. */
export const makingStatement = (unitId: string, language: Language, period: { from?: IsoDay; to?: IsoDay }) =>
  making(
    (idempotencyKey) =>
      api.post("/reports/unit-statements/", {
        body: { unit_id: unitId, format: "PDF", language, ...filled(period) },
        idempotencyKey,
        needs: "id",
      }),
    async (asked) => {
      const report = isOver(asked)
        ? asked
        : await poll(() => readReport(asked.id), isOver, { limit: REPORT_WAIT_MS });
      // Polling can end at its limit with a report that is still at work, which is told apart from
      // one that failed.
      if (!isOver(report)) throw tookTooLong();
      if (isReady(report) && report.file_id) return report.file_id;
      // What gets here is over but not ready: FAILED or EXPIRED, kept in `status` for the caller.
      throw new ReportFailed(report.status);
    },
  );
