import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { type Key, keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { sound } from "@/core/guards";
import { useReceivedToday } from "@/features/money/data/figures";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { type PermissionRule, WHOLE_BOOKS } from "@/shell/permissions";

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

/** One panel of the home screen: asked for only by those who may see it, and never taken as fresh. */
function usePanel<Panel>(
  queryKey: Key,
  read: () => Promise<Panel>,
  rule: PermissionRule,
  more: { staleTime?: number; select?: (panel: Panel) => Panel } = {},
) {
  const can = useCan();
  return permitted(useQuery({ queryKey, queryFn: read, enabled: can(rule), staleTime: 0, ...more }));
}

const soundReminders = sound(({ units_due_today }: RemindersPanel) => typeof units_due_today === "number");

/** Fresh for a moment: the tab bar has just read it for its badge when the home screen opens. */
export const useRemindersPanel = () =>
  usePanel(keys.dashboard.reminders(), () => api.get("/dashboard/reminders/"), "reminders.see", {
    staleTime: 30_000,
    select: soundReminders,
  });

/** Everything that the home screen shows of the residence, read side by side. */
export function useHomePanels() {
  return {
    payments: permitted(useReceivedToday()),
    owed: usePanel(keys.dashboard.owed(), () => api.get("/dashboard/owed/"), "charges.see"),
    reminders: useRemindersPanel(),
    repairs: usePanel(keys.dashboard.repairs(), () => api.get("/repairs/summary/"), "repairs.see"),
    pot: usePanel(keys.dashboard.pot(), () => api.get("/dashboard/pot/"), WHOLE_BOOKS),
    assembly: usePanel(
      keys.dashboard.nextAssembly(),
      () => api.get("/dashboard/next-assembly/"),
      "assemblies.see",
    ),
  };
}

export type HomePanels = ReturnType<typeof useHomePanels>;
