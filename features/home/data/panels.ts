import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { DecimalString, IsoDay } from "@/core/format";
import { useReceivedToday } from "@/features/money/data/figures";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import type { PermissionRule } from "@/shell/permissions";

export interface OwedPanel {
  total_owed: DecimalString;
  units_owing: number;
  yearly_notices: {
    offered: boolean;
    year: number;
    units_with_notice: number;
    units_without_notice: number;
    active_units: number;
  };
}

export interface RemindersPanel {
  units_due_today: number;
}

export interface RepairsPanel {
  in_progress: number;
  urgent_in_progress: number;
}

export interface PotPanel {
  year: number;
  left: DecimalString;
  change_this_year: DecimalString;
  year_opening: DecimalString;
  paid_this_year: DecimalString;
  spent_this_year: DecimalString;
  warnings: { code: string; count?: number }[];
}

export interface AssemblyPanel {
  assembly: {
    id: string;
    title: string;
    date: IsoDay;
    time: string;
    place: string;
    /** 0 today, below that already past. */
    days_until: number;
    is_soon: boolean;
  } | null;
}

type Path =
  | "/dashboard/owed/"
  | "/dashboard/reminders/"
  | "/dashboard/pot/"
  | "/dashboard/next-assembly/"
  | "/repairs/summary/";

/** One panel of the home screen: asked for only by those who may see it, and never taken as fresh. */
function usePanel<Panel>(name: string, path: Path, rule: PermissionRule, staleTime = 0) {
  const can = useCan();
  const read = useQuery({
    queryKey: ["dashboard", name],
    queryFn: () => api.get<Panel>(path),
    enabled: can(rule),
    staleTime,
  });
  return permitted(read);
}

/** Fresh for a moment: the tab bar has just read it for its badge when the home screen opens. */
export const useRemindersPanel = () =>
  usePanel<RemindersPanel>("reminders", "/dashboard/reminders/", "reminders.see", 30_000);

const POT: PermissionRule = { code: "expenses.see", allBuildings: true };

/** Everything that the home screen shows of the residence, read side by side. */
export function useHomePanels() {
  return {
    payments: permitted(useReceivedToday()),
    owed: usePanel<OwedPanel>("owed", "/dashboard/owed/", "charges.see"),
    reminders: useRemindersPanel(),
    repairs: usePanel<RepairsPanel>("repairs", "/repairs/summary/", "repairs.see"),
    pot: usePanel<PotPanel>("pot", "/dashboard/pot/", POT),
    assembly: usePanel<AssemblyPanel>("next-assembly", "/dashboard/next-assembly/", "assemblies.see"),
  };
}

export type HomePanels = ReturnType<typeof useHomePanels>;
