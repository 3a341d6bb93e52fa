import type { IsoDay, Language } from "@/core/format";
import { amountOf, isNoAmount } from "@/core/format/amounts";
import type { FormKind, ReportFormat, ReportKind } from "./reports";

export const PERIOD_TYPES = ["DAY", "WEEK", "MONTH", "HALF_YEAR", "YEAR", "RANGE"] as const;
type PeriodType = (typeof PERIOD_TYPES)[number];

export const HALVES = [1, 2] as const;
type Half = (typeof HALVES)[number];

export const PAID_FROM = ["ALL", "POT", "COLLECTION"] as const;
export const BALANCES = ["ALL", "OWING", "ADVANCE", "ZERO"] as const;
export const ORDERINGS = ["reference", "-owed", "building"] as const;

/** What can be chosen for a report, for all kinds together. An empty text leaves a choice open. */
export type ReportChoices = {
  periodType: PeriodType;
  date: IsoDay;
  year: number;
  month: number;
  half: Half;
  from: IsoDay;
  to: IsoDay;
  asOf: IsoDay;
  method: string;
  buildingId: string;
  categoryId: string;
  unitTypeId: string;
  paidFrom: (typeof PAID_FROM)[number];
  includeWaiting: boolean;
  includeCancelled: boolean;
  includeRefunds: boolean;
  balance: (typeof BALANCES)[number];
  includeSwitchedOff: boolean;
  ordering: (typeof ORDERINGS)[number];
  minimumOwed: string;
  ownerKind: string;
  mainContactsOnly: boolean;
  livesAbroad: "" | "true" | "false";
  format: ReportFormat;
  language: Language;
};

export type ReportDraft = ReportChoices & { kind: FormKind };

export function firstChoices(today: IsoDay, language: Language): ReportChoices {
  const month = Number(today.slice(5, 7)) || 1;
  return {
    periodType: "MONTH",
    date: today,
    year: Number(today.slice(0, 4)),
    month,
    half: month > 6 ? 2 : 1,
    from: "",
    to: "",
    asOf: today,
    method: "",
    buildingId: "",
    categoryId: "",
    unitTypeId: "",
    paidFrom: "ALL",
    includeWaiting: false,
    includeCancelled: false,
    includeRefunds: true,
    balance: "ALL",
    includeSwitchedOff: true,
    ordering: "reference",
    minimumOwed: "",
    ownerKind: "",
    mainContactsOnly: false,
    livesAbroad: "",
    format: "PDF",
    language,
  };
}

/** The year and the ten before it. */
export const yearChoices = (year: number): number[] => Array.from({ length: 11 }, (_, back) => year - back);

export const hasPeriod = (kind: ReportKind): boolean => kind === "PAYMENTS" || kind === "EXPENSES";

function periodOf({ periodType: type, date, year, month, half, from, to }: ReportChoices) {
  if (type === "DAY" || type === "WEEK") return { type, date };
  if (type === "MONTH") return { type, year, month };
  if (type === "HALF_YEAR") return { type, year, half };
  return type === "YEAR" ? { type, year } : { type: "RANGE", from, to };
}

export function reportIssues(kind: ReportKind, choices: ReportChoices): ("range" | "minimum")[] {
  const { periodType, from, to, minimumOwed } = choices;
  if (hasPeriod(kind)) return periodType === "RANGE" && !(from && to) ? ["range"] : [];
  return kind === "UNPAID_UNITS" && isNoAmount(minimumOwed) ? ["minimum"] : [];
}

/** Leaves out what was left open: the server takes no empty id. */
const chosen = (fields: Readonly<Record<string, string>>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== ""));

export function bodyOf(kind: FormKind, choices: ReportChoices): object {
  const { format, language, buildingId, asOf, ordering, minimumOwed, livesAbroad } = choices;
  const common = { format, language, ...chosen({ building_id: buildingId }) };
  switch (kind) {
    case "PAYMENTS":
      return {
        ...common,
        period: periodOf(choices),
        ...chosen({ method: choices.method }),
        include_waiting: choices.includeWaiting,
        include_cancelled: choices.includeCancelled,
      };
    case "EXPENSES":
      return {
        ...common,
        period: periodOf(choices),
        ...chosen({ category_id: choices.categoryId }),
        paid_from: choices.paidFrom,
        include_payee_refunds: choices.includeRefunds,
        include_cancelled: choices.includeCancelled,
      };
    case "UNIT_BALANCES":
      return {
        ...common,
        ...chosen({ as_of: asOf, unit_type_id: choices.unitTypeId }),
        balance: choices.balance,
        include_switched_off: choices.includeSwitchedOff,
        ordering,
      };
    case "UNPAID_UNITS":
      return {
        ...common,
        ...chosen({ as_of: asOf, minimum_owed: (minimumOwed.trim() && amountOf(minimumOwed)) || "" }),
        ordering: ordering === "-owed" ? "-owed" : "reference",
      };
    case "OWNER_CONTACTS":
      return {
        ...common,
        ...chosen({ kind: choices.ownerKind }),
        main_contacts_only: choices.mainContactsOnly,
        ...(livesAbroad && { lives_abroad: livesAbroad === "true" }),
      };
  }
}

export const YEARLY_PERIODS = ["YEAR", "H1", "H2", "RANGE"] as const;

export type YearlyChoices = {
  period: (typeof YEARLY_PERIODS)[number];
  year: number;
  from: IsoDay;
  to: IsoDay;
  includeOwed: boolean;
};

function yearlyPeriod({ period, year, from, to }: YearlyChoices) {
  if (period === "YEAR") return { type: "YEAR", year };
  if (period === "RANGE") return { type: "RANGE", from, to };
  return { type: "HALF_YEAR", year, half: period === "H1" ? 1 : 2 };
}

export type YearlyDraft = YearlyChoices & Pick<ReportChoices, "format" | "language">;

export const yearlyBody = (choices: YearlyChoices, format: ReportFormat, language: Language) => ({
  format,
  language,
  period: yearlyPeriod(choices),
  include_owed: choices.includeOwed,
});
