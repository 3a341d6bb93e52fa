/*
 * Asks for the period of a report, showing only the fields that the chosen kind of period needs.
 * The draft belongs to the caller's form: the first picker writes periodType, and the next render
 * picks the other fields by it.
 */
import { useT } from "@/core/messages";
import type { FormOf } from "@/shell/kits/form";
import { DateField, FieldGroup, MenuPicker } from "@/ui";
import { HALVES, PERIOD_TYPES, type ReportDraft, yearChoices } from "../data/reportChoices";

/**
 * Two digits because the message keys are written so. The draft holds a number instead: "03"
 * stands at position 2 and becomes key 3 with the label month.m03.
 */
const MONTHS = ["01", "02", "03", "04", "05", "06", "07", "08", "09", "10", "11", "12"] as const;

type Props = { form: FormOf<ReportDraft>; today: string };

/** The time that a report of movements is about. */
export function PeriodFields({ form: { draft, field }, today }: Props) {
  const t = useT("syndics.reports");
  // For a range each end limits the other: with "to" at 2025-03-10, "from" can't be set later than
  // that day. While "to" is empty, today is the limit, and "to" itself never goes past today.
  const { periodType: type, from, to } = draft;
  // A week is chosen by one of its days, so it shares the date field with a single day. Neither
  // needs the year picker, which is also left out for a range because its two dates carry their
  // own year.
  const isDay = type === "DAY" || type === "WEEK";
  return (
    <FieldGroup>
      <MenuPicker
        label={t("dialog.periodStep")}
        {...field("periodType")}
        options={PERIOD_TYPES.map((key) => ({ key, label: t(`dialog.periodType.${key}`) }))}
      />
      {isDay && (
        <DateField
          label={t(type === "DAY" ? "dialog.day" : "dialog.weekDay")}
          {...field("date")}
          max={today}
        />
      )}
      {type === "MONTH" && (
        <MenuPicker
          label={t("dialog.month")}
          {...field("month")}
          options={MONTHS.map((month, at) => ({ key: at + 1, label: t(`month.m${month}`) }))}
        />
      )}
      {type === "HALF_YEAR" && (
        <MenuPicker
          label={t("dialog.half")}
          {...field("half")}
          options={HALVES.map((key) => ({ key, label: t(key === 1 ? "dialog.halfOne" : "dialog.halfTwo") }))}
        />
      )}
      {!isDay && type !== "RANGE" && (
        <MenuPicker
          label={t("dialog.year")}
          {...field("year")}
          options={yearChoices(Number(today.slice(0, 4))).map((key) => ({ key, label: String(key) }))}
        />
      )}
      {type === "RANGE" && <DateField label={t("dialog.from")} {...field("from")} max={to || today} />}
      {type === "RANGE" && (
        <DateField label={t("dialog.to")} {...field("to")} min={from || undefined} max={today} />
      )}
    </FieldGroup>
  );
}
