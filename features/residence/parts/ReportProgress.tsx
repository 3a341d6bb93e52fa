/*
 * Shows one of three states of a requested report: running, failed with a retry button, or ready
 * with buttons to share and print. The checks run in that order, so whatever is neither running
 * nor ready with a file ends up as failed.
 */
import { useT } from "@/core/messages";
import { PaperButtons, useMadeFile } from "@/shell/files";
import { FootSummary } from "@/shell/kits/form";
import { Button } from "@/ui";
import type { FollowedReport } from "../data/reportReads";
import { failureKey, isReady, isRunning } from "../data/reports";

type Props = {
  followed: FollowedReport;
  /** Takes the failed report away, so that a new one can be asked for. */
  onRetry: () => void;
};

/** The foot of a form whose report was asked for: how far it is, then its file. */
export function ReportProgress({ followed: { report, progress }, onRetry }: Props) {
  const t = useT("syndics.reports");
  const office = useT("mobile.office");
  const { busy, share, print } = useMadeFile();
  if (!report) return null;
  if (isRunning(report)) {
    // This is falsy without progress or with a total of 0, and the filter below then drops the
    // line, so "0 of 0" is not shown.
    const counted = progress && progress.total > 0 && office("reports.progress", progress);
    const lines = [t("progress.running"), counted, t("progress.leave")].filter((line) => !!line);
    return <FootSummary tone="info" lines={lines.map(String)} testID="report-running" />;
  }
  // A report that claims to be ready but has no file id is shown as failed, since there would be
  // nothing to open.
  const { file_id: id, row_count: count } = report;
  if (!isReady(report) || !id)
    return (
      <>
        <FootSummary
          tone="destructive"
          lines={[t("progress.failed"), t(`failure.${failureKey(report.error_code)}`)]}
          testID="report-failed"
        />
        <Button variant="secondary" label={t("progress.retry")} onPress={onRetry} testID="report-retry" />
      </>
    );
  const file = { kind: "file", id } as const;
  // Only a null count omits the line; a report of 0 rows still says so.
  const rows = count === null ? [] : [t("progress.rows", { count, n: count })];
  return (
    <>
      <FootSummary tone="success" lines={[t("progress.ready"), ...rows]} testID="report-ready" />
      <PaperButtons
        share={{ label: office("share"), run: () => void share(file) }}
        print={report.format === "PDF" && { label: office("print"), run: () => void print(file) }}
        busy={busy}
      />
    </>
  );
}
