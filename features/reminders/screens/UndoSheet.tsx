/*
 * Undoes a reminder or a follow-up note, with a reason that has to be given. The address says
 * which kind it is; each kind reads its own entry and words it, and both then hand over to one
 * `UndoForm`. That form picks the texts, the icon and the route by kind, and refreshes the
 * reminders afterwards.
 */
import { api } from "@/core/api";
import { inLine, useDate, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { ReasonField } from "@/shell/kits/form/fields";
import { refreshReminders } from "@/shell/refresh";
import { FieldGroup, Row, Section } from "@/ui";
import { useNote, useReminder } from "../data/timeline";
import { useReminderWords } from "../data/words";

/** Cancels a reminder that was noted by mistake, or withdraws a note. Both stay to be seen, with the reason. */
export function UndoSheet() {
  const { kind, id, unit } = useParams("kind", "id", "unit");
  // Anything other than "note" is treated as a reminder, a missing kind included. The key makes
  // React start afresh for another id, so a reason typed for one entry is not carried over to the
  // next.
  return kind === "note" ? <Note key={id} id={id} unit={unit} /> : <Reminder key={id} id={id} unit={unit} />;
}

type Entry = { id: string; unit: string };

function Reminder({ id, unit }: Entry) {
  const t = useT("syndics.reminders");
  const date = useDate();
  const words = useReminderWords();
  // The gate has a general title because the final one needs the date, which is known only after
  // the read. The inner `id` is the one from the entry that was read and hides the prop.
  return (
    <SheetGate title={t("undo.reminder.submit")} read={useReminder(unit, id)}>
      {({ id, unit: { reference }, main_contact, given_on, method }) => (
        <UndoForm
          kind="reminder"
          id={id}
          title={t("followUp.line.cancelTitle", { date: date(given_on) })}
          about={{ title: inLine(reference, main_contact?.name), subtitle: words.method(method) }}
        />
      )}
    </SheetGate>
  );
}

function Note({ id, unit }: Entry) {
  const t = useT("syndics.reminders");
  return (
    <SheetGate title={t("followUp.line.withdrawTitle")} read={useNote(unit, id)}>
      {({ id, body, written_by }) => (
        <UndoForm
          kind="note"
          id={id}
          title={t("followUp.line.withdrawTitle")}
          about={{ title: body, subtitle: written_by?.name }}
        />
      )}
    </SheetGate>
  );
}

type Props = {
  kind: "reminder" | "note";
  id: string;
  title: string;
  /**
   * Spread onto the `Row` as it is, so its names have to be props of `Row`.
   */
  about: { title: string; subtitle?: string };
};

/**
 * `kind` is built into the message keys too, so a further kind would need its own set of `undo`
 * texts besides a route and an icon.
 */
function UndoForm({ kind, id, title, about }: Props) {
  const t = useT("syndics.reminders");
  const edit = useDraft({ reason: "" });
  // Trimmed before it is checked and sent: three spaces count as no reason, and " wrong unit "
  // goes out as "wrong unit".
  const reason = edit.draft.reason.trim();
  const form = useForm(edit, {
    issues: { reason: !reason && t(`undo.${kind}.reasonMissing`) },
    body: () => ({ reason }),
    // Both routes take the same body but name their path parameter differently.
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
      title={title}
      body={t(`undo.${kind}.description`)}
      form={form}
      submit={t(`undo.${kind}.submit`)}
      destructive
      testID="reminder-undo"
    >
      <Section>
        <Row icon={kind === "note" ? "note" : "reminders"} {...about} />
      </Section>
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
