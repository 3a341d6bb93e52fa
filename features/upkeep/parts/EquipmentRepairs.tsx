/*
 * Lists the repairs of one machine as rows that open the repair when pressed, or shows one muted
 * row when there are none. Whoever may not see repairs gets nothing at all, so the row that
 * reports a new problem disappears with the section even if `report` was passed.
 */
import { useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { ReadSection } from "@/shell/kits/read";
import type { Move } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { Row } from "@/ui";
import { useEquipmentRepairs } from "../data/equipment";
import { RepairListRow } from "./RepairListRow";

/** The problems last reported on a machine. `report` notes another, for those who may. */
export function EquipmentRepairs({ machineId, report }: { machineId: string; report: Move | undefined }) {
  const t = useT("syndics.equipment.detail.repairs");
  const seesRepairs = useCan()("repairs.see");
  const repairs = useEquipmentRepairs(machineId);
  const { openRepair } = useWorkRecords();
  // This return stands below the hooks, because React needs the same hooks in the same order on
  // each render.
  if (!seesRepairs) return null;
  return (
    <ReadSection read={repairs} title={t("title")}>
      {({ results }) => (
        <>
          {results.map((row) => (
            <RepairListRow key={row.id} row={row} onPress={() => openRepair(row.id)} />
          ))}
          {!results.length && <Row title={t("empty")} titleTone="secondary" />}
          {report && <Row icon="add" title={report.label} onPress={report.run} testID="report-problem" />}
        </>
      )}
    </ReadSection>
  );
}
