import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { sectionsOf } from "@/shell/kits/list/sections";
import type { UnitReference } from "./units";

/** Where a unit stands with the residence. Negative is what it owes. */
export interface UnitAccount {
  unit: UnitReference;
  balance: DecimalString;
  as_of: IsoDay;
  amount_this_year: { amount: DecimalString | null };
  oldest_unpaid_year: number | null;
  main_contact: { name: string; phone: string | null } | null;
}

/** One movement of an account. */
export interface AccountLine {
  id: string;
  /** YEAR, STARTING_VALUE, PAYMENT, CORRECTION, FEE or REFUND; a newer server may know more. */
  kind: string;
  year: number | null;
  date: IsoDay;
  receipt_number: string | null;
  reason: string;
  amount: DecimalString;
  balance_after: DecimalString;
}

export const useAccountLines = (unitId: string) =>
  usePages(keys.unit.lines(unitId), (page) =>
    api.get("/units/{unit_id}/account/lines/", {
      path: { unit_id: unitId },
      query: { ...page, ordering: "-date" },
    }),
  );

/** Lines come newest first: each year of the account is one run of them. */
export const groupByYear = (lines: readonly AccountLine[]) =>
  sectionsOf(lines, ({ date }) => date.slice(0, 4));
