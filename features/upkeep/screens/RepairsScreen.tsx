import { useState } from "react";
import { useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/search";
import { CountedViews } from "@/shell/kits/views";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import type { RepairListItem } from "../data/repairs";
import { REPAIR_VIEWS, type RepairView, useRepairCounts, useRepairs } from "../data/repairViews";
import { RepairListRow } from "../parts/RepairListRow";

/** The residence's problems, from the day they are reported until they are repaired. */
export function RepairsScreen() {
  const t = useT("mobile.repairs");
  const title = useT("syndics.nav")("repairs");
  const mayReport = useCan()("repairs.create");
  const { openRepair, reportProblem } = useWorkRecords();
  const [view, setView] = useState<RepairView>("inProgress");
  const search = useSearch();
  const repairs = useRepairs(view, search.settled);
  return (
    <ListFrame
      title={title}
      list={repairs}
      rows={repairs.rows}
      keyOf={keyOf}
      renderRow={(row) => <RepairListRow row={row} onPress={() => openRepair(row.id)} />}
      search={{ ...search, placeholder: t("search"), folded: true }}
      tools={<Views view={view} onChange={setView} search={search.settled} />}
      noMatch={(query) => ({ title: t("none", { query }) })}
      firstUse={{
        icon: "repair",
        title: t(`empty.${view}`),
      }}
      fab={mayReport && { icon: "add", label: t("report"), onPress: reportProblem, testID: "report-problem" }}
      onRefresh={useReadAgain(["repairs"])}
      testID="repairs"
    />
  );
}

const keyOf = ({ id }: RepairListItem) => id;

type ViewsProps = { view: RepairView; onChange: (view: RepairView) => void; search: string };

function Views({ view, onChange, search }: ViewsProps) {
  const t = useT("mobile.repairs");
  const counts = useRepairCounts(search);
  const views = REPAIR_VIEWS.map((key) => ({ key, label: t(`view.${key}`), count: counts[key] }));
  return <CountedViews words={t} views={views} value={view} onChange={onChange} />;
}
