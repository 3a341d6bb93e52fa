/*
 * Collects a period, a format and a language for the yearly accounts, asks for the report and
 * follows its making on the same screen. Each render turns the draft into one `body`, used both to
 * follow a report through `useAskedReport` and to send the request. The form passes its result to
 * `hold`; while there is a followed report, its progress stands in place of the submit button, and
 * `drop` serves as its retry.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { inLine, useLanguage, useT, ZONE } from "@/core/messages";
import { potHref } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { FormFoot, useDraft, useForm } from "@/shell/kits/form";
import { Header } from "@/shell/kits/record/header";
import { useCan, useDayIn } from "@/shell/me";
import { refreshReports } from "@/shell/refresh";
import { DateField, FieldGroup, MenuPicker, metrics, Row, Section, SwitchRow, spacing, Text } from "@/ui";
import { YEARLY_PERIODS, type YearlyDraft, yearChoices, yearlyBody } from "../data/reportChoices";
import { makeReport } from "../data/reportReads";
import { useAskedReport } from "../data/useAskedReport";
import { FormatFields } from "../parts/FormatFields";
import { ReportProgress } from "../parts/ReportProgress";
import { ReportWarnings } from "../parts/ReportWarnings";

/** Has the paper made with which a syndic answers for the money of a year. */
export function YearlyAccountsScreen() {
  const t = useT("syndics.reports.yearly");
  const make = useT("syndics.reports.dialog")("make");
  const potFigures = useT("mobile.office.reports")("potFigures");
  const router = useRouter();
  const maySeeOwed = useCan()("charges.see");
  const today = useDayIn(ZONE);
  // The day is a text that begins with the year: "2025-03-14" gives 2025. It is taken in `ZONE`,
  // so the device's own time zone does not choose the year.
  const thisYear = Number(today.slice(0, 4));
  // The dates start empty because they count only for a range. `useLanguage` is a hook, so this
  // object must be built on every render, never behind a condition.
  const edit = useDraft<YearlyDraft>({
    period: "YEAR",
    year: thisYear,
    from: "",
    to: "",
    includeOwed: true,
    format: "PDF",
    language: useLanguage(),
  });
  const { period, year, from, to, includeOwed, format, language } = edit.draft;
  const isRange = period === "RANGE";
  // The draft starts with `includeOwed` true, and the switch is hidden from those without
  // `charges.see`. Joining it with the right here keeps such a user's request from asking for the
  // amounts owed.
  const body = yearlyBody({ ...edit.draft, includeOwed: includeOwed && maySeeOwed }, format, language);
  const { followed, hold, drop } = useAskedReport(body);
  // The dates are required only while the period is `RANGE`; for other periods the checks give
  // false, so hidden empty fields do not block sending.
  const form = useForm(edit, {
    issues: { from: isRange && !from && t("rangeMissing"), to: isRange && !to && t("rangeMissing") },
    names: { from: "period", period: [] },
    body: () => body,
    send: (sent: typeof body, key) => makeReport("YEARLY_ACCOUNTS", sent, key),
    refresh: refreshReports,
    stays: true,
    next: hold,
  });
  // The two dates limit each other: with an end of 2025-06-30 the start can be no later than that
  // day, and with no end it can be no later than today. The end runs from the start, if there is
  // one, up to today.
  return (
    <AppScreen testID="yearly-accounts">
      <Header title={t("crumb")} />
      <Text tone="secondary" style={{ marginHorizontal: metrics.screenMargin, marginTop: spacing.md }}>
        {t("description")}
      </Text>
      <Section>
        <Row icon="pot" title={potFigures} onPress={() => router.push(potHref("more"))} testID="yearly-pot" />
      </Section>
      <FieldGroup footer={period !== "YEAR" && t("previewYear", { year: String(year) })}>
        <MenuPicker
          label={t("period")}
          {...form.field("period")}
          options={YEARLY_PERIODS.map((key) => ({ key, label: t(`periods.${key}`) }))}
        />
        {!isRange && (
          <MenuPicker
            label={t("year")}
            {...form.field("year")}
            options={yearChoices(thisYear).map((key) => ({ key, label: String(key) }))}
          />
        )}
        {isRange && <DateField label={t("from")} {...form.field("from")} max={to || today} />}
        {isRange && <DateField label={t("to")} {...form.field("to")} min={from || undefined} max={today} />}
      </FieldGroup>
      {maySeeOwed && (
        <Section footer={t("owed.today")}>
          <SwitchRow label={t("includeOwed")} {...form.field("includeOwed")} />
        </Section>
      )}
      <FormatFields
        format={form.field("format")}
        language={form.field("language")}
        languageLabel={t("language")}
      />
      <ReportWarnings report={followed.report} />
      <View style={FOOT}>
        {followed.report ? (
          <ReportProgress followed={followed} onRetry={drop} />
        ) : (
          <FormFoot
            form={form}
            submit={format === "PDF" ? t("pdf") : inLine(make, t("excel"))}
            hint={t("note")}
          />
        )}
      </View>
    </AppScreen>
  );
}

const FOOT = { marginTop: spacing.md, paddingHorizontal: metrics.screenMargin, gap: spacing.sm };
