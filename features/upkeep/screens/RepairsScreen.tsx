/*
 * Lists the residence's repairs by view and search text, and opens one of them or starts a new
 * report. The chosen view and the search make up one filters object, which goes both to the list
 * and to the counts beside the views. Choosing another view sets the state here, and both follow
 * from it.
 */
import { useState } from "react";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { CountedViews } from "@/shell/kits/list/views";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import {
  REPAIR_VIEWS,
  type RepairFilters,
  type RepairView,
  useRepairCounts,
  useRepairs,
} from "../data/repairFilters";
import { RepairListRow } from "../parts/RepairListRow";

/** The residence's problems, from the day they are reported until they are repaired. */
export function RepairsScreen() {
  const t = useT("mobile.repairs");
  const title = useT("syndics.nav")("repairs");
  const mayReport = useCan()("repairs.create");
  const { openRepair, reportProblem } = useWorkRecords();
  const [view, setView] = useState<RepairView>("inProgress");
  const search = useSearch();
  // Takes the settled search text, not the one in the field, which goes to the frame with the rest
  // of the search. The rows and the counts therefore change together and not with every key
  // pressed.
  const filters = { view, search: search.settled };
  const repairs = useRepairs(filters);
  // The title for an empty list depends on the view, so each view needs its own text under
  // "empty". The button for reporting is offered only to those who may create repairs.
  return (
    <ListFrame
      title={title}
      list={repairs}
      rows={repairs.rows}
      renderRow={(row) => <RepairListRow row={row} onPress={() => openRepair(row.id)} />}
      search={{ ...search, placeholder: t("search"), folded: true }}
      tools={<Views filters={filters} onChange={setView} />}
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon: "repair",
        title: t(`empty.${view}`),
      }}
      fab={mayReport && { icon: "add", label: t("report"), onPress: reportProblem, testID: "report-problem" }}
      onRefresh={useReadAgain(keys.repairs.of())}
      testID="repairs"
    />
  );
}

type ViewsProps = { filters: RepairFilters; onChange: (view: RepairView) => void };

function Views({ filters, onChange }: ViewsProps) {
  const t = useT("mobile.repairs");
  const counts = useRepairCounts(filters);
  // REPAIR_VIEWS sets the order. A view added there also needs a label under "view" and a count
  // under the same key.
  const views = REPAIR_VIEWS.map((key) => ({ key, label: t(`view.${key}`), count: counts[key] }));
  return <CountedViews words={t} views={views} value={filters.view} onChange={onChange} />;
}
