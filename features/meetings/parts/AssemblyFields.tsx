import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { DateField, FieldGroup, TextField } from "@/ui";
import { type AssemblyFacts, factsMissing, PLACE_MAX, TITLE_MAX, yearDigits } from "../data/assemblyDraft";
import { TimeField } from "./TimeField";

/** What an assembly's form holds, new or not. */
export function AssemblyFields({ form }: { form: Pick<FormOf<AssemblyFacts>, "field"> }) {
  const t = useT("syndics.assemblies.prepare.assembly");
  const year = form.field("year");
  return (
    <>
      <FieldGroup>
        <TextField
          label={t("name")}
          placeholder={t("namePlaceholder")}
          maxLength={TITLE_MAX}
          {...form.field("title")}
        />
        <DateField label={t("date")} min="2000-01-01" {...form.field("date")} />
        <TimeField label={t("time")} {...form.field("time")} />
        <TextField
          label={t("place")}
          placeholder={t("placePlaceholder")}
          maxLength={PLACE_MAX}
          {...form.field("place")}
        />
      </FieldGroup>
      <FieldGroup footer={t("yearHint")}>
        <TextField
          label={t("year")}
          keyboardType="number-pad"
          {...year}
          onChangeText={(text) => year.onChangeText(yearDigits(text))}
        />
      </FieldGroup>
    </>
  );
}

/** What is said under the fields that are not filled in. */
export function useFactsIssues() {
  const required = useT("syndics.assemblies.prepare")("required");
  return (facts: AssemblyFacts) => {
    const missing = factsMissing(facts);
    return {
      title: missing.title && required,
      date: missing.date && required,
      time: missing.time && required,
      place: missing.place && required,
      year: missing.year && required,
    };
  };
}
