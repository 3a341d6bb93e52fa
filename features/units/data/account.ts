import { api } from "@/core/api";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/paged";

/** Where a unit stands with the residence. Negative is what it owes. */
export interface UnitAccount {
  unit: { id: string; reference: string };
  balance: DecimalString;
  as_of: IsoDay;
  amount_this_year: { amount: DecimalString | null };
  oldest_unpaid_year: number | null;
  main_contact: { name: string; phone: string | null } | null;
}

export const ACCOUNT_LINE_KIND = [
  "YEAR",
  "STARTING_VALUE",
  "PAYMENT",
  "CORRECTION",
  "FEE",
  "REFUND",
] as const;

/** One movement of an account. */
export interface AccountLine {
  id: string;
  /** One of ACCOUNT_LINE_KIND; a newer server may know more. */
  kind: string;
  year: number | null;
  date: IsoDay;
  receipt_number: string | null;
  reason: string;
  amount: DecimalString;
  balance_after: DecimalString;
}

export const useAccountLines = (unitId: string) =>
  usePages<AccountLine>(["unit", unitId, "lines"], (page) =>
    api.get("/units/{unit_id}/account/lines/", {
      path: { unit_id: unitId },
      query: { ...page, ordering: "-date" },
    }),
  );

export interface YearSection {
  key: string;
  title: string;
  data: AccountLine[];
}

/** Lines come newest first: each year of the account is one run of them. */
export function groupByYear(lines: readonly AccountLine[]): YearSection[] {
  const sections: YearSection[] = [];
  for (const line of lines) {
    const title = line.date.slice(0, 4);
    const last = sections.at(-1);
    if (last?.title === title) last.data.push(line);
    else sections.push({ key: title, title, data: [line] });
  }
  return sections;
}
