/*
 * Shows one budget year at a time. The year is held in state here and feeds the budget read, the
 * months read and the export request, so all three follow the same choice. ReadGate is given the
 * budget read alone and hands its figures to the totals, lines and notes, while the month rows get
 * their own read whole. Picking a year on the chip sets the state, and the screen renders again
 * for it.
 */
import { useState } from "react";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { useThisYear } from "@/shell/me";
import { Chip, ChipRow, showMenu } from "@/ui";
import { useBudget, useBudgetMonths, useBudgetYears, yearFrom, yearsOf } from "../data/budget";
import { BudgetLines } from "../parts/BudgetLines";
import { BudgetMonthRows } from "../parts/BudgetMonthRows";
import { BudgetNotes, BudgetTotals } from "../parts/BudgetTotals";

/** What the assembly planned for a year beside what was spent of it. */
export function BudgetScreen() {
  const t = useT("syndics.budget");
  const title = useT("syndics.nav")("budget");
  const thisYear = useThisYear();
  // The year in the address counts for the first render only, since useState ignores its argument
  // afterwards. From then on the chip alone changes it.
  const [year, setYear] = useState(yearFrom(useParams("year").year, thisYear));
  const budget = useBudget(year);
  const months = useBudgetMonths(year);
  const { busy, open } = useListExport(
    (format, lang) =>
      api.get("/budget/{year}/export/", { path: { year: String(year) }, query: { format, lang } }),
    t("export.label", { year: String(year) }),
  );
  return (
    <AppScreen
      onRefresh={() => {
        // The months come from a read of their own, so refetching the budget alone would leave
        // them as they were.
        void budget.refetch();
        void months.refetch();
      }}
      testID="budget"
    >
      <Header
        title={title}
        buttons={[{ key: "budget-export", icon: "download", label: t("export.button"), run: open }]}
        busy={busy}
      />
      <YearChip year={year} thisYear={thisYear} onChange={setYear} />
      <ReadGate read={budget} skeletons={6}>
        {(figures) => (
          <>
            <BudgetTotals budget={figures} />
            <BudgetLines budget={figures} />
            <BudgetMonthRows months={months} />
            <BudgetNotes budget={figures} />
          </>
        )}
      </ReadGate>
    </AppScreen>
  );
}

type YearProps = { year: number; thisYear: number; onChange: (year: number) => void };

function YearChip({ year, thisYear, onChange }: YearProps) {
  const t = useT("mobile.upkeep.budget");
  const title = useT("syndics.budget")("year");
  const cancel = useT("mobile.actions")("cancel");
  // Until the list of years has arrived its data is undefined, and yearsOf has only this year to
  // go by.
  const years = yearsOf(useBudgetYears().data, thisYear);
  const choose = () =>
    showMenu(
      title,
      years.map((each) => ({ label: String(each), run: () => onChange(each) })),
      cancel,
    );
  return (
    <ChipRow>
      <Chip
        label={t("year", { year: String(year) })}
        selected
        dropdown
        onPress={choose}
        testID="budget-year"
      />
    </ChipRow>
  );
}
