import { useT } from "@/core/messages";
import { HistorySection } from "@/shell/files";
import { type RecordKind, useRecordHistory } from "../data/history";

/** What happened to a unit, an owner, a building or a unit type. */
export function RecordHistory({ record, id }: { record: RecordKind; id: string }) {
  const t = useT("mobile.setup.history");
  return <HistorySection title={t("title")} entries={useRecordHistory(record, id).data?.results} />;
}
