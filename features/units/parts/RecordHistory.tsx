import { useT } from "@/core/messages";
import { HistorySection, type RecordKind } from "@/shell/files";

/** What happened to a unit, an owner, a building or a unit type. */
export function RecordHistory({ record, id }: { record: RecordKind; id: string }) {
  const t = useT("mobile.setup.history");
  return <HistorySection record={record} id={id} title={t("title")} />;
}
