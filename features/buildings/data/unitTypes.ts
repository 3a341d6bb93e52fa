import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { usePreview } from "@/shell/kits/form/preview";
import { useCan, useMe } from "@/shell/me";

export interface UnitTypeRecord extends Named {
  name_ar: string;
  display_name: string;
  is_active: boolean;
  unit_count: number;
  amount_this_year: DecimalString | null;
  next_change: { from_year: number; amount: DecimalString | null } | null;
  /** Only on the record itself. A missing building stands for the units outside every building. */
  buildings?: { building: Named | null; unit_count: number }[];
}

export interface UnitTypeSummary {
  year: number;
  yearly_total: DecimalString;
  unit_count: number;
}

type AmountState = "IN_FORCE" | "PAST" | "PLANNED" | "WITHDRAWN";

/** A yearly amount and the years it holds for. */
export interface AmountChange {
  id: string;
  from_year: number;
  to_year: number | null;
  amount: DecimalString | null;
  state: AmountState;
  note: string;
}

export interface UnitTypeAmounts {
  current_year: number;
  amount_this_year: DecimalString | null;
  amount_next_year: DecimalString | null;
  units_following_default: number;
  units_with_own_amount: number;
  yearly_total_this_year: DecimalString;
  yearly_total_next_year: DecimalString;
  changes: AmountChange[];
}

/** What another yearly amount would come to. */
export interface AmountPreview {
  units_following_default: number;
  units_with_own_amount: number;
  from_year: number;
  yearly_total_before: DecimalString;
  yearly_total_after: DecimalString;
  replaces: boolean;
}

export const useUnitTypes = (active: boolean) =>
  useQuery({
    queryKey: keys.unitTypes.list(active),
    queryFn: () =>
      api.get("/unit-types/", {
        query: { include: "summary", is_active: active, page_size: 100 },
      }),
  });

export const useUnitType = (id: string) =>
  useQuery({
    queryKey: keys.unitType.of(id),
    queryFn: () => api.get("/unit-types/{unit_type_id}/", { path: { unit_type_id: id } }),
    enabled: !!id,
  });

export const useTypeAmounts = (id: string) =>
  useQuery({
    queryKey: keys.unitType.amounts(id),
    queryFn: () => api.get("/unit-types/{unit_type_id}/amounts/", { path: { unit_type_id: id } }),
    enabled: !!id,
  });

/** What a new amount will do, while it is typed. */
export const useAmountPreview = (id: string, amount: DecimalString | null, fromYear: number, sent: boolean) =>
  usePreview(amount === null ? null : { amount, from_year: fromYear }, {
    queryKey: keys.unitType.preview(id),
    read: (query, signal) =>
      api.get("/unit-types/{unit_type_id}/amounts/preview/", { path: { unit_type_id: id }, query, signal }),
    sent,
  });

/** The latest changes of yearly amounts, of all types. */
export const useAmountChanges = () =>
  useQuery({
    queryKey: keys.unitTypes.amountChanges(),
    queryFn: () =>
      api.get("/unit-types/amount-changes/", { query: { ordering: "-created_at", page_size: 10 } }),
  });

/** Amounts hold for the whole residence, and the vendor's support never decides them. */
export function useMaySetAmount(): boolean {
  const can = useCan();
  const { data: me } = useMe();
  return can({ code: "amounts.change", allBuildings: true }) && me?.is_support_session !== true;
}
