/*
 * Collects the choices for a report, asks for it to be made and stays open while it is followed.
 * The draft is turned into one body on each render, which is both what the form sends and what
 * useAskedReport goes by. A successful send goes on to hold, and as long as followed.report is
 * there, progress takes the place of the submit button; its retry calls drop.
 */
import { Stack } from "expo-router";
import { useLanguage, useT, ZONE } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { FormFrame, useFormClose } from "@/shell/frames";
import { FormFoot, useDraft, useForm } from "@/shell/kits/form";
import { useCan, useDayIn } from "@/shell/me";
import { refreshReports } from "@/shell/refresh";
import { DateField, FieldGroup, MenuPicker, Section } from "@/ui";
import { bodyOf, firstChoices, hasPeriod, type ReportDraft, reportIssues } from "../data/reportChoices";
import { makeReport } from "../data/reportReads";
import { FORM_KINDS, type FormKind, isFormKind, KIND_CODES } from "../data/reports";
import { useAskedReport } from "../data/useAskedReport";
import { FormatFields } from "../parts/FormatFields";
import { PeriodFields } from "../parts/PeriodFields";
import { ReportOptions } from "../parts/ReportOptions";
import { ReportProgress } from "../parts/ReportProgress";
import { ReportWarnings } from "../parts/ReportWarnings";

/** Has a list made from what is recorded, and follows it until its file is there. */
export function ReportFormScreen() {
  const t = useT("syndics.reports");
  const can = useCan();
  const { kind: opened } = useParams("kind");
  // The day is taken in ZONE and not in the device's own time zone. It feeds the first choices and
  // is the latest day that the balance date accepts.
  const today = useDayIn(ZONE);
  const spoken = useLanguage();
  // A kind that is missing or unknown in the address opens the form on payments.
  const start: FormKind = isFormKind(opened) ? opened : "PAYMENTS";
  const edit = useDraft<ReportDraft>({ kind: start, ...firstChoices(today, spoken) });
  const { kind, format, language } = edit.draft;
  // The kind is told by the address that the body goes to; with it, the same choices for another kind are another request.
  const body = { report: kind, ...bodyOf(kind, edit.draft) };
  const { followed, hold, drop } = useAskedReport(body);
  // The outside name kind belongs to ownerKind, so the draft's own kind gets an empty list and
  // doesn't claim it.
  const form = useForm(edit, {
    issues: reportIssues(edit.draft, t),
    names: { from: "period", ownerKind: "kind", kind: [] },
    body: () => body,
    // The report's kind is split off because makeReport takes it apart from the rest of the body.
    send: ({ report, ...sent }: typeof body, key) => makeReport(report, sent, key),
    refresh: refreshReports,
    stays: true,
    next: hold,
  });
  const close = useFormClose(false, false, false);
  // A kind is offered only when the user holds the right that KIND_CODES names for it, so a new
  // kind needs an entry there.
  const kinds = FORM_KINDS.filter((each) => can(KIND_CODES[each]));
  // Picking another kind starts its choices afresh but keeps format and language, which are spread
  // after the defaults and so win. Going from PAYMENTS to UNPAID_UNITS drops a changed period, yet
  // a chosen language stays. Picking the current kind again does nothing, so it can't wipe what
  // was filled in.
  return (
    <FormFrame
      foot={
        followed.report ? (
          <ReportProgress followed={followed} onRetry={drop} />
        ) : (
          <FormFoot form={form} submit={t(form.sending ? "dialog.making" : "dialog.make")} />
        )
      }
      testID="report-form"
    >
      <Stack.Screen options={{ title: t("dialog.title"), ...close }} />
      <ReportWarnings report={followed.report} />
      <FieldGroup footer={t(`dialog.about.${kind}`)}>
        <MenuPicker
          label={t("dialog.kind")}
          {...form.field("kind")}
          onChange={(next) =>
            next !== kind && edit.set({ ...firstChoices(today, spoken), kind: next, format, language })
          }
          options={kinds.map((key) => ({ key, label: t(`kind.${key}`) }))}
        />
      </FieldGroup>
      {hasPeriod(kind) && <PeriodFields form={form} today={today} />}
      {(kind === "UNIT_BALANCES" || kind === "UNPAID_UNITS") && (
        <FieldGroup footer={t("dialog.asOfHelp")}>
          <DateField label={t("dialog.asOf")} {...form.field("asOf")} max={today} />
        </FieldGroup>
      )}
      <ReportOptions kind={kind} form={form} />
      <FormatFields format={form.field("format")} language={form.field("language")} />
      <Section footer={t("dialog.recorded")} />
    </FormFrame>
  );
}
