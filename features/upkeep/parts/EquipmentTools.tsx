/*
 * Draws the view switcher and three filter chips above a list of equipment. It holds no state: the
 * chosen values come in through `filters`, and each control hands back just its own key through
 * `onChange`. The counts come from `summary` by way of `viewCount`, except where the service
 * filter makes them unfit to show.
 */
import { useT } from "@/core/messages";
import { useBuildingOptions } from "@/shell/kits/buildings";
import { FilterChip } from "@/shell/kits/list/filters";
import { CountedViews } from "@/shell/kits/list/views";
import { useMe } from "@/shell/me";
import type { EquipmentSummary } from "../data/equipment";
import { EQUIPMENT_VIEWS, type EquipmentFilters, NO_BUILDING, viewCount } from "../data/equipmentFilters";
import { KINDS } from "../data/equipmentKinds";

/**
 * The search text is left out, so nothing here can read or overwrite it.
 */
type Chosen = Omit<EquipmentFilters, "search">;

/**
 * `onChange` gets one changed key at a time, such as { kind }, so the caller has to merge it into
 * the filters it holds.
 */
type Props = {
  filters: Chosen;
  onChange: (part: Partial<Chosen>) => void;
  summary: EquipmentSummary | undefined;
};

/** The states of upkeep with their counts, then the filters. */
export function EquipmentTools({ filters, onChange, summary }: Props) {
  const t = useT("syndics.equipment.list.filters");
  const kindWord = useT("syndics.equipment.kind");
  const viewName = useT("syndics.equipment.list.views");
  // While `me` is still undefined the choice for no building is absent, just as it is for those
  // without `all_buildings`.
  const { data: me } = useMe();
  // What serves the whole residence is seen by those who cover all of it.
  const buildings = useBuildingOptions(!!me?.all_buildings && { key: NO_BUILDING, label: t("noBuilding") });
  // A null count stands for no number: with `active` at "false" or "all", the view "all" shows
  // none, while the other views keep theirs.
  return (
    <CountedViews
      words={useT("mobile.upkeep.equipment")}
      views={EQUIPMENT_VIEWS.map((key) => ({
        key,
        label: viewName(key),
        // The server counts those in service only.
        count: key === "all" && filters.active ? null : viewCount(key, summary),
      }))}
      value={filters.view}
      onChange={(view) => onChange({ view })}
      extra={
        <>
          <FilterChip
            word={t("kind")}
            all={t("allKinds")}
            options={KINDS.map((key) => ({ key, label: kindWord(key) }))}
            value={filters.kind}
            onChange={(kind) => onChange({ kind })}
            testID="filter-kind"
          />
          <FilterChip
            word={t("building")}
            all={t("allBuildings")}
            options={buildings}
            value={filters.building}
            onChange={(building) => onChange({ building })}
            testID="filter-building"
          />
          <FilterChip
            word={t("active")}
            all={t("activeOnly")}
            idle={t("activeOnly")}
            options={[
              { key: "false", label: t("inactiveOnly") },
              { key: "all", label: t("everything") },
            ]}
            value={filters.active}
            onChange={(active) => onChange({ active })}
            testID="filter-active"
          />
        </>
      }
    />
  );
}
