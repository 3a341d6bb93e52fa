/*
 * Lets staff write a note on one unit. NoteSheet takes the unit from the address and has SheetGate
 * wait for it, with a title that shows dots in place of the reference. NoteForm then holds the
 * draft and posts it to the unit's follow-up notes.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshReminders } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { useRemindedUnit } from "../data/arrears";
import { FOLLOW_UP_NOTE_MAX } from "../data/timeline";

/** A note for the staff on a unit that owes. */
export function NoteSheet() {
  // The form below is keyed by the id of the unit that was read, so a change of unit starts a new
  // form and text typed for one isn't carried over to the other.
  const { unit } = useParams("unit");
  const t = useT("mobile.remind");
  return (
    <SheetGate title={t("noteTitle", { reference: "…" })} read={useRemindedUnit(unit)}>
      {({ unit: { id, reference } }) => <NoteForm key={id} unit={id} reference={reference} />}
    </SheetGate>
  );
}

function NoteForm({ unit, reference }: { unit: string; reference: string }) {
  const t = useT("syndics.reminders.followUp.newNote");
  const edit = useDraft({ body: "" });
  // The same trimmed text is checked and sent: spaces alone count as missing, and "  called  "
  // goes out as "called". The field keeps the untrimmed draft, so a space typed between two words
  // isn't swallowed.
  const body = edit.draft.body.trim();
  const form = useForm(edit, {
    issues: { body: !body && t("missing") },
    body: () => ({ body }),
    // The key travels with the note so that a repeated request can be told from a second note.
    send: (note, idempotencyKey) =>
      api.post("/units/{unit_id}/follow-up-notes/", {
        path: { unit_id: unit },
        body: note,
        idempotencyKey,
      }),
    refresh: refreshReminders,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={useT("mobile.remind")("noteTitle", { reference })}
      body={t("description")}
      form={form}
      submit={t("submit")}
      testID="follow-up-note"
    >
      <FieldGroup>
        <TextField
          label={t("label")}
          placeholder={t("placeholder")}
          {...form.field("body")}
          maxLength={FOLLOW_UP_NOTE_MAX}
          multiline
          autoFocus
        />
      </FieldGroup>
    </SheetPage>
  );
}
