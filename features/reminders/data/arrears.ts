import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { isPositive } from "@/core/format/amounts";
import { usePages } from "@/shell/kits/list/paged";
import { useShown } from "@/shell/kits/list/recordInList";
import type { Read } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { searched } from "./search";

/** Units due for a reminder today, all that owe, and those that a waiting cheque will pay. */
export const ARREARS_VIEWS = ["today", "all", "covered"] as const;
export type ArrearsView = (typeof ARREARS_VIEWS)[number];

/** The first thing that a unit has not paid; a debt from before the books has no year. */
export type OldestUnpaid = { kind: string; year: number | null };

export type LastReminder = { given_on: IsoDay; method: string; recorded_by: string | null };

type Arrears = {
  /** Above zero when the unit owes, unlike its balance. */
  debt: DecimalString;
  /** By the residence's rule, as the server works it out. */
  due: boolean;
  next_due_on: IsoDay | null;
  oldest_unpaid: OldestUnpaid | null;
  unpaid_years: number;
  last_reminder: LastReminder | null;
};

/** A unit that owes, as the list shows it. */
export type ArrearsRow = Arrears & {
  unit: { id: string; reference: string; is_active: boolean };
  main_contact: { name: string; phone: string | null } | null;
  waiting_cheques_count: number;
  waiting_cheques_total: DecimalString;
};

/** The same whichever view is asked for. */
export type ArrearsSummary = {
  debt_due_today: DecimalString;
  units_due_today: number;
  total_debt: DecimalString;
  units_owing: number;
  active_units: number;
  units_covered: number;
};

type OpenItem = {
  kind: string;
  year: number | null;
  /** In the server's words. */
  label: string;
  date: IsoDay;
  owed: DecimalString;
  paid: DecimalString;
  left: DecimalString;
};

type WaitingCheque = {
  payment_id: string;
  bank: string | null;
  reference: string | null;
  received_on: IsoDay;
  cheque_date: IsoDay;
  amount: DecimalString;
};

/** All that is known of one unit when it is reminded. */
export type UnitArrears = Arrears & {
  unit: {
    id: string;
    reference: string;
    building: { name: string } | null;
    unit_type: string;
    floor: string;
    /** The reference of the unit that it belongs to, such as a cellar's apartment. */
    attached_to: string | null;
    is_active: boolean;
  };
  main_contact: {
    name: string;
    /** Whom to ask for in a company. */
    contact_person: string | null;
    phone: string | null;
    lives_abroad: boolean;
  } | null;
  due_reason: string | null;
  policy: { interval_days: number; minimum_debt: DecimalString };
  /** The day that all of this is true for. */
  as_of: IsoDay;
  reminder_count_total: number;
  reminders_this_year: number;
  open_items: OpenItem[];
  waiting_cheques: WaitingCheque[];
};

export const owes = (debt: DecimalString): boolean => isPositive(debt);

export const arrearsQuery = (view: ArrearsView, search: string) => ({
  ordering: "-debt",
  view: view === "today" ? undefined : "all",
  covered_by_waiting_cheques: view === "covered" ? "true" : undefined,
  search: searched(search),
});

export const useArrears = (view: ArrearsView, search: string) =>
  usePages(
    keys.reminders.arrears(view, search),
    (page) => api.get("/arrears/", { query: { ...page, ...arrearsQuery(view, search) } }),
    { enabled: useCan()("reminders.see"), staleTime: 0, keepSummary: true },
  );

export const useUnitArrears = (unitId: string) =>
  useQuery({
    queryKey: keys.reminders.unit(unitId),
    queryFn: () => api.get("/units/{unit_id}/arrears/", { path: { unit_id: unitId } }),
    enabled: !!unitId,
    staleTime: 0,
  });

/** The unit that a reminder is about, and what it owes. A list that has shown it tells both at once. */
export function useRemindedUnit(unitId: string): Read<Pick<ArrearsRow, "unit" | "debt">> {
  const shown = useShown<ArrearsRow>(keys.reminders.arrears(), ({ unit }) => unit.id === unitId);
  const read = useUnitArrears(unitId);
  return { ...read, data: read.data ?? shown };
}
