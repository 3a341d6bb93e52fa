import { inLine, useT } from "@/core/messages";
import { type Move, MoveRow } from "@/shell/kits/record/moves";
import type { AgendaPoint } from "../data/assemblies";
import type { AssemblyDecision } from "../data/decisions";

type Props = {
  decision: AssemblyDecision;
  /** In its order, by which the points are numbered. */
  agenda: readonly AgendaPoint[];
  list?: readonly Move[];
};

/** The text is what was decided: it is shown to its end, however long. */
export function DecisionRow({ decision, agenda, list = [] }: Props) {
  const t = useT("syndics.assemblies.decisions");
  const { text, position, result, agenda_point_id } = decision;
  const point = agenda.findIndex(({ id }) => id === agenda_point_id) + 1;
  return (
    <MoveRow
      title={inLine(t("number", { n: position }), point > 0 && t("fromPoint", { n: point }))}
      subtitle={text}
      wholeSubtitle
      value={t(`result.${result}`)}
      valueTone={result === "REFUSED" ? "destructive" : "success"}
      ltrValue={false}
      menuTitle={t("number", { n: position })}
      list={list}
      testID={`decision-${position}`}
    />
  );
}
