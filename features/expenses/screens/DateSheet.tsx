import { useLanguage, useT } from "@/core/messages";
import { dayParam, useParams } from "@/shell/addresses";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { refreshCorrections } from "@/shell/refresh";
import { DateField, FieldGroup } from "@/ui";
import { DATE_FIELD, dateBody, isDateKind, sendDate } from "../data/dateKinds";

/** Asks for the one day that a record still lacks. */
export function DateSheet() {
  const { kind: asked, id, label, min, receipt } = useParams("kind", "id", "label", "min", "receipt");
  const kind = isDateKind(asked) ? asked : "worker-end";
  const t = useT("mobile.corrections.date");
  const language = useLanguage();
  const today = useToday();
  const edit = useDraft({ date: today });

  const form = useForm(edit, {
    names: { date: DATE_FIELD[kind] },
    body: () => dateBody(kind, edit.draft.date, receipt === "0" ? language : null),
    send: (body, key) => sendDate(id, body, key),
    refresh: refreshCorrections,
    notice: () => t(`${kind}.done`),
  });

  return (
    <SheetPage
      title={label ? t(`${kind}.titleOf`, { label }) : t(`${kind}.title`)}
      body={t(`${kind}.body`)}
      form={form}
      submit={t(`${kind}.submit`)}
      testID="date-sheet"
    >
      <FieldGroup footer={t(`${kind}.help`)}>
        <DateField label={t(`${kind}.label`)} {...form.field("date")} min={dayParam(min)} max={today} />
      </FieldGroup>
    </SheetPage>
  );
}
