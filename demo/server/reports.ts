import type { Language } from "@/core/format";
import type { ReportRecord } from "@/features/residence/data/reports";
import { type Paper, XLSX } from "../papers/files";
import { paper, printed } from "../papers/paper";
import { type Cell, xlsx } from "../papers/xlsx";
import type { IsoDay } from "../world/days";
import type { Words } from "../world/words";
import { now, part } from "../world/world";
import type { Call } from "./calls";
import { choice, read, required } from "./fields";
import { type Job, readJob, startJob } from "./jobs";
import { notFound } from "./refusal";

/** What a report holds. Amounts are decimal numbers, so that a workbook can count with them. */
export interface Content {
  title: string;
  /** Titles of the columns. */
  head?: readonly string[];
  rows: readonly (readonly Cell[])[];
  /** Totals and remarks, under the rows. */
  foot?: readonly (readonly Cell[])[];
}

/** Picks the words of the language that a file is made in. */
export type Say = ((words: Words) => string) & { language: Language };

type Kind = ReportRecord["kind"];

interface Report {
  job: Job;
  /** Whoever asked for it. */
  by: string;
  about: Pick<
    ReportRecord,
    "kind" | "format" | "language" | "requested_at" | "row_count" | "unit" | "parameters" | "warnings"
  >;
}

const reportsOf = part("reports", (): Report[] => []);

export const ownReports = ({ world, session }: Call) =>
  reportsOf(world).filter(({ by }) => by === session.account.email);

function recordOf(
  { job: { id }, about }: Report,
  { status, file }: Pick<Job, "status" | "file">,
): ReportRecord {
  const isDone = status === "SUCCEEDED";
  return {
    ...about,
    id,
    status: isDone ? "READY" : status,
    file_id: file?.id ?? null,
    job_id: id,
    error_code: null,
    row_count: isDone ? about.row_count : null,
  };
}

/** Every read finds the work one step further. */
export const reportRecord = ({ world }: Pick<Call, "world">, report: Report): ReportRecord =>
  recordOf(report, readJob(world, report.job.id));

export function reportIn(call: Call, kind: Kind, id: string): ReportRecord {
  const report = ownReports(call).find(({ job, about }) => job.id === id && about.kind === kind);
  if (!report) throw notFound();
  return reportRecord(call, report);
}

type Asked = {
  period?: { from?: IsoDay; to?: IsoDay };
  asOf?: IsoDay;
  unit?: string;
  /** Its printed form, where that is more than a list. */
  paper?: (language: Language) => Paper;
  /** What is to be known before the figures are trusted. */
  warnings?: readonly Words[];
};

/** Begins a report of what is recorded now, in the format and the language that the body asks for. */
export function startReport(
  call: Call<string, "format" | "language">,
  kind: Kind,
  { period, asOf, unit, paper: own, warnings = [] }: Asked,
  write: (say: Say) => Content,
): ReportRecord {
  const { world, body, session, language: spoken } = call;
  const { format, language } = read(body, {
    format: required(choice(["PDF", "XLSX"])),
    language: required(choice(["fr", "ar"])),
  });
  const content = write(sayIn(language));
  const file = () =>
    format === "XLSX"
      ? workbook(content, language)
      : (own?.(language) ?? paper(world, content.title, language, printed(linesOf(content), language)));
  const report: Report = {
    job: startJob(call, file, { total: content.rows.length }),
    by: session.account.email,
    about: {
      kind,
      format,
      language,
      requested_at: now(world),
      row_count: content.rows.length,
      unit: unit ? { reference: unit } : null,
      parameters: { period, as_of: asOf },
      warnings: warnings.map((words) => words[spoken]),
    },
  };
  reportsOf(world).unshift(report);
  return recordOf(report, report.job);
}

const sayIn = (language: Language): Say => Object.assign((words: Words) => words[language], { language });

const linesOf = ({ head = [], rows, foot = [] }: Content) => [head, ...rows, [], ...foot];

function workbook(content: Content, language: Language): Paper {
  const name = `${content.title.replace(/[^\p{L}\p{N}]+/gu, "-")}-${language}.xlsx`;
  return {
    name,
    type: XLSX,
    bytes: () => xlsx([[content.title], ...linesOf(content)], language === "ar"),
  };
}
