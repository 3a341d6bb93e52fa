/*
 * Reads a building's history to choose between the list of events and the empty state, and leaves
 * the drawing of the events to a part that gets only the record's kind and id.
 */
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useRecordHistory } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { StateView } from "@/ui";
import { RecordHistory } from "../parts/RecordHistory";

/** The latest things that happened to a building. */
export function BuildingHistoryScreen() {
  // The name comes with the address, not with the read; an empty one gives way to the general
  // title.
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
          <RecordHistory record="buildings" id={id} />
        ) : (
          <StateView icon="history" title={t("empty")} />
        )
      }
    </RecordScreen>
  );
}
