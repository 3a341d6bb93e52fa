/*
 * Edits the agenda list inside the draft of an assembly form. Both the points and the text being
 * typed live in `form.draft`, so the component holds no state of its own: adding, moving and
 * removing hand a new array to `form.change`, and the screen is drawn again from the changed
 * draft. At AGENDA_MAX points the text field and the add row disappear and the footer says that
 * the agenda is full.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { type Move, MoveRow, moves } from "@/shell/kits/record/moves";
import { FieldGroup, Row, Section, TextField } from "@/ui";
import { AGENDA_MAX, POINT_MAX } from "../data/assemblies";
import { moved, type NewAssembly } from "../data/assemblyDraft";

type Props = { form: Pick<FormOf<NewAssembly>, "field" | "draft" | "change"> };

/** The agenda of an assembly that is being prepared: nothing of it is sent before the form is. */
export function NewAgenda({ form }: Props) {
  const t = useT("syndics.assemblies.prepare.agenda");
  const addPoint = useT("mobile.meetings")("addPoint");
  const { agenda, point } = form.draft;
  const isFull = agenda.length >= AGENDA_MAX;
  // Runs from the keyboard's done key as well as from the add row. A text of spaces alone changes
  // nothing. Otherwise the trimmed point is appended and the field emptied in one change, so the
  // next press doesn't add the same text again.
  const add = () => {
    if (point.trim() && !isFull) form.change({ agenda: [...agenda, point.trim()], point: "" });
  };
  // Points have no id here, so their place in the array identifies them. Of three points, index 0
  // gets no "up" and index 2 no "down".
  const movesOf = (index: number): Move[] => {
    const step = (by: -1 | 1) => () => form.change({ agenda: moved(agenda, index, by) });
    // Compares places and not texts: where the same text stands twice, the other one stays.
    const remove = () => form.change({ agenda: agenda.filter((_, place) => place !== index) });
    return moves(
      index > 0 && { key: "up", icon: "switch", label: t("up"), run: step(-1) },
      index < agenda.length - 1 && { key: "down", icon: "switch", label: t("down"), run: step(1) },
      { key: "remove", icon: "trash", label: t("remove"), tone: "destructive", run: remove },
    );
  };
  return (
    <>
      <Section title={t("title")} footer={isFull ? t("full", { max: AGENDA_MAX }) : t("description")}>
        {agenda.map((text, index) => (
          <MoveRow
            // biome-ignore lint/suspicious/noArrayIndexKey: the same text may stand there twice
            key={`${index} ${text}`}
            title={t("point", { n: index + 1 })}
            subtitle={text}
            wholeSubtitle
            menuTitle={t("point", { n: index + 1 })}
            list={movesOf(index)}
            testID={`point-${index + 1}`}
          />
        ))}
      </Section>
      {!isFull && (
        <FieldGroup>
          <TextField
            label={t("new")}
            placeholder={t("newPlaceholder")}
            maxLength={POINT_MAX}
            returnKeyType="done"
            submitBehavior="submit"
            onSubmitEditing={add}
            {...form.field("point")}
          />
        </FieldGroup>
      )}
      {!isFull && <Row icon="add" title={addPoint} onPress={add} testID="add-point" />}
    </>
  );
}
