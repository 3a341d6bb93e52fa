/*
 * Serves the budget of one year in three forms: a detailed record, monthly figures and an export.
 * Each call checks the year in the path and takes its figures from budgetOf; amounts are
 * subtracted as plain numbers and turned into decimals or dirhams only on the way out. A missing
 * plan is kept apart from a plan of zero: where nothing was planned, what is left is null and not
 * a negative amount.
 */
import { WHOLE_BOOKS } from "@/shell/permissions";
import { on } from "../server/calls";
import { exportList } from "../server/exports";
import { notFound } from "../server/refusal";
import { isHeld } from "../world/assemblies";
import { budgetOf, budgetYears } from "../world/budget";
import { decimal, decimalOrNull, dirhams } from "../world/money";
import { nameIn } from "../world/words";

/**
 * Accepts four digits starting with 2, so 2000 to 2999. Anything else, such as 1999 or 20245, is
 * answered as not found before a number is made of it.
 */
function yearIn({ path }: { path: Readonly<Record<"year", string>> }): number {
  if (!/^2\d{3}$/.test(path.year)) throw notFound();
  return Number(path.year);
}

on("GET", "/budget/years/", WHOLE_BOOKS, ({ world }) => ({
  years: budgetYears(world).map((year) => ({ year })),
}));

on("GET", "/budget/{year}/", WHOLE_BOOKS, (call) => {
  const { world, language } = call;
  const year = yearIn(call);
  const { assembly, asOf, alert, lines, spent, planned, used, notPlanned, elapsed } = budgetOf(world, year);
  // Without an assembly there is no plan, so totals.left is null even though a planned total is
  // still sent. Each row decides for itself: a category with no planned amount has null left,
  // while one planned at 1000 with 1200 spent has 200 less than nothing.
  return {
    year,
    plan: assembly
      ? {
          presented: isHeld(world, assembly),
          assembly: { id: assembly.id, title: assembly.title, date: assembly.date },
        }
      : null,
    totals: {
      spent: decimal(spent),
      planned: decimal(planned),
      left: assembly ? decimal(planned - spent) : null,
      used_percent: used,
      spent_not_planned: decimal(notPlanned),
    },
    as_of: asOf,
    elapsed_share: elapsed,
    alert_percent: alert,
    rows: lines.map((line) => ({
      category: {
        id: line.category.id,
        name: nameIn(language, line.category),
        is_active: line.category.isActive,
      },
      planned: decimalOrNull(line.planned),
      spent: decimal(line.spent),
      left: line.planned === undefined ? null : decimal(line.planned - line.spent),
      used_percent: line.used,
      planned_to_date: decimalOrNull(line.toDate),
      state: line.state,
    })),
  };
});

on("GET", "/budget/{year}/monthly/", WHOLE_BOOKS, (call) => {
  const year = yearIn(call);
  const { spent, months } = budgetOf(call.world, year);
  // Totals and guide both follow the order of months, so the same index means the same month in
  // each. A month may lack either figure.
  return {
    year,
    total: decimal(spent),
    totals: months.map((month) => decimalOrNull(month.spent)),
    guide: months.map(({ pace }) => decimalOrNull(pace)),
  };
});

on("GET", "/budget/{year}/export/", WHOLE_BOOKS, (call) => {
  const year = yearIn(call);
  const { lines, assembly, planned, spent } = budgetOf(call.world, year);
  // Shaped like a budget line so that the same columns can print it. It has both names, since
  // nameIn picks one by language, and its planned amount is only filled in when there is an
  // assembly.
  const total = { category: { name: "Total", nameAr: "المجموع" }, planned: assembly && planned, spent };
  return exportList(call, {
    title: { fr: `Budget ${year}`, ar: `ميزانية ${year}` },
    rows: [...lines, total],
    columns: [
      { fr: "Catégorie", ar: "الفئة", of: ({ category }, language) => nameIn(language, category) },
      { fr: "Prévu", ar: "المتوقع", of: ({ planned }) => (planned === undefined ? null : dirhams(planned)) },
      { fr: "Dépensé", ar: "المصروف", of: ({ spent }) => dirhams(spent) },
      {
        fr: "Reste",
        ar: "المتبقي",
        // Overspending gives a negative amount: 500 planned and 650 spent leave -150. A plan of 0
        // is still a figure; only undefined leaves the cell without one.
        of: ({ planned, spent }) => (planned === undefined ? null : dirhams(planned - spent)),
      },
    ],
  });
});
