/*
 * Serves two cases with one sheet: with a point id in the route it edits that point, without one
 * it adds a new point. The assembly is read first and the point is picked out of its agenda, so
 * there is no separate request for it. The form then keeps a draft of the text, trims it, and
 * sends it as a change or as a new point.
 */
import { api } from "@/core/api";
import { above, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { partOf } from "@/shell/kits/list/recordInList";
import { given, together } from "@/shell/kits/read";
import { refreshAssemblyLines } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { type AgendaPoint, type Assembly, POINT_MAX, useAssembly } from "../data/assemblies";

/** A point for the agenda of an assembly that exists, or the text of one that stands there. */
export function AgendaPointSheet() {
  const { assembly: id, point: pointId } = useParams("assembly", "point");
  const t = useT("syndics.assemblies.agenda");
  const assembly = useAssembly(id);
  // Without a point id this finds nothing, and the gate below is then given false in its place. A
  // new point thus waits for the assembly alone.
  const point = partOf(assembly, ({ agenda }) => agenda.find((each) => each.id === pointId));
  return (
    <SheetGate title={t(pointId ? "edit" : "new")} read={together(given(assembly), !!pointId && point)}>
      {([known, changed]) => <PointForm assembly={known} point={changed} />}
    </SheetGate>
  );
}

type Props = { assembly: Assembly; point: AgendaPoint | undefined };

/**
 * Whether `point` is there settles everything that differs between the two cases: the starting
 * text, the request, the title, the button and the notice.
 */
function PointForm({ assembly, point }: Props) {
  const t = useT("syndics.assemblies.agenda");
  const missing = useT("mobile.meetings")("pointMissing");
  // The starting text is used untrimmed, and a new point starts empty.
  const edit = useDraft({ text: point?.text ?? "" }, { edits: !!point });
  const path = { assembly_id: assembly.id };
  const form = useForm(edit, {
    issues: { text: !edit.draft.text.trim() && missing },
    // Trimmed in the same way as in the check above, so the two agree: "  Roof " is sent as
    // "Roof", and a text of spaces counts as missing.
    body: () => ({ text: edit.draft.text.trim() }),
    // Both requests carry the key that the form hands in, and it must be passed on in either
    // branch.
    send: (body, idempotencyKey) =>
      point
        ? api.patch("/assemblies/{assembly_id}/agenda-points/{point_id}/", {
            path: { ...path, point_id: point.id },
            body,
            idempotencyKey,
          })
        : api.post("/assemblies/{assembly_id}/agenda-points/", { path, body, idempotencyKey }),
    refresh: refreshAssemblyLines,
    notice: () => t(point ? "saved" : "added"),
  });
  // Once `invitations_produced_at` is set, the sheet shows a warning in place of the description.
  // It doesn't block the form.
  return (
    <SheetPage
      title={t(point ? "edit" : "new")}
      body={above(assembly.title, t(assembly.invitations_produced_at ? "warning" : "description"))}
      form={form}
      submit={t(point ? "save" : "add")}
      testID="agenda-point"
    >
      <FieldGroup>
        <TextField
          label={t("new")}
          placeholder={t("newPlaceholder")}
          maxLength={POINT_MAX}
          multiline
          autoFocus
          {...form.field("text")}
        />
      </FieldGroup>
    </SheetPage>
  );
}
