import type { IsoDay } from "./days";
import { type Centimes, sum } from "./money";

export type LineKind = "YEAR" | "STARTING_VALUE" | "PAYMENT" | "CORRECTION" | "FEE" | "REFUND";

/** One movement of a unit's account: negative when the unit is charged. */
export interface Line {
  id: string;
  kind: LineKind;
  /** The year that a charge is for. */
  year: number | null;
  date: IsoDay;
  amount: Centimes;
  reason: string;
  /** The record behind it, such as the payment. */
  source: string | null;
  /** What a debt from before the books is made of, where it was told year by year. */
  years?: readonly YearOwed[];
}

export interface YearOwed {
  year: number;
  owed: Centimes;
}

/** The account of one unit. The balance always is the sum of the lines. */
export interface Ledger {
  lines: Line[];
  balance: Centimes;
}

export function post(ledger: Ledger, line: Line): void {
  ledger.lines.push(line);
  ledger.balance += line.amount;
}

/** Takes back what a record had moved. */
export function strike(ledger: Ledger, source: string): void {
  const kept = ledger.lines.filter((line) => line.source !== source);
  for (const line of ledger.lines) if (line.source === source) ledger.balance -= line.amount;
  ledger.lines = kept;
}

export const inOrder = ({ lines }: Ledger): Line[] =>
  [...lines].sort((one, other) => (one.date < other.date ? -1 : one.date > other.date ? 1 : 0));

/** At the end of a day. */
export const balanceOn = ({ lines }: Ledger, day: IsoDay): Centimes =>
  sum(lines, ({ date, amount }) => (date <= day ? amount : 0));

export interface OpenItem {
  line: Line;
  paid: Centimes;
  left: Centimes;
}

/** What is still to be paid: money pays the oldest debt first. */
export function openItems(ledger: Ledger): OpenItem[] {
  if (ledger.balance >= 0) return [];
  const lines = inOrder(ledger);
  let money = 0;
  for (const { amount } of lines) if (amount > 0) money += amount;
  const open: OpenItem[] = [];
  for (const line of lines.flatMap(byYear)) {
    if (line.amount >= 0) continue;
    const owed = -line.amount;
    const paid = Math.min(owed, money);
    money -= paid;
    if (paid < owed) open.push({ line, paid, left: owed - paid });
  }
  return open;
}

const byYear = (line: Line): Line[] =>
  line.years?.length
    ? line.years.map(({ year, owed }) => ({
        ...line,
        id: `${line.id}-${year}`,
        kind: "YEAR",
        year,
        date: `${year}-01-01`,
        amount: -owed,
      }))
    : [line];

export const unpaidYears = (ledger: Ledger): number[] =>
  openItems(ledger).flatMap(({ line }) => (line.year === null ? [] : [line.year]));

/** Since when a unit owes: a year, or a time before the books that nobody has put a year to. */
export function unpaidSince(ledger: Ledger): number | "BEFORE" | null {
  const oldest = openItems(ledger).find(({ line }) => line.year !== null || line.kind === "STARTING_VALUE");
  return oldest ? (oldest.line.year ?? "BEFORE") : null;
}
