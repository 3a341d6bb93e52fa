import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type DecimalString, type IsoDay, parseMoneyInput } from "@/core/format";
import { add, isPositive, subtract, typedAmount } from "@/core/format/amounts";

/** How the account of a unit begins: with nothing, with one balance, or with the past year by year. */
export const OPENING_CREATION = ["NEW", "EXISTED", "HISTORY"] as const;
export type OpeningCreation = (typeof OPENING_CREATION)[number];

export const OPENING_HISTORY_MAX = 100;

export interface UnitOpening {
  creation: OpeningCreation;
  starting_value: DecimalString | null;
  /** The server still takes another opening. */
  changeable: boolean;
}

export type OpeningRowKind = "CHARGE" | "PAYMENT";

/** A charge or a payment from before the books began. */
export interface OpeningHistoryRow {
  id: string;
  kind: OpeningRowKind;
  year: number | null;
  date: IsoDay | null;
  amount: DecimalString;
  note: string;
}

export interface OpeningSummary {
  balance: DecimalString;
  charges_total: DecimalString;
  payments_total: DecimalString;
}

export const useOpeningHistory = (unitId: string) =>
  useQuery({
    queryKey: keys.unit.openingHistory(unitId),
    queryFn: () =>
      api.get("/units/{unit_id}/opening-history/", {
        path: { unit_id: unitId },
        query: { page_size: OPENING_HISTORY_MAX, include: "summary" },
      }),
    enabled: !!unitId,
    retry: false,
  });

/** A row of the opening while it is typed. */
export interface OpeningRowDraft {
  key: string;
  kind: OpeningRowKind;
  year: string;
  date: string;
  amount: string;
  note: string;
}

export const historyRowsOf = (rows: readonly OpeningHistoryRow[]): OpeningRowDraft[] =>
  rows.map(({ id, kind, year, date, amount, note }) => ({
    key: `entry-${id}`,
    kind,
    year: year === null ? "" : String(year),
    date: date ?? "",
    amount: typedAmount(amount),
    note,
  }));

let lastKey = 0;
function historyKey(): string {
  lastKey += 1;
  return `history-${lastKey}`;
}

const yearOf = (text: string): number | null => (/^\d{4}$/.test(text.trim()) ? Number(text) : null);

/** A new charge is for the year after the last one, as long as that year has begun. */
export function newHistoryRow(
  rows: readonly OpeningRowDraft[],
  kind: OpeningRowKind,
  latestYear: number,
): OpeningRowDraft {
  const last = rows.findLast((row) => row.kind === "CHARGE");
  const lastYear = last ? yearOf(last.year) : null;
  const year = lastYear === null ? latestYear : Math.min(lastYear + 1, latestYear);
  return {
    key: historyKey(),
    kind,
    year: kind === "CHARGE" ? String(year) : "",
    date: "",
    amount: "",
    note: "",
  };
}

/** What the rows come to: payments less charges. Rows without a proper amount count for nothing yet. */
export const historyBalance = (rows: readonly OpeningRowDraft[]): DecimalString =>
  rows.reduce((balance, { kind, amount }) => {
    const value = parseMoneyInput(amount);
    if (!isPositive(value)) return balance;
    return kind === "PAYMENT" ? add(balance, value) : subtract(balance, value);
  }, "0.00");

/** A charge has its year, a payment its date. */
interface OpeningRowBody {
  kind: OpeningRowKind;
  amount: DecimalString;
  year?: number | null;
  date?: IsoDay | null;
  note?: string;
}

/** How the account of a unit begins: with `starting_value` if it existed, with `opening_history` if that is told. */
export interface OpeningBody {
  creation: OpeningCreation;
  starting_value?: DecimalString | null;
  opening_history?: OpeningRowBody[];
}

export const historyBody = (rows: readonly OpeningRowDraft[]): OpeningRowBody[] =>
  rows.map(
    ({ kind, year, date, amount, note }): OpeningRowBody => ({
      kind,
      // An amount that can't be read goes out as it was typed: the server says what is wrong with it.
      amount: parseMoneyInput(amount) ?? amount.trim(),
      year: kind === "CHARGE" ? yearOf(year) : undefined,
      date: kind === "PAYMENT" ? date || null : undefined,
      note: note.trim() || undefined,
    }),
  );

export type StartSide = "owes" | "advance";

export function startingValueOf(side: StartSide, amount: string): DecimalString | null {
  const value = parseMoneyInput(amount);
  if (value === null || value.startsWith("-")) return null;
  return side === "owes" && value !== "0.00" ? `-${value}` : value;
}
