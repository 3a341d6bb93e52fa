/*
 * Turns what is chosen in the report forms into the bodies that the server is sent. firstChoices
 * fills one flat set of choices shared by the form kinds, reportIssues looks for what is missing
 * or unreadable in it, and bodyOf picks the builder of the kind, which takes just the fields that
 * this kind uses. The yearly accounts have a smaller set of their own and go through yearlyBody,
 * but end in the same ReportPeriod. The builders report no mistakes themselves, so reportIssues
 * has to be asked before a body is built.
 */
import type { DecimalString, IsoDay, Language } from "@/core/format";
import { amountOf, isNoAmount } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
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
  /**
   * A text and not a boolean, as there are three answers: yes, no and left open.
   */
  livesAbroad: "" | "true" | "false";
  format: ReportFormat;
  language: Language;
};

export type ReportDraft = ReportChoices & { kind: FormKind };

export function firstChoices(today: IsoDay, language: Language): ReportChoices {
  // Cut from the text, so no time zone can shift it: "2026-08-09" gives "08", then 8, and so the
  // second half. Where no month can be read, 0 or NaN gives way to 1.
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

/**
 * The yearly accounts have a period too, but from YearlyChoices, so they give false here.
 */
export const hasPeriod = (kind: ReportKind): boolean => kind === "PAYMENTS" || kind === "EXPENSES";

type ReportPeriod =
  | { type: "DAY" | "WEEK"; date: IsoDay }
  | { type: "MONTH"; year: number; month: number }
  | { type: "HALF_YEAR"; year: number; half: Half }
  | { type: "YEAR"; year: number }
  | { type: "RANGE"; from: IsoDay; to: IsoDay };

/**
 * Takes only the fields of the chosen type, so days left over from a RANGE don't go out with a
 * MONTH. RANGE is the last resort: a type added to PERIOD_TYPES without a case of its own would
 * end up there.
 */
function periodOf({ periodType: type, date, year, month, half, from, to }: ReportChoices): ReportPeriod {
  if (type === "DAY" || type === "WEEK") return { type, date };
  if (type === "MONTH") return { type, year, month };
  if (type === "HALF_YEAR") return { type, year, half };
  return type === "YEAR" ? { type, year } : { type: "RANGE", from, to };
}

/**
 * Each field gets its message or false. Fields that the kind doesn't use are passed over: an empty
 * `from` is no issue for UNIT_BALANCES, even when the draft still says RANGE. A minimum of spaces
 * alone counts as left open.
 */
export function reportIssues(draft: ReportDraft, t: Words<"syndics.reports">): Issues<ReportDraft> {
  const { kind, periodType, from, to, minimumOwed } = draft;
  const isRange = hasPeriod(kind) && periodType === "RANGE";
  return {
    from: isRange && !from && t("dialog.rangeMissing"),
    to: isRange && !to && t("dialog.rangeMissing"),
    minimumOwed: kind === "UNPAID_UNITS" && isNoAmount(minimumOwed) && t("dialog.minimumWrong"),
  };
}

type Paper = { format: ReportFormat; language: Language };

/** What is asked for each kind, without what was left open: the server takes no empty id. */
export interface ReportBodies {
  PAYMENTS: Paper & {
    building_id?: string;
    period: ReportPeriod;
    method?: string;
    include_waiting: boolean;
    include_cancelled: boolean;
  };
  EXPENSES: Paper & {
    building_id?: string;
    period: ReportPeriod;
    category_id?: string;
    paid_from: ReportChoices["paidFrom"];
    include_payee_refunds: boolean;
    include_cancelled: boolean;
  };
  UNIT_BALANCES: Paper & {
    building_id?: string;
    as_of?: IsoDay;
    unit_type_id?: string;
    balance: ReportChoices["balance"];
    include_switched_off: boolean;
    ordering: ReportChoices["ordering"];
  };
  UNPAID_UNITS: Paper & {
    building_id?: string;
    as_of?: IsoDay;
    minimum_owed?: DecimalString;
    ordering: "reference" | "-owed";
  };
  OWNER_CONTACTS: Paper & {
    building_id?: string;
    kind?: string;
    main_contacts_only: boolean;
    lives_abroad?: boolean;
  };
  /**
   * No building_id, since these accounts are those of the whole residence.
   */
  YEARLY_ACCOUNTS: Paper & { period: ReportPeriod; include_owed: boolean };
}

const commonOf = ({ format, language, buildingId }: ReportChoices): Paper & { building_id?: string } => ({
  format,
  language,
  building_id: buildingId || undefined,
});

/**
 * The mapped type asks for a builder for each FormKind and ties it to the body of that kind. An
 * empty text becomes undefined on the way, so that no empty id is sent.
 */
const BODIES: { [Kind in FormKind]: (choices: ReportChoices) => ReportBodies[Kind] } = {
  PAYMENTS: (choices) => ({
    ...commonOf(choices),
    period: periodOf(choices),
    method: choices.method || undefined,
    include_waiting: choices.includeWaiting,
    include_cancelled: choices.includeCancelled,
  }),
  EXPENSES: (choices) => ({
    ...commonOf(choices),
    period: periodOf(choices),
    category_id: choices.categoryId || undefined,
    paid_from: choices.paidFrom,
    include_payee_refunds: choices.includeRefunds,
    include_cancelled: choices.includeCancelled,
  }),
  UNIT_BALANCES: (choices) => ({
    ...commonOf(choices),
    as_of: choices.asOf || undefined,
    unit_type_id: choices.unitTypeId || undefined,
    balance: choices.balance,
    include_switched_off: choices.includeSwitchedOff,
    ordering: choices.ordering,
  }),
  // The trim comes first so that spaces alone leave the minimum out, while "1 250,5" becomes
  // "1250.50". The ordering is shared with UNIT_BALANCES, but this body has no "building", which
  // therefore turns into "reference".
  UNPAID_UNITS: (choices) => ({
    ...commonOf(choices),
    as_of: choices.asOf || undefined,
    minimum_owed: (choices.minimumOwed.trim() && amountOf(choices.minimumOwed)) || undefined,
    ordering: choices.ordering === "-owed" ? "-owed" : "reference",
  }),
  // For lives_abroad the empty text is tested before the comparison, because false is a real
  // answer here: "false" gives false and "" gives undefined. A plain `|| undefined` at the end
  // would lose the false.
  OWNER_CONTACTS: (choices) => ({
    ...commonOf(choices),
    kind: choices.ownerKind || undefined,
    main_contacts_only: choices.mainContactsOnly,
    lives_abroad: choices.livesAbroad ? choices.livesAbroad === "true" : undefined,
  }),
};

export const bodyOf = <Kind extends FormKind>(kind: Kind, choices: ReportChoices): ReportBodies[Kind] =>
  BODIES[kind](choices);

/**
 * The halves are periods of their own here, where PERIOD_TYPES has one HALF_YEAR with the half
 * beside it. yearlyPeriod brings them together: H2 of 2025 becomes a HALF_YEAR with year 2025 and
 * half 2.
 */
export const YEARLY_PERIODS = ["YEAR", "H1", "H2", "RANGE"] as const;

export type YearlyChoices = {
  period: (typeof YEARLY_PERIODS)[number];
  year: number;
  from: IsoDay;
  to: IsoDay;
  includeOwed: boolean;
};

function yearlyPeriod({ period, year, from, to }: YearlyChoices): ReportPeriod {
  if (period === "YEAR") return { type: "YEAR", year };
  if (period === "RANGE") return { type: "RANGE", from, to };
  return { type: "HALF_YEAR", year, half: period === "H1" ? 1 : 2 };
}

export type YearlyDraft = YearlyChoices & Pick<ReportChoices, "format" | "language">;

export const yearlyBody = (
  choices: YearlyChoices,
  format: ReportFormat,
  language: Language,
): ReportBodies["YEARLY_ACCOUNTS"] => ({
  format,
  language,
  period: yearlyPeriod(choices),
  include_owed: choices.includeOwed,
});
