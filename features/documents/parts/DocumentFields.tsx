/*
 * Draws the fields that describe a paper (category, title, date and description) for filing and
 * editing alike. It holds no state: `field(name)` binds each input to the form's draft, and the
 * menu stores category codes while showing their words.
 */
import { useT } from "@/core/messages";
import { useToday } from "@/shell/me";
import { DateField, FieldGroup, MenuPicker, TextField } from "@/ui";
import type { DocumentForm } from "../data/documentDraft";
import { DOCUMENT_CATEGORIES, useCategoryWord } from "../data/documents";

/** What a paper is. */
export function DocumentFields({ form: { field } }: { form: DocumentForm }) {
  const t = useT("mobile.fileDocument");
  const categoryWord = useCategoryWord();
  // Upper bound of the date field: a paper can bear today's date, but no later one.
  const today = useToday();
  return (
    <FieldGroup title={t("what")}>
      <MenuPicker
        label={t("category")}
        {...field("category")}
        placeholder={t("categoryChoose")}
        options={DOCUMENT_CATEGORIES.map((code) => ({ key: code, label: categoryWord(code) }))}
      />
      <TextField
        label={t("titleLabel")}
        placeholder={t("titlePlaceholder")}
        {...field("title")}
        maxLength={200}
      />
      <DateField
        label={t("date")}
        placeholder={t("dateEmpty")}
        clearLabel={t("dateClear")}
        {...field("date")}
        max={today}
      />
      <TextField label={t("description")} {...field("description")} maxLength={2000} multiline />
    </FieldGroup>
  );
}
