/*
 * Lists the recorded changes of one assembly. Paging is taken out of the frame's hands: the list
 * it gets has a loadMore that does nothing, while the foot of the screen offers a button for more
 * entries or, after a failed attempt, a retry.
 */
import { View, type ViewStyle } from "react-native";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { HistoryRow } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { PartlyLoaded } from "@/shell/kits/read";
import { Button, metrics, Section, spacing } from "@/ui";
import { useAssemblyHistory } from "../data/assemblyHistory";

/** Who changed what of an assembly, and when: what counts if it is ever disputed. */
export function AssemblyHistoryScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies.history");
  const meetings = useT("mobile.meetings");
  const history = useAssemblyHistory(id);
  // The foot needs the true paging values, so they are taken from history before the list given to
  // the frame overrides three of them. Failure is looked at first: with moreFailed set, the retry
  // replaces the button even if hasMore is true.
  const { hasMore, loadingMore, moreFailed, error, loadMore } = history;
  return (
    <ListFrame
      title={t("title")}
      // Older entries are read when they are asked for.
      list={{ ...history, moreFailed: false, loadingMore: false, loadMore: () => undefined }}
      rows={history.rows}
      renderRow={(entry) => <HistoryRow entry={entry} full />}
      foot={
        <>
          {moreFailed ? (
            <PartlyLoaded error={error} onRetry={loadMore} />
          ) : (
            hasMore && (
              <View style={BUTTON}>
                <Button
                  label={meetings("loadMore")}
                  variant="secondary"
                  busy={loadingMore}
                  onPress={loadMore}
                  testID="load-more"
                />
              </View>
            )
          )}
          <Section footer={t("description")} />
        </>
      }
      explainFailure
      firstUse={{ icon: "history", title: meetings("noHistory") }}
      testID="assembly-history"
    />
  );
}

const BUTTON: ViewStyle = { paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.md };
