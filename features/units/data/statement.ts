import { api } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";
import { type Pace, poll } from "@/shell/kits/poll";
import { given } from "./given";

/** The server's work on the full statement of a unit. */
export interface UnitStatementReport {
  id: string;
  /** READY, FAILED, EXPIRED; anything else is still at work. */
  status: string;
  /** Once it is ready. */
  file_id?: string | null;
}

export class ReportFailed extends Error {
  override name = "ReportFailed";
  constructor(readonly status: string) {
    super(status);
  }
}

const REPORT_POLL_MS = 2000;
/** About two minutes: a statement takes seconds. */
const REPORT_POLL_TRIES = 60;

const isReady = ({ status, file_id }: UnitStatementReport) => status === "READY" && !!file_id;
const isOver = (report: UnitStatementReport) =>
  isReady(report) || report.status === "FAILED" || report.status === "EXPIRED";

/** Has the full statement of a unit made, and gives its file. */
export async function statementFileId(
  unitId: string,
  language: Language,
  period: { from?: IsoDay; to?: IsoDay },
  pace: Pace = { every: REPORT_POLL_MS, tries: REPORT_POLL_TRIES },
): Promise<string> {
  const asked = await api.post("/reports/unit-statements/", {
    body: { unit_id: unitId, format: "PDF", language, ...given(period) },
    needs: "id",
  });
  const read = () => api.get("/reports/unit-statements/{report_id}/", { path: { report_id: asked.id } });
  const report = isOver(asked) ? asked : await poll(read, isOver, pace);
  if (isReady(report) && report.file_id) return report.file_id;
  throw new ReportFailed(isOver(report) ? report.status : "TIMEOUT");
}
