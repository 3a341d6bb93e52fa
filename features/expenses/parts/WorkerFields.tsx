/*
 * Lays out the whole form for a worker, new or existing: identity, job and employer, starting date
 * and building, and a note. All inputs share the form's draft; the worker, if given, serves only
 * to keep the present job and company among the choices. The employer in the draft decides whether
 * a salary is asked for. The building is handled by a small component that disappears when there
 * is nothing to choose.
 */
import { useT } from "@/core/messages";
import { useBuildingOptions, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { FormOf } from "@/shell/kits/form";
import { AmountField, PhoneField } from "@/shell/kits/form/fields";
import { DateField, FieldGroup, MenuPicker, TextField } from "@/ui";
import { RESIDENCE, type WorkerDraft } from "../data/workerDraft";
import type { Worker } from "../data/workers";
import { EmployerField, JobField } from "./WorkFields";

/**
 * Without a worker, the job and employer menus get no present value to add to their lists.
 */
type Props = {
  form: FormOf<WorkerDraft>;
  /** The one that is being changed. */
  worker?: Worker;
};

/** Who somebody is, what they do, for whom, and where. */
export function WorkerFields({ form, worker }: Props) {
  const t = useT("syndics.workers.form");
  const words = useT("mobile.corrections.workerForm");
  const { draft, field } = form;
  // RESIDENCE is a marker in the employer field, not the id of a company. Choosing a company in
  // EmployerField changes the draft, and on the next render the salary input goes and the help
  // text changes with it.
  const isEmployee = draft.employer === RESIDENCE;
  return (
    <>
      <FieldGroup title={t("blocks.identity")}>
        <TextField
          label={t("name")}
          placeholder={t("namePlaceholder")}
          {...field("name")}
          autoCapitalize="words"
          maxLength={150}
        />
        <PhoneField label={t("phone")} {...field("phone")} />
        <PhoneField label={t("phoneSecondary")} {...field("phoneSecondary")} />
      </FieldGroup>
      <FieldGroup title={t("blocks.job")} footer={t(isEmployee ? "employerHelp" : "companyHelp")}>
        <JobField form={form} own={worker?.job} />
        <EmployerField form={form} own={worker?.company} />
        {isEmployee && <AmountField label={t("salary")} supporting={t("salaryHelp")} {...field("salary")} />}
      </FieldGroup>
      <FieldGroup title={t("blocks.place")}>
        <DateField
          label={t("start")}
          placeholder={words("noDate")}
          clearLabel={words("clearDate")}
          {...field("startedOn")}
        />
        <Place form={form} />
      </FieldGroup>
      <FieldGroup title={t("blocks.note")}>
        <TextField label={t("note")} {...field("note")} maxLength={2000} multiline />
      </FieldGroup>
    </>
  );
}

/** Whoever works everywhere may be put down by staff of one building too. */
function Place({ form }: Props) {
  const t = useT("syndics.workers.form");
  // The draft's present building is passed along with the entry for the whole residence, so the
  // options are worked out with the current value in view.
  const places = useBuildingOptions(
    { key: WHOLE_RESIDENCE, label: t("wholeResidence") },
    form.draft.building,
  );
  // With no options the expression is false and React renders nothing. The building in the draft
  // is then left as it is.
  return (
    places.length > 0 && <MenuPicker label={t("building")} {...form.field("building")} options={places} />
  );
}
