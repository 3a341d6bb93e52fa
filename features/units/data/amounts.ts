import { type UseQueryResult, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type DecimalString, type IsoInstant, parseMoneyInput } from "@/core/format";
import type { Again } from "@/shell/kits/again";

/** What a unit pays in a year, and whether that is an amount of its own or its type's. */
interface YearAmount {
  amount: DecimalString | null;
  source: string;
}

export interface OwnAmountChange {
  id: string;
  from_year: number;
  /** Missing where the unit goes back to the amount of its type. */
  amount: DecimalString | null;
  status: string;
  withdrawn_at: IsoInstant | null;
  note: string;
}

export interface UnitAmounts {
  this_year: YearAmount;
  next_year: YearAmount;
  changes: OwnAmountChange[];
}

/** What is paid from a year on. */
export interface AmountBody {
  amount: DecimalString;
  from_year: number;
  note: string;
}

/** Without an amount the unit follows its type. */
export type OwnAmountBody = Omit<AmountBody, "amount"> & { amount: DecimalString | null };

export const useUnitAmounts = (unitId: string) =>
  useQuery({
    queryKey: keys.unit.amounts(unitId),
    queryFn: () => api.get("/units/{unit_id}/amounts/", { path: { unit_id: unitId } }),
    enabled: !!unitId,
  });

type Decided = { changes: readonly (Omit<OwnAmountBody, "note"> & { state?: string; status?: string })[] };

/** As the amounts of a type say it, and those of a unit. */
const STANDING = ["IN_FORCE", "PLANNED", "ACTIVE"];

/**
 * Reads again what a new amount may replace. Where the same is decided already, that may be this form's own work, whose
 * answer was lost: there is nothing to look at first.
 */
export const decidedAgain =
  ({ data, refetch }: UseQueryResult<Decided>, sent: Omit<OwnAmountBody, "note">): Again =>
  async () => {
    const { data: now } = await refetch({ throwOnError: true });
    const isDecided = now?.changes.some(
      ({ from_year, amount, state, status = state }) =>
        from_year === sent.from_year && amount === sent.amount && STANDING.includes(status ?? ""),
    );
    return !data || now === data || !!isDecided;
  };

const YEARS_OFFERED = 5;

/** From which years a new amount may hold. The current one is taken, unless the residence still `waits` for its start. */
export const yearsOffered = (currentYear: number, waits = false): number[] =>
  Array.from({ length: YEARS_OFFERED }, (_, index) => currentYear + index + (waits ? 0 : 1));

/** Zero or more; null for whatever else was typed. */
export function yearlyAmountOf(text: string): DecimalString | null {
  const amount = parseMoneyInput(text);
  return amount?.startsWith("-") ? null : amount;
}
