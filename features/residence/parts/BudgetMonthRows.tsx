/*
 * Shows a year's spending month by month, each beside the amount the plan's pace allows.
 * ReadSection supplies the figures once read, and each position in totals becomes a MonthRow. If
 * the total has no digit from 1 to 9, as in "0.00", a single "none" row stands in for the months.
 */
import { monthTitle } from "@/core/format/days";
import { useLanguage, useMoney, useT } from "@/core/messages";
import { type Read, ReadSection } from "@/shell/kits/read";
import { Row } from "@/ui";
import type { BudgetMonths } from "../data/budget";

/** What left the pot each month, beside the pace of the plan. */
export function BudgetMonthRows({ months }: { months: Read<BudgetMonths> }) {
  const t = useT("syndics.budget.months");
  return (
    <ReadSection read={months} title={t("title")} footer={t("description")}>
      {(figures) =>
        /[1-9]/.test(figures.total) ? (
          figures.totals.map((_, index) => <MonthRow key={monthOf(figures, index)} {...{ figures, index }} />)
        ) : (
          <Row title={t("none")} titleTone="secondary" />
        )
      }
    </ReadSection>
  );
}

/**
 * The position counts from 0 and the month from 1, padded to two digits: index 2 of 2025 gives
 * "2025-03". It serves both as the React key and as what monthTitle reads.
 */
const monthOf = ({ year }: BudgetMonths, index: number) => `${year}-${String(index + 1).padStart(2, "0")}`;

function MonthRow({ figures, index }: { figures: BudgetMonths; index: number }) {
  const t = useT("syndics.budget.months");
  const words = useT("mobile.upkeep.budget");
  const money = useMoney();
  const language = useLanguage();
  // A null month reads "not yet" in a quieter tone, which keeps it apart from a month in which
  // nothing was spent.
  const spent = figures.totals[index] ?? null;
  // The guide may be absent as a whole or for one month; either way the row merely loses its
  // subtitle.
  const pace = figures.guide?.[index] ?? null;
  return (
    <Row
      title={monthTitle(monthOf(figures, index), language)}
      subtitle={pace === null ? undefined : words("pace", { amount: money.full(pace) })}
      value={spent === null ? t("notYet") : money.full(spent)}
      valueTone={spent === null ? "secondary" : "default"}
      testID={`budget-month-${index + 1}`}
    />
  );
}
