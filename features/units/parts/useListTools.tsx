/*
 * Gathers the filters of one list of units with the controls that show or change them. Filters are
 * kept in a shared store under the list's key, so the screen that sets them and the list that
 * applies them read the same state. Chips, dropdowns and the filter button are all built from that
 * one value, and the chips and dropdowns write back through the same change function.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { filterHref } from "@/shell/addresses";
import { useBuildingOptions } from "@/shell/kits/buildings";
import { optionOf } from "@/shell/kits/form/options";
import { FilterChip, SetFilter } from "@/shell/kits/list/filters";
import { type Move, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { ChipRow } from "@/ui";
import { type FilterList, filterCount, type UnitFilters, useUnitFilters } from "../data/filters";
import { useUnitTypeChoices } from "../data/typeChoices";

/** The filters of one of the two lists of units, and everything that shows or changes them. */
export function useListTools(list: FilterList, actions: readonly Move[]) {
  const t = useT("mobile.setup.filter");
  const router = useRouter();
  const menuButton = useMenuButton();
  const can = useCan();
  const seesAccounts = can("charges.see");
  const filters = useUnitFilters((state) => state[list]);
  const set = useUnitFilters((state) => state.set);
  // The part is laid over the filters of this render and the whole set is written. Two calls from
  // the same render would therefore undo each other: the second still carries the old value of
  // what the first changed.
  const change = (part: Partial<UnitFilters>) => set(list, { ...filters, ...part });
  const count = filterCount(filters);

  const buildings = useBuildingOptions();
  // An empty list stands in until the types are loaded.
  const types = (useUnitTypeChoices(can("units.see")).data?.results ?? []).map(optionOf);
  // Gives undefined while the options are loading or when the id is not among them; the chip then
  // falls back to the general word, so the filter stays visible and can be cleared.
  const nameOf = (options: typeof types, id: string | null) => options.find(({ key }) => key === id)?.label;

  // The units tab shows building and type as dropdowns beside its views, which only those who see the accounts
  // have; the others see them here, so that no filter works in secret.
  const dropdowns = list === "units" && seesAccounts;
  // Entries that don't apply are false or null and are filtered out below. With dropdowns in use,
  // a chosen building and "OWES" give a single chip, the one for what is owed.
  const chips = [
    !dropdowns &&
      filters.building && {
        label: nameOf(buildings, filters.building) ?? t("building"),
        clear: () => change({ building: null }),
      },
    !dropdowns &&
      filters.unitType && {
        label: nameOf(types, filters.unitType) ?? t("type"),
        clear: () => change({ unitType: null }),
      },
    filters.owes !== "all" && {
      label: t(filters.owes === "OWES" ? "owesYes" : "owesNo"),
      // This filter is switched off by "all", where building and type use null.
      clear: () => change({ owes: "all" }),
    },
  ].filter((chip) => !!chip);

  const more = menuButton(t("more"), t("more"), actions);
  const filter: Move = {
    key: "filter",
    icon: "filter",
    label: count ? t("buttonCount", { count }) : t("button"),
    badge: count,
    run: () => router.push(filterHref(list)),
  };
  // The dropdowns are built whatever the list is; the flag above decides only about the chips. A
  // screen that shows the dropdowns under another condition would show a filter twice or not at
  // all.
  return {
    filters,
    more,
    buttons: moves(filter, more),
    chips: chips.length > 0 && (
      <ChipRow>
        {chips.map(({ label, clear }) => (
          <SetFilter key={label} label={label} onClear={clear} />
        ))}
      </ChipRow>
    ),
    dropdowns: (
      <>
        <FilterChip
          word={t("building")}
          all={t("allBuildings")}
          options={buildings}
          value={filters.building}
          onChange={(building) => change({ building })}
        />
        <FilterChip
          word={t("type")}
          all={t("allTypes")}
          options={types}
          value={filters.unitType}
          onChange={(unitType) => change({ unitType })}
        />
      </>
    ),
  };
}
