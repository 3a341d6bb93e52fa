/*
 * Writes down one decision of an assembly, or corrects one. An address with a decision id means
 * editing: the sheet then also reads the list of decisions and looks for that one in it. The gate
 * passes assembly and decision to the form, which keeps text, result and agenda point in a draft.
 * The presence of the decision chooses the words and whether the form patches or posts.
 */
import { api } from "@/core/api";
import { above, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { partOf } from "@/shell/kits/list/recordInList";
import { given, together } from "@/shell/kits/read";
import { refreshAssemblyLines } from "@/shell/refresh";
import { FieldGroup, MenuPicker, TextField } from "@/ui";
import { type Assembly, agendaOf, useAssembly } from "../data/assemblies";
import {
  type AssemblyDecision,
  DECISION_MAX,
  type DecisionResult,
  RESULTS,
  useAssemblyDecisions,
} from "../data/decisions";

/** One decision, copied from the signed minutes. */
export function DecisionSheet() {
  // The decision id is missing for a new one. Then the list is asked for with no assembly, the
  // gate waits for the assembly alone, and the form gets null.
  const { assembly, decision: id } = useParams("assembly", "decision");
  const t = useT("syndics.assemblies.decisions.dialog");
  const removed = useT("syndics.assemblies.decisions")("removed");
  // A new one needs no other: nobody waits for them to write it down.
  const decision = partOf(useAssemblyDecisions(id ? assembly : ""), (all) =>
    all.find((each) => each.id === id),
  );
  return (
    <SheetGate
      title={t(id ? "titleEdit" : "titleNew")}
      read={together(given(useAssembly(assembly)), !!id && decision)}
      notFound={id ? removed : undefined}
    >
      {([of, changed]) => <DecisionForm assembly={of} decision={changed ?? null} />}
    </SheetGate>
  );
}

/** The key of the choice that a decision answers no point of the agenda. */
const NO_POINT = "";

type Draft = { text: string; result: DecisionResult; point: string };

/**
 * Any result but "REFUSED" opens as "ACCEPTED", and so does a new decision. A decision without a
 * point gets NO_POINT, because the picker needs a key for that choice as well.
 */
const draftOf = (decision: AssemblyDecision | null): Draft => ({
  text: decision?.text ?? "",
  result: decision?.result === "REFUSED" ? "REFUSED" : "ACCEPTED",
  point: decision?.agenda_point_id || NO_POINT,
});

type Props = { assembly: Assembly; decision: AssemblyDecision | null };

function DecisionForm({ assembly, decision }: Props) {
  const t = useT("syndics.assemblies.decisions");
  const edit = useDraft(draftOf(decision), { edits: !!decision, groups: [["text", "result"]] });
  const { text, result } = edit.draft;
  const path = { assembly_id: assembly.id };
  // The number is the place on the agenda counted from 1, so the point at index 2 is labelled with
  // n = 3. It isn't stored and shifts when the agenda is reordered.
  const points = agendaOf(assembly).map(({ id, text: label }, index) => ({
    key: id,
    label: t("dialog.pointOption", { n: index + 1, text: label }),
  }));
  // Its point may have left the agenda.
  const point = points.find(({ key }) => key === edit.draft.point)?.key ?? NO_POINT;
  // The form works with the checked point, not the one in the draft: if the draft names a point
  // that is no longer on the agenda, point is NO_POINT. The picker below shows the same value, as
  // its value stands after the spread of the field and so wins over it.
  const form = useForm(edit, {
    issues: { text: !text.trim() && t("dialog.textMissing") },
    names: { point: "agenda_point_id" },
    // Text is trimmed here just as in the check above, so text of blanks alone is an issue and
    // never goes out as an empty decision. NO_POINT becomes null.
    body: () => ({ text: text.trim(), result, agenda_point_id: point || null }),
    send: (body, idempotencyKey) =>
      decision
        ? api.patch("/assemblies/{assembly_id}/decisions/{decision_id}/", {
            path: { ...path, decision_id: decision.id },
            body,
            idempotencyKey,
          })
        : api.post("/assemblies/{assembly_id}/decisions/", { path, body, idempotencyKey }),
    refresh: refreshAssemblyLines,
    // Chosen by whether a decision was handed in, like the title and the request, so the three
    // agree.
    notice: () => t(decision ? "dialog.saved" : "dialog.added"),
  });
  return (
    <SheetPage
      title={t(decision ? "dialog.titleEdit" : "dialog.titleNew")}
      body={above(assembly.title, t("dialog.description"))}
      form={form}
      submit={t("dialog.submit")}
      testID="assembly-decision"
    >
      <FieldGroup>
        <TextField label={t("dialog.text")} maxLength={DECISION_MAX} multiline {...form.field("text")} />
        <MenuPicker
          label={t("dialog.result")}
          options={RESULTS.map((key) => ({ key, label: t(`result.${key}`) }))}
          {...form.field("result")}
        />
        {points.length > 0 && (
          <MenuPicker
            label={t("dialog.point")}
            options={[{ key: NO_POINT, label: t("dialog.noPoint") }, ...points]}
            {...form.field("point")}
            value={point}
          />
        )}
      </FieldGroup>
    </SheetPage>
  );
}
