import { api } from "@/core/api";
import { useDate, useT } from "@/core/messages";
import { dayParam, useParams } from "@/shell/addresses";
import { ReasonField } from "@/shell/kits/fields";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshReminders } from "@/shell/refresh";
import { FieldGroup } from "@/ui";

/** Cancels a reminder that was noted by mistake, or withdraws a note. Both stay to be seen, with the reason. */
export function UndoSheet() {
  const { kind: asked, id, day } = useParams("kind", "id", "day");
  const kind = asked === "note" ? "note" : "reminder";
  const t = useT("syndics.reminders");
  const date = useDate();
  const edit = useDraft({ reason: "" });
  const reason = edit.draft.reason.trim();
  const form = useForm(edit, {
    issues: { reason: !reason && t(`undo.${kind}.reasonMissing`) },
    body: () => ({ reason }),
    send: (body, idempotencyKey) =>
      kind === "note"
        ? api.post("/follow-up-notes/{note_id}/withdraw/", { path: { note_id: id }, body, idempotencyKey })
        : api.post("/reminders/{reminder_id}/cancel/", {
            path: { reminder_id: id },
            body,
            idempotencyKey,
          }),
    refresh: refreshReminders,
    notice: () => t(`undo.${kind}.done`),
  });
  return (
    <SheetPage
      title={
        kind === "note"
          ? t("followUp.line.withdrawTitle")
          : t("followUp.line.cancelTitle", { date: dayParam(day) ? date(day) : "" })
      }
      body={t(`undo.${kind}.description`)}
      form={form}
      submit={t(`undo.${kind}.submit`)}
      destructive
      testID="reminder-undo"
    >
      <FieldGroup>
        <ReasonField
          label={t(`undo.${kind}.reason`)}
          placeholder={t(`undo.${kind}.reasonPlaceholder`)}
          {...form.field("reason")}
        />
      </FieldGroup>
    </SheetPage>
  );
}
