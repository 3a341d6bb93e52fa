/*
 * Shows assemblies in two sections, upcoming before past, drawn by one list frame. useBoth merges
 * the two reads into a single state for the frame and hands their rows back separately. When one
 * read fails but there are rows to show, these stay on screen with a notice whose retry reads
 * again under the assemblies key.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { assemblyFormHref, assemblyHref, useRecordTab } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { PartlyLoaded } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { metrics, Text } from "@/ui";
import { usePastAssemblies, useUpcomingAssemblies } from "../data/assemblies";
import { AssemblyListRow } from "../parts/AssemblyListRow";

/** The residence's assemblies: those to come, then those that were held. */
export function AssembliesScreen() {
  const t = useT("syndics.assemblies.list");
  const title = useT("syndics.nav")("assemblies");
  const past = useT("mobile.assemblies")("past");
  const router = useRouter();
  const tab = useRecordTab();
  // The right has to hold for all buildings, so somebody who may create assemblies for some of
  // them gets no prepare button.
  const mayPrepare = useCan()({ code: "assemblies.create", allBuildings: true });
  const prepare = () => router.push(assemblyFormHref(tab));
  const readAgain = useReadAgain(keys.assemblies.of());
  const { list, upcoming, held } = useBoth();
  // Rows from either read are enough. With 2 upcoming and 0 held the sum is 2, so the closing note
  // appears and a failed read of the past ones is told in the head of the list.
  const hasRows = upcoming.length + held.length > 0;
  return (
    <ListFrame
      title={title}
      list={list}
      sections={[
        { key: "upcoming", title: t("upcoming"), data: upcoming },
        { key: "past", title: past, data: held },
      ]}
      renderRow={(row) => (
        <AssemblyListRow row={row} onPress={() => router.push(assemblyHref(tab, row.id))} />
      )}
      head={
        hasRows &&
        list.state === "failed" && <PartlyLoaded error={list.error} onRetry={() => void readAgain()} />
      }
      foot={
        hasRows && (
          <Text variant="footnote" tone="secondary" style={{ padding: metrics.screenMargin }}>
            {t("note")}
          </Text>
        )
      }
      firstUse={{
        icon: "event",
        title: t("empty.title"),
        body: t("empty.description"),
      }}
      explainFailure
      skeletons={4}
      fab={mayPrepare && { icon: "add", label: t("prepare"), onPress: prepare, testID: "prepare" }}
      onRefresh={() => void readAgain()}
      testID="assemblies"
    />
  );
}

/** Two reads, of which neither may pass for "there is none" while the other is still out or has failed. */
function useBoth() {
  // Passing through wholeList gives the upcoming read the state, error, refreshing and rows that
  // the merge below expects of both.
  const upcoming = wholeList(useUpcomingAssemblies());
  const past = usePastAssemblies();
  const of = (state: typeof past.state) => upcoming.state === state || past.state === state;
  // Loading outranks failed, and failed outranks ready. If upcoming is ready with no rows while
  // past is still loading, the whole counts as loading and not as empty; if past then fails, the
  // whole has failed. Fields not set here come from the past read, and when both have an error the
  // upcoming one is told.
  const list = {
    ...past,
    state: of("loading") ? ("loading" as const) : of("failed") ? ("failed" as const) : ("ready" as const),
    error: upcoming.error ?? past.error,
    refreshing: upcoming.refreshing || past.refreshing,
  };
  return { list, upcoming: upcoming.rows, held: past.rows };
}
