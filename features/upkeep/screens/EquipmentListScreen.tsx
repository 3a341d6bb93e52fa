/*
 * Lists the shared machines with search, filters and a count of those in service. The filters and
 * the settled search are joined into one object for the list, whose summary feeds the tools and
 * the figure at the top. Machines are added through a button that appears only with the right
 * permission. An empty result offers to clear the filters, provided some are set.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { upkeepFormHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import type { Total } from "@/shell/kits/list/total";
import { useCan } from "@/shell/me";
import { Section } from "@/ui";
import type { EquipmentSummary } from "../data/equipment";
import { type EquipmentFilters, isFiltered, useEquipmentList } from "../data/equipmentFilters";
import { EquipmentListRow } from "../parts/EquipmentListRow";
import { EquipmentTools } from "../parts/EquipmentTools";

/**
 * Used both for the first state and for clearing, so the two cannot drift apart. The view is not
 * in it, which is why clearing leaves the view as it was.
 */
const ALL = { kind: null, building: null, active: null };

/** The machines that the residence shares, and which of them need looking after. */
export function EquipmentListScreen() {
  const t = useT("syndics.equipment.list");
  const title = useT("syndics.nav")("equipment");
  const router = useRouter();
  const tab = useRecordTab();
  const mayAdd = useCan()("equipment.create");
  const search = useSearch();
  const [chosen, setChosen] = useState<Omit<EquipmentFilters, "search">>({ view: "all", ...ALL });
  // Joined anew on each render; the search stays out of `chosen` because its own hook keeps the
  // text and settles it.
  const filters = { ...chosen, search: search.settled };
  const machines = useEquipmentList(filters);
  const inService = useInService(machines.summary);
  // The view is tested separately from the filters. With another view and no filter set, the list
  // counts as narrowed, yet there is nothing to clear and the action is left out.
  const isNarrowed = isFiltered(filters) || filters.view !== "all";
  const clear = () => {
    // Emptying the search is a step of its own, since resetting `chosen` does not reach it.
    search.setText("");
    setChosen({ ...chosen, ...ALL });
  };
  const none = {
    icon: "search",
    title: t("noMatch"),
    action: isFiltered(filters) ? { label: t("clearFilters"), onPress: clear } : undefined,
  } as const;
  // Passes the tab along, so that the form knows from which one it was opened.
  const add = () => router.push(upkeepFormHref("equipment", { tab }));
  // The count at the top shows for the full list only, because it describes all machines and not
  // the rows found. The note at the foot waits until the list is ready and no further rows are
  // being loaded.
  return (
    <ListFrame
      title={title}
      list={machines}
      rows={machines.rows}
      renderRow={(machine) => <EquipmentListRow machine={machine} />}
      search={{ ...search, placeholder: t("search.placeholder") }}
      tools={
        <EquipmentTools
          filters={chosen}
          onChange={(part) => setChosen({ ...chosen, ...part })}
          summary={machines.summary}
        />
      }
      total={!isNarrowed && (machines.state === "loading" ? "loading" : inService)}
      foot={machines.state === "ready" && !machines.loadingMore && <Section footer={t("note")} />}
      noMatch={() => none}
      noneInView={isNarrowed && none}
      ofBuildings
      firstUse={{
        icon: "equipment",
        title: t("empty.title"),
        body: t("empty.description"),
      }}
      fab={mayAdd && { icon: "add", label: t("add"), onPress: add, testID: "add-equipment" }}
      testID="equipment-list"
    />
  );
}

/** How many machines run, and how many of them wait for a visit. */
function useInService(summary: EquipmentSummary | undefined): Total | false {
  const t = useT("mobile.upkeep.equipment");
  const label = useT("syndics.equipment.list.figures")("active");
  // No summary means no figure, and the total is then left out altogether.
  if (!summary) return false;
  // Three of the states are named in the line under the figure. The figure itself is the summary's
  // own count of active machines and is not added up from them.
  const { OVERDUE: overdue, DUE_SOON: soon, UNSCHEDULED: unscheduled } = summary.count_by_state;
  return { label, amount: summary.active, context: t("states", { overdue, soon, unscheduled }) };
}
