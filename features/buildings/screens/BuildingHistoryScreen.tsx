/*
 * Reads a building's history to choose between the history section and an empty state, while the
 * section itself is given the record's kind and id, not the results read here.
 */
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { HistorySection, useRecordHistory } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { StateView } from "@/ui";

/** The latest things that happened to a building. */
export function BuildingHistoryScreen() {
  // The name travels with the route, so the title needs no read of the building; an empty one
  // falls back to the general title.
  const { id, name } = useParams("id", "name");
  const t = useT("mobile.setup.history");
  return (
    <RecordScreen
      read={useRecordHistory("buildings", id)}
      title={name || t("title")}
      testID="building-history"
    >
      {({ results }) =>
        results.length ? (
          <HistorySection record="buildings" id={id} title={t("title")} />
        ) : (
          <StateView icon="history" title={t("empty")} />
        )
      }
    </RecordScreen>
  );
}
