/*
 * Draws the fields of an assembly's form and supplies the messages for those left empty. The
 * values live in the caller's `form`; a caller that must react to a new date or year can put its
 * own handler in place of the field's.
 */
import type { IsoDay } from "@/core/format";
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { DateField, FieldGroup, TextField } from "@/ui";
import { type AssemblyFacts, factsMissing, PLACE_MAX, TITLE_MAX, yearDigits } from "../data/assemblyDraft";
import { TimeField } from "./TimeField";

type Props = {
  /**
   * Just `field` is asked for, so a form with a different way of saving fits as well.
   */
  form: Pick<FormOf<AssemblyFacts>, "field">;
  /** In place of a change of the field alone. */
  onDate?: (date: IsoDay) => void;
  /**
   * Replaces the field's own change too: whoever passes it must write the year into the form.
   */
  onYear?: (year: string) => void;
};

/** What an assembly's form holds, new or not. */
export function AssemblyFields({ form, onDate, onYear }: Props) {
  const t = useT("syndics.assemblies.prepare.assembly");
  const [date, year] = [form.field("date"), form.field("year")];
  // Whichever handler is chosen, it gets the text after `yearDigits`. In the field below,
  // `onChangeText` stands after the spread, or the form's raw handler would win.
  const changeYear = onYear ?? year.onChangeText;
  return (
    <>
      <FieldGroup>
        <TextField
          label={t("name")}
          placeholder={t("namePlaceholder")}
          maxLength={TITLE_MAX}
          {...form.field("title")}
        />
        <DateField label={t("date")} min="2000-01-01" {...date} onChange={onDate ?? date.onChange} />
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
          onChangeText={(text) => changeYear(yearDigits(text))}
        />
      </FieldGroup>
    </>
  );
}

/** What is said under the fields that are not filled in. */
export function useFactsIssues() {
  // Both sets of words are bound here, so the function returned needs only the facts and can be
  // called outside of rendering.
  const prepare = useT("syndics.assemblies.prepare");
  const meetings = useT("mobile.meetings");
  return (facts: AssemblyFacts) => factsMissing(facts, prepare, meetings);
}
