/*
 * Turns one report record into a list row whose press depends on what is left of the report. A
 * ready report with a file opens a menu to share or print it, one that can be remade hands its
 * kind to `onRemake`, and any other row does nothing when pressed.
 */
import { inLine, numbered, useDate, useMoment, useT } from "@/core/messages";
import type { MadeFile } from "@/shell/files";
import { Row, showMenu } from "@/ui";
import {
  isKind,
  isReady,
  isStatus,
  kindToRemake,
  periodWords,
  type ReportKind,
  type ReportRecord,
} from "../data/reports";

type Props = {
  report: ReportRecord;
  /** Shares or prints its file. */
  files: Record<"share" | "print", (file: MadeFile) => unknown>;
  onRemake: (kind: ReportKind) => void;
};

/** A report that was asked for lately: its file, or the way to make it once more. */
export function ReportRow({ report, files, onRemake }: Props) {
  const t = useT("syndics.reports");
  const office = useT("mobile.office");
  const date = useDate();
  const moment = useMoment();
  // Kind and status may hold codes the app doesn't know; the guards then let the bare code show
  // instead of looking up a message that isn't there.
  const { id, kind, status, format, language, unit, file_id: fileId } = report;
  const name = isKind(kind) ? t(`kind.${kind}`) : kind;
  const remade = kindToRemake(report);
  const period = periodWords(report, (day) => date(day), {
    range: (from, to) => t("period.range", { from, to }),
    upTo: (day) => t("period.upTo", { day }),
    asOf: (day) => t("period.asOf", { day }),
  });
  const openFile = (file: string) => {
    const source = { kind: "file", id: file } as const;
    // Only a PDF can be printed, so for other formats this is false and the menu has sharing
    // alone.
    const toPrint = format === "PDF" && { label: office("print"), run: () => void files.print(source) };
    showMenu(
      name,
      [{ label: office("share"), run: () => void files.share(source) }, ...(toPrint ? [toPrint] : [])],
      office("cancel"),
    );
  };
  // The file comes first: remaking is offered on press only when there is no ready file to open.
  const press =
    isReady(report) && fileId ? () => openFile(fileId) : remade ? () => onRemake(remade) : undefined;
  return (
    <Row
      icon={format === "XLSX" ? "table" : "document"}
      title={unit?.reference ? inLine(name, numbered(t("recent.unit"), unit.reference)) : name}
      subtitle={inLine(
        period,
        t(format === "XLSX" ? "format.XLSX" : "format.PDF"),
        language.toUpperCase(),
        moment.full(report.requested_at),
      )}
      value={remade ? t("recent.again") : isStatus(status) ? t(`status.${status}`) : status}
      valueTone={
        isReady(report) ? "success" : status === "FAILED" ? "destructive" : remade ? "brand" : "secondary"
      }
      ltrValue={false}
      onPress={press}
      testID={`report-${id}`}
    />
  );
}
