import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshRepairs } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";

const REPAIR_NOTE_MAX = 2000;

/** What happened on the way to the repair. A note stays as it was written. */
export function RepairNoteSheet() {
  const { id } = useParams("id");
  const t = useT("mobile.repairNote");
  const edit = useDraft({ body: "" });
  const body = edit.draft.body.trim();
  const form = useForm(edit, {
    issues: { body: !body && t("missing") },
    body: () => ({ body }),
    send: (sent, idempotencyKey) =>
      api.post("/repairs/{repair_id}/notes/", { path: { repair_id: id }, body: sent, idempotencyKey }),
    refresh: refreshRepairs,
    notice: () => t("done"),
  });
  return (
    <SheetPage title={t("title")} body={t("body")} form={form} submit={t("submit")} testID="repair-note">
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
