/*
 * Shows one assembly as a series of parts fed by the same record, from outdated invitations and
 * facts through steps and agenda to papers, decisions and signed minutes. A single write object,
 * made in AssemblyScreen, serves both the agenda and the moves of the header menu. What the menu
 * offers depends on the user's rights.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { inLine, useT } from "@/core/messages";
import { assemblyFormHref, useGoBack, useParams, useRecordTab } from "@/shell/addresses";
import { RecordHead, RecordScreen } from "@/shell/kits/record";
import { type Move, moves, useMenuButton } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Joined, metrics, Text } from "@/ui";
import { type Assembly, useAssembly } from "../data/assemblies";
import { Agenda } from "../parts/Agenda";
import { AssemblyFacts } from "../parts/AssemblyFacts";
import { CurrentPapers, DecisionsTaken, SignedMinutes } from "../parts/AssemblyOutcome";
import { AssemblySteps } from "../parts/AssemblySteps";
import { OutdatedInvitations } from "../parts/OutdatedInvitations";
import { type AssemblyWrite, useAssemblyWrite } from "../parts/useAssemblyWrite";
import { useWhen } from "../parts/useWhen";

/** One assembly: what is known of it, the steps that lead to it, and what it left behind. */
export function AssemblyScreen() {
  const { id } = useParams("id");
  const more = useT("syndics.assemblies.frame")("more");
  const menuButton = useMenuButton();
  // Held at the top and passed down so that busy, which goes to RecordScreen, covers a write from
  // the agenda as well as one from the menu.
  const write = useAssemblyWrite();
  const movesOf = useAssemblyMoves(write);
  return (
    <RecordScreen
      read={useAssembly(id)}
      title={({ title }) => title}
      notFound={useT("mobile.assemblies")("notFound")}
      header={(assembly) => moves(menuButton(more, assembly.title, movesOf(assembly)))}
      busy={write.busy}
      onRefresh={useReadAgain(keys.assembly.of(id))}
      testID="assembly"
    >
      {(assembly) => <AssemblyRecord assembly={assembly} write={write} />}
    </RecordScreen>
  );
}

type Props = { assembly: Assembly };

/**
 * Of the parts below, Agenda is the one that receives write; the others take just the assembly.
 */
function AssemblyRecord({ assembly, write }: Props & { write: AssemblyWrite }) {
  const t = useT("syndics.assemblies");
  return (
    <>
      <OutdatedInvitations assembly={assembly} />
      <Head assembly={assembly} />
      <AssemblyFacts assembly={assembly} />
      <AssemblySteps assembly={assembly} />
      <Agenda assembly={assembly} write={write} />
      <CurrentPapers assembly={assembly} />
      <DecisionsTaken assembly={assembly} />
      <SignedMinutes assembly={assembly} />
      <Text variant="footnote" tone="secondary" style={{ padding: metrics.screenMargin }}>
        {t("list.note")}
      </Text>
    </>
  );
}

function Head({ assembly }: Props) {
  const t = useT("syndics.assemblies");
  const when = useWhen();
  // Without minutes inLine gets false in place of the badge. The year is turned into text before
  // it enters the message, so that 2025 stays "2025" and can't be formatted as a number with a
  // separator.
  const { title, has_minutes, year_shown } = assembly;
  return (
    <RecordHead
      state={
        <Joined
          variant="footnote"
          testID="assembly-when"
          text={inLine(when(assembly), has_minutes && t("badges.minutes"))}
        />
      }
      title={title}
      line={t("frame.description", { year: String(year_shown) })}
    />
  );
}

/**
 * Calls its hooks at the top and returns a plain function. The assembly is known only once
 * RecordScreen calls header with it, and hooks may not be called inside such a callback.
 */
function useAssemblyMoves(write: AssemblyWrite) {
  const t = useT("syndics.assemblies.frame");
  const router = useRouter();
  const tab = useRecordTab();
  const goBack = useGoBack();
  const can = useCan();
  const record = recordMoves(write);
  // Each move has its own guard. Editing needs assemblies.change, while deleting needs its right
  // for all buildings, so a user may see the first without the second.
  return ({ id }: Assembly): Move[] =>
    moves(
      can("assemblies.change") && record.edit(t("edit"), () => router.push(assemblyFormHref(tab, id))),
      can({ code: "assemblies.delete", allBuildings: true }) &&
        record.remove(t("delete"), {
          title: t("deleteDialog.title"),
          body: t("deleteDialog.description"),
          keep: t("deleteDialog.keep"),
          submit: t("deleteDialog.submit"),
          // Once this call succeeds the record behind the screen is gone, which is why next goes
          // back instead of staying on an address that no longer finds anything.
          call: () => api.delete("/assemblies/{assembly_id}/", { path: { assembly_id: id } }),
          done: t("deleteDialog.done"),
          next: goBack,
        }),
    );
}
