/*
 * Shows what an assembly decided, with its minutes below. The assembly and its decisions are read
 * together, so the content gets both at once and needs no state for one without the other. Rows
 * are drawn from the decisions, while the agenda and the totals come from the assembly. Whoever
 * may change assemblies also gets a row that opens the sheet for a new decision.
 */
import { useRouter } from "expo-router";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { decisionHref, useParams } from "@/shell/addresses";
import { together } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import { type Assembly, agendaOf, useAssembly } from "../data/assemblies";
import { type AssemblyDecision, useAssemblyDecisions } from "../data/decisions";
import { DecisionRow } from "../parts/DecisionRow";
import { Minutes } from "../parts/Minutes";
import { useDecisionMoves } from "../parts/useDecisionMoves";

/** What an assembly has decided, written down from its signed minutes, and those minutes. */
export function DecisionsScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies");
  // Pulling down reads again by the key of the assembly, not by one for the decisions.
  const readAgain = useReadAgain(keys.assembly.of(id));
  return (
    <RecordScreen
      read={together(useAssembly(id), useAssemblyDecisions(id))}
      title={t("frame.tabs.decisions")}
      notFound={useT("mobile.assemblies")("notFound")}
      onRefresh={() => void readAgain()}
      testID="decisions"
    >
      {([assembly, decisions]) => (
        <>
          <Decisions assembly={assembly} decisions={decisions} />
          <Section footer={t("decisions.hint")} />
          <Minutes assembly={id} />
        </>
      )}
    </RecordScreen>
  );
}

type Props = { assembly: Assembly; decisions: AssemblyDecision[] };

/**
 * Draws the section with its rows. The moves are prepared once for the whole list, and movesOf
 * then gives those of a single row.
 */
function Decisions({ assembly, decisions }: Props) {
  const t = useT("syndics.assemblies.decisions");
  const router = useRouter();
  // Governs the add row only. What a decision's own row offers comes from useDecisionMoves.
  const mayChange = useCan()("assemblies.change");
  const movesOf = useDecisionMoves(assembly.id, decisions);
  const agenda = agendaOf(assembly);
  // The totals are counters on the assembly and aren't counted from the array. The array only
  // decides whether the footer shows them: with no rows it gives the description instead.
  const { decision_count: total, accepted_count: accepted, refused_count: refused } = assembly;
  return (
    <Section
      title={t("title")}
      footer={decisions.length ? t("figures", { total, accepted, refused }) : t("description")}
    >
      {!decisions.length && <Row title={t("empty")} />}
      {decisions.map((decision) => (
        <DecisionRow key={decision.id} decision={decision} agenda={agenda} list={movesOf(decision)} />
      ))}
      {mayChange && (
        <Row
          icon="add"
          title={t("add")}
          onPress={() => router.push(decisionHref(assembly.id))}
          testID="add-decision"
        />
      )}
    </Section>
  );
}
