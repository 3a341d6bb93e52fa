import type { IsoDay, IsoInstant, Language } from "@/core/format";
import type { useCan } from "@/shell/me";

/** A file that the server makes from what is recorded. */
export type ReportRecord = {
  id: string;
  /** One of `KINDS`, or one that this app does not know yet. */
  kind: string;
  /** QUEUED, RUNNING, READY, FAILED or EXPIRED. */
  status: string;
  format: string;
  language: string;
  requested_at: IsoInstant;
  /** Once it is ready. */
  file_id: string | null;
  job_id: string | null;
  error_code: string | null;
  row_count: number | null;
  /** Remarks on what was counted, in words. */
  warnings: readonly string[];
  /** Of a unit's statement. */
  unit: { reference: string } | null;
  /** What was asked, as the server understood it. */
  parameters: { period?: { from?: IsoDay | null; to?: IsoDay | null } | null; as_of?: IsoDay | null };
};

/** The order of the catalogue. */
const KINDS = [
  "PAYMENTS",
  "UNIT_BALANCES",
  "UNPAID_UNITS",
  "UNIT_STATEMENT",
  "EXPENSES",
  "YEARLY_ACCOUNTS",
  "OWNER_CONTACTS",
] as const;
export type ReportKind = (typeof KINDS)[number];

/** Those that the report form makes. */
export const FORM_KINDS = [
  "PAYMENTS",
  "UNIT_BALANCES",
  "UNPAID_UNITS",
  "EXPENSES",
  "OWNER_CONTACTS",
] as const;
export type FormKind = (typeof FORM_KINDS)[number];

/** How each kind is called in an address of the server. */
export const KIND_PATHS = {
  PAYMENTS: "payments",
  UNIT_BALANCES: "unit-balances",
  UNPAID_UNITS: "unpaid-units",
  UNIT_STATEMENT: "unit-statements",
  EXPENSES: "expenses",
  YEARLY_ACCOUNTS: "yearly-accounts",
  OWNER_CONTACTS: "owner-contacts",
} as const satisfies Record<ReportKind, string>;

/** The right to see what a kind is made of. */
export const KIND_CODES = {
  PAYMENTS: "payments.see",
  UNIT_BALANCES: "charges.see",
  UNPAID_UNITS: "charges.see",
  UNIT_STATEMENT: "charges.see",
  EXPENSES: "expenses.see",
  YEARLY_ACCOUNTS: "expenses.see",
  OWNER_CONTACTS: "owners.see",
} as const satisfies Record<ReportKind, string>;

const REPORT_STATUSES = ["QUEUED", "RUNNING", "READY", "FAILED", "EXPIRED"] as const;
export const REPORT_FORMATS = ["PDF", "XLSX"] as const;
export type ReportFormat = (typeof REPORT_FORMATS)[number];
export const REPORT_LANGUAGES: readonly Language[] = ["fr", "ar"];

/** Failures that have words of their own. */
const FAILURES = ["LOST", "PERMISSION_REVOKED", "RENDER_FAILED", "TIMEOUT", "TOO_LARGE"] as const;

const isIn =
  <Code extends string>(codes: readonly Code[]) =>
  (value: unknown): value is Code =>
    codes.some((code) => code === value);

export const isKind = isIn(KINDS);
export const isFormKind = isIn(FORM_KINDS);
export const isStatus = isIn(REPORT_STATUSES);
const isFailure = isIn(FAILURES);

/** The yearly accounts are those of the whole residence. */
export const kindsFor = (can: ReturnType<typeof useCan>, allBuildings: boolean): ReportKind[] =>
  KINDS.filter((kind) => can(KIND_CODES[kind]) && (kind !== "YEARLY_ACCOUNTS" || allBuildings));

export const isRunning = (report: Pick<ReportRecord, "status"> | null | undefined): boolean =>
  report?.status === "QUEUED" || report?.status === "RUNNING";

export const isReady = ({ status, file_id }: Pick<ReportRecord, "status" | "file_id">): boolean =>
  status === "READY" && !!file_id;

/** The kind to make once more, for a report that came to nothing or whose file is gone. */
export function kindToRemake(report: ReportRecord): ReportKind | null {
  const { kind } = report;
  if (isReady(report) || isRunning(report)) return null;
  return isFormKind(kind) || kind === "YEARLY_ACCOUNTS" ? kind : null;
}

export const failureKey = (code: string | null | undefined) => (isFailure(code) ? code : "other");

type PeriodWords = {
  range: (from: string, to: string) => string;
  upTo: (day: string) => string;
  asOf: (day: string) => string;
};

/** What time a listed report is about. */
export function periodWords(
  { parameters: { period, as_of } }: Pick<ReportRecord, "parameters">,
  date: (day: IsoDay) => string,
  words: PeriodWords,
): string {
  const { from, to } = period ?? {};
  if (from && to) return from === to ? date(from) : words.range(date(from), date(to));
  if (to) return words.upTo(date(to));
  return as_of ? words.asOf(date(as_of)) : "—";
}
