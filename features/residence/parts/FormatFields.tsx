/*
 * Two pickers for a report's file format and language. Both values and their changes belong to the
 * caller's form, whose fields are spread into the pickers; nothing is kept here.
 */
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import type { FieldOf } from "@/shell/kits/form/draft";
import { FieldGroup, MenuPicker } from "@/ui";
import { REPORT_FORMATS, REPORT_LANGUAGES, type ReportFormat } from "../data/reports";

/**
 * A form may give the language picker its own label; without one the general wording is used.
 */
type Props = { format: FieldOf<ReportFormat>; language: FieldOf<Language>; languageLabel?: string };

/** What kind of file a report becomes, and in which language. */
export function FormatFields({ format, language, languageLabel }: Props) {
  // The footer knows two hints: a format other than "PDF" gets the one for spreadsheets.
  const t = useT("syndics.reports");
  return (
    <FieldGroup footer={t(format.value === "PDF" ? "dialog.pdfHint" : "dialog.xlsxHint")}>
      <MenuPicker
        label={t("dialog.formatStep")}
        {...format}
        options={REPORT_FORMATS.map((key) => ({ key, label: t(`format.${key}`) }))}
      />
      <MenuPicker
        label={languageLabel ?? t("dialog.language")}
        {...language}
        options={REPORT_LANGUAGES.map((key) => ({ key, label: t(`language.${key}`) }))}
      />
    </FieldGroup>
  );
}
