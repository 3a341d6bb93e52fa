/*
 * Adds a note to a repair. The repair is read to have its id and title, and the note itself starts
 * empty. The text is trimmed once, and that trimmed text is both what the check looks at and what
 * is posted.
 */
import { api } from "@/core/api";
import { above, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshRepairs } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { type Repair, useRepair } from "../data/repairs";

/**
 * Limits what can be typed, so spaces at either end count too, although they are cut off before
 * sending.
 */
const REPAIR_NOTE_MAX = 2000;

/** What happened on the way to the repair. A note stays as it was written. */
export function RepairNoteSheet() {
  const { id } = useParams("id");
  const title = useT("mobile.repairNote")("title");
  const notFound = useT("mobile.repair")("notFound");
  // The key ties the form to one repair: with another id React builds it anew, so a half-written
  // note isn't carried over to a different repair.
  return (
    <SheetGate title={title} read={useRepair(id)} notFound={notFound}>
      {(repair) => <NoteForm key={repair.id} repair={repair} />}
    </SheetGate>
  );
}

function NoteForm({ repair }: { repair: Repair }) {
  const t = useT("mobile.repairNote");
  const edit = useDraft({ body: "" });
  // " Called back " is sent as "Called back", while a text of nothing but spaces becomes empty and
  // raises the issue below.
  const body = edit.draft.body.trim();
  const form = useForm(edit, {
    issues: { body: !body && t("missing") },
    body: () => ({ body }),
    send: (sent, idempotencyKey) =>
      api.post("/repairs/{repair_id}/notes/", { path: { repair_id: repair.id }, body: sent, idempotencyKey }),
    refresh: refreshRepairs,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title")}
      body={above(repair.title, t("body"))}
      form={form}
      submit={t("submit")}
      testID="repair-note"
    >
      <FieldGroup>
        <TextField
          label={t("label")}
          placeholder={t("placeholder")}
          {...form.field("body")}
          maxLength={REPAIR_NOTE_MAX}
          multiline
          autoFocus
        />
      </FieldGroup>
    </SheetPage>
  );
}
