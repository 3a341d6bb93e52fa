import { useT } from "@/core/messages";
import { NO_FILTERS, type UnitFilters, useUnitFilters } from "@/features/units/data/filters";
import { useOpenTab } from "@/shell/addresses";
import type { Move } from "@/shell/kits/record/moves";

/** Shows the list of units narrowed to one building or one type; no move where that would be empty. */
export function useSeeUnits() {
  const t = useT("mobile.setup.buildings");
  const openTab = useOpenTab();
  const set = useUnitFilters((state) => state.set);
  return (unitCount: number, only: Partial<UnitFilters>): Move | false =>
    unitCount > 0 && {
      key: "seeUnits",
      label: t("seeUnits"),
      icon: "units",
      run: () => {
        set("units", { ...NO_FILTERS, ...only });
        openTab("units");
      },
    };
}
