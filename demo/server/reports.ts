import type { ReportRecord } from "@/features/residence/data/reports";
import { type Paper, XLSX } from "../papers/files";
import { paper } from "../papers/paper";
import { type Cell, xlsx } from "../papers/xlsx";
import type { IsoDay } from "../world/days";
import { now, part, type World } from "../world/world";
import { type Job, startJob } from "./jobs";

/** What a report holds. Amounts are decimal numbers, so that a workbook can count with them. */
export interface Content {
  title: string;
  rows: readonly (readonly Cell[])[];
  /** Totals and remarks, under the rows. */
  foot?: readonly (readonly Cell[])[];
  /** Its paper, where it has one of its own. */
  paper?: Paper;
}

export interface Report {
  job: Job;
  /** Whoever asked for it. */
  by: string;
  about: Pick<
    ReportRecord,
    "kind" | "format" | "language" | "requested_at" | "row_count" | "unit" | "parameters"
  >;
}

export const reportsOf = part("reports", (): Report[] => []);

type Asked = { kind: string; format: string; language: "fr" | "ar"; by: string; unit?: string } & {
  period?: { from?: IsoDay; to?: IsoDay };
  asOf?: IsoDay;
};

export function startReport(world: World, asked: Asked, content: Content): Report {
  const { kind, language, by, unit, period, asOf } = asked;
  const format = asked.format === "XLSX" ? "XLSX" : "PDF";
  const report: Report = {
    job: startJob(world, () => fileOf(world, format, language, content), { total: content.rows.length }),
    by,
    about: {
      kind,
      format,
      language,
      requested_at: now(world),
      row_count: content.rows.length,
      unit: unit ? { reference: unit } : null,
      parameters: { period, as_of: asOf },
    },
  };
  reportsOf(world).unshift(report);
  return report;
}

function fileOf(world: World, format: "PDF" | "XLSX", language: "fr" | "ar", content: Content): Paper {
  const { title, rows, foot = [] } = content;
  const lines = [...rows, [], ...foot];
  if (format === "PDF")
    return (
      content.paper ??
      paper(
        world,
        title,
        language,
        lines.map((line) => line.map(written).join("   ")),
      )
    );
  const name = `${title.replace(/[^\p{L}\p{N}]+/gu, "-")}-${language}.xlsx`;
  return { name, type: XLSX, bytes: () => xlsx([[title], ...lines], language === "ar") };
}

const written = (cell: Cell) => (typeof cell === "number" ? cell.toFixed(2).replace(".", ",") : cell);
