/*
 * Shows units grouped by building, with a search, balance views and filters, and adds matching
 * owners as the last section. The settled search, the view and the filters go into useUnitRows,
 * whose rows, state and summary feed the list and the segments. useListActions supplies the menu
 * that useListTools works with, and the add button. MoreUnits renders the same screen with inMore
 * set, which gives it a title and leaves out the import entry.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { useT } from "@/core/messages";
import { type OwnerRow, useOwnersFound } from "@/features/owners/data/owners";
import { FoundOwnerRow } from "@/features/owners/parts/FoundOwnerRow";
import { UNIT_IMPORTS, unitFormHref, unitsExportHref, useUnitRecords } from "@/shell/addresses";
import { buildingTitle } from "@/shell/kits/buildingNames";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { IconButton, SegmentedControl } from "@/ui";
import { filterCount } from "../data/filters";
import {
  type BalanceSummary,
  groupByBuilding,
  type UnitListItem,
  type UnitView,
  useUnitRows,
} from "../data/unitRows";
import { AccountButton } from "../parts/AccountButton";
import { UnitRow, useUnitRowMoves } from "../parts/UnitRow";
import { useListTools } from "../parts/useListTools";

/** The units tab: every unit by building, and the owners that a search may have meant. */
export function UnitsScreen({ inMore = false }) {
  const t = useT("mobile.units");
  const filterWords = useT("mobile.setup.filter");
  const nav = useT("syndics.nav");

  const search = useSearch();
  const seesAccounts = useCan()("charges.see");
  const [view, setView] = useState<UnitView>("all");
  // The export opens with "all" only for the view "all" without a settled search; the view "owes"
  // makes it "some". This has to come before useListTools, which takes the list of actions.
  const actions = useListActions(inMore, view === "all" && !search.settled ? "all" : "some");
  const { filters, more, chips, dropdowns } = useListTools("units", actions.list);
  const units = useUnitRows({ search: search.settled, view, order: "reference", filters });
  const owners = useOwnersFound(search.settled);
  const movesOf = useUnitRowMoves();

  // This text is handed to groupByBuilding as the title of the group without a building and
  // compared with the titles afterwards. Both uses need the same constant, or that group would go
  // through buildingTitle like a real building.
  const noBuilding = t("noBuilding");
  const building = filterWords("building");
  // The owners section stays in the list with no rows until the units are ready and the owners
  // have results, so its place after the buildings doesn't change.
  const sections = [
    ...groupByBuilding(units.rows, noBuilding).map(({ title, ...section }) => ({
      ...section,
      title: title === noBuilding ? title : buildingTitle(title, building),
    })),
    // Owners wait for the units above them: rows that move under a finger open the wrong record.
    { key: "owners", title: t("owners"), data: (units.state === "ready" && owners.data?.results) || [] },
  ];

  return (
    <ListFrame<UnitListItem | OwnerRow>
      // The tab has the search field for a header.
      title={inMore ? nav("units") : undefined}
      tabStart={!inMore}
      list={units}
      sections={sections}
      keyOf={keyOf}
      renderRow={(item) =>
        isOwner(item) ? <FoundOwnerRow owner={item} /> : <UnitRow unit={item} {...movesOf(item)} />
      }
      onRefresh={() => {
        void units.refresh();
        // refetch in React Query runs even when a query is switched off, so without this check a
        // pull would ask for owners while that read is disabled.
        if (owners.isEnabled) void owners.refetch();
      }}
      search={{
        ...search,
        placeholder: t("search"),
        trailing: (
          <View style={{ flexDirection: "row" }}>
            {more && <IconButton icon={more.icon} label={more.label} onPress={more.run} testID="list-more" />}
            <AccountButton />
          </View>
        ),
      }}
      tools={
        <>
          {chips}
          {(units.summary || (seesAccounts && units.state === "loading")) && (
            <Views summary={units.summary} view={view} onChange={setView} dropdowns={dropdowns} />
          )}
        </>
      }
      noMatch={(query) => ({
        title: t("none", { query }),
        action: { label: t("clear"), onPress: () => search.setText("") },
      })}
      noneInView={(view !== "all" || filterCount(filters) > 0) && { icon: "units", title: t("noneView") }}
      ofBuildings
      firstUse={{ icon: "units", title: t("empty"), body: t("emptyBody") }}
      fab={actions.fab}
      testID="units"
    />
  );
}

/** The same list among the places of More, for those who have no units tab. */
export const MoreUnits = () => <UnitsScreen inMore />;

/**
 * Rows are told apart by the "units" property alone. A property of that name on UnitListItem would
 * send units to the owner's row and give them owner keys.
 */
const isOwner = (item: UnitListItem | OwnerRow): item is OwnerRow => "units" in item;
/**
 * The prefix keeps keys apart when a unit and an owner have the same id: id 7 gives "unit-7" and
 * "owner-7".
 */
const keyOf = (item: UnitListItem | OwnerRow) => `${isOwner(item) ? "owner" : "unit"}-${item.id}`;

/**
 * Adding needs units.create, importing needs it for all buildings and is left out under More, and
 * the export is listed without a check here. `shown` goes only into the export's address. Without
 * units.create `fab` is false, so the button and the menu entry disappear together.
 */
function useListActions(inMore: boolean, shown: "all" | "some") {
  const t = useT("mobile.setup.units");
  const can = useCan();
  const router = useRouter();
  const { tab } = useUnitRecords();
  const mayAdd = can("units.create");
  const add = () => router.push(unitFormHref(tab));
  const list = moves(
    mayAdd && { key: "add", label: t("add"), icon: "add", run: add },
    // The imports stand in the stack of the units tab.
    !inMore &&
      can({ code: "units.create", allBuildings: true }) && {
        key: "import",
        label: t("import"),
        icon: "upload",
        run: () => router.push(UNIT_IMPORTS),
      },
    { key: "export", label: t("export"), icon: "share", run: () => router.push(unitsExportHref(shown)) },
  );
  // Keeps "add" a literal type, where a plain object would widen it to string.
  const fab = {
    icon: "add",
    iconOnly: true,
    label: t("addShort"),
    onPress: add,
    testID: "add-unit",
  } as const;
  return { list, fab: mayAdd && fab };
}

/**
 * The summary comes from the list's own read, while the chosen view is state of UnitsScreen; this
 * part holds none itself.
 */
type ViewsProps = {
  /** Not there until the first page is. */
  summary: BalanceSummary | undefined;
  view: UnitView;
  onChange: (view: UnitView) => void;
  dropdowns: React.ReactNode;
};

function Views({ summary, view, onChange, dropdowns }: ViewsProps) {
  const t = useT("mobile.units");
  // Until the summary is there each segment shows "…" for its number. `??` replaces only a missing
  // count, so a real 0 is shown as 0.
  const counts = summary?.by_state;
  return (
    <SegmentedControl
      value={view}
      onChange={onChange}
      segments={[
        { key: "all", label: t("all", { count: counts?.all ?? "…" }) },
        { key: "owes", label: t("owing", { count: counts?.owes ?? "…" }) },
        { key: "zero", label: t("zero", { count: counts?.zero ?? "…" }) },
      ]}
      extra={dropdowns}
      testID="view"
    />
  );
}
