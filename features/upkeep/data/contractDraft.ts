/*
 * Converts a contract between the record, the texts of a form and the request body. A draft starts
 * from emptyContract or contractDraftOf, contractIssues checks it and contractBody turns it into
 * what is sent. contractBody doesn't check anything itself, so it relies on a draft without
 * issues. resetsWarning looks at the changed fields of a body, not at the draft.
 */
import type { Named } from "@/core/api";
import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";
import { AMOUNT_PERIODS, type AmountPeriod, type Contract } from "./contracts";
import { wholeNumber } from "./wholeNumber";

/** The texts as typed; a missing day is empty. */
export type ContractDraft = {
  /**
   * Null while nobody is chosen, which contractIssues reports as missing.
   */
  payee: Named | null;
  title: string;
  reference: string;
  /** A building's id, or the whole residence. */
  building: string;
  startsOn: IsoDay;
  endsOn: IsoDay;
  autoRenews: boolean;
  /** Months of each renewal; kept while the contract doesn't renew itself, but not sent. */
  term: string;
  /** Days before the end. */
  notice: string;
  amount: string;
  period: AmountPeriod;
  note: string;
};

/**
 * The term and the period have defaults but don't go out by themselves: the term waits for
 * autoRenews, the period for an amount.
 */
export const emptyContract = (payee: ContractDraft["payee"] = null): ContractDraft => ({
  payee,
  title: "",
  reference: "",
  building: WHOLE_RESIDENCE,
  startsOn: "",
  endsOn: "",
  autoRenews: false,
  term: "12",
  notice: "",
  amount: "",
  period: "MONTHLY",
  note: "",
});

/**
 * `figure` writes the stored amount as the field shows it. A missing term becomes "12", so
 * switching renewal on starts from a valid number. The notice is compared with null, which keeps a
 * stored 0 as "0" instead of an empty field. A period that isn't in AMOUNT_PERIODS falls back to
 * MONTHLY.
 */
export function contractDraftOf(
  contract: Contract,
  figure: (amount: DecimalString) => string,
): ContractDraft {
  const {
    payee,
    building,
    renewal_term_months: term,
    notice_days: notice,
    expected_amount: amount,
  } = contract;
  return {
    payee: { id: payee.id, name: payee.name },
    title: contract.title,
    reference: contract.reference,
    building: building?.id ?? WHOLE_RESIDENCE,
    startsOn: contract.starts_on,
    endsOn: contract.ends_on ?? "",
    autoRenews: contract.auto_renews,
    term: String(term ?? 12),
    notice: notice === null ? "" : String(notice),
    amount: amount === null ? "" : figure(amount),
    period: AMOUNT_PERIODS.find((period) => period === contract.amount_period) ?? "MONTHLY",
    note: contract.note,
  };
}

/**
 * Both limits are allowed, and text that wholeNumber can't read fails: within 0 to 365, "365"
 * passes while "366" and "1.5" don't.
 */
const isWithin = (text: string, least: number, most: number): boolean => {
  const value = wholeNumber(text);
  return value !== null && value >= least && value <= most;
};

export function contractIssues(
  draft: ContractDraft,
  t: Words<"syndics.contracts.form">,
): Issues<ContractDraft> {
  // Days are compared as text, which works because ISO days sort by date: an end of "2025-01-01"
  // is refused for a start on that day. An end isn't blamed while the start is missing, and an
  // empty end is wrong only for a contract that renews itself.
  const { startsOn, endsOn, autoRenews, notice, term, amount } = draft;
  return {
    payee: !draft.payee && t("payeeMissing"),
    title: !draft.title.trim() && t("titleMissing"),
    startsOn: !startsOn && t("startMissing"),
    endsOn: endsOn ? !!startsOn && endsOn <= startsOn && t("endBeforeStart") : autoRenews && t("endMissing"),
    notice: !!notice.trim() && !isWithin(notice, 0, 365) && t("noticeBad"),
    term: autoRenews && !isWithin(term, 1, 60) && t("termBad"),
    amount: !!amount.trim() && !isPositive(amountOf(amount)) && t("amountBad"),
  };
}

export type ContractBody = {
  payee_id: string;
  title: string;
  reference: string;
  building_id: string | null;
  starts_on: IsoDay;
  ends_on: IsoDay | null;
  auto_renews: boolean;
  renewal_term_months: number | null;
  /**
   * Null means that no notice was given, while 0 is a notice of no days.
   */
  notice_days: number | null;
  expected_amount: DecimalString | null;
  amount_period: AmountPeriod | null;
  note: string;
};

export function contractBody(draft: ContractDraft): ContractBody {
  // A blank amount becomes null and takes the period with it, so MONTHLY left in the draft isn't
  // sent without a price.
  const amount = draft.amount.trim() ? amountOf(draft.amount) : null;
  return {
    payee_id: draft.payee?.id ?? "",
    title: draft.title.trim(),
    reference: draft.reference.trim(),
    building_id: draft.building === WHOLE_RESIDENCE ? null : draft.building,
    starts_on: draft.startsOn,
    ends_on: draft.endsOn || null,
    auto_renews: draft.autoRenews,
    renewal_term_months: draft.autoRenews ? wholeNumber(draft.term) : null,
    notice_days: wholeNumber(draft.notice),
    expected_amount: amount,
    amount_period: amount ? draft.period : null,
    note: draft.note.trim(),
  };
}

/**
 * resetsWarning tests whether a name is present, not its value, so a change to null such as {
 * ends_on: null } counts too.
 */
const WARNS: readonly (keyof ContractBody)[] = [
  "ends_on",
  "notice_days",
  "auto_renews",
  "renewal_term_months",
];

/** The day from which the staff are warned is worked out anew. */
export const resetsWarning = (changes: Partial<ContractBody>): boolean =>
  WARNS.some((name) => name in changes);
