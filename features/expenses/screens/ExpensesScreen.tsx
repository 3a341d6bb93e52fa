/*
 * Lists expenses under month headings, with a search, this month's total and a menu for export and
 * related lists. The settled search text is the shared thread: it selects the rows, narrows the
 * export and hides the total while it is set. Total and menu come from two hooks below, each with
 * its own reads, so the list doesn't wait for them.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { monthTitle } from "@/core/format/days";
import { useLanguage, useT } from "@/core/messages";
import { EXPENSE_CATEGORIES, SUPPLIER_REFUNDS, useWorkRecords } from "@/shell/addresses";
import { useListExport } from "@/shell/files";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { sectionsOf } from "@/shell/kits/list/sections";
import type { Total } from "@/shell/kits/list/total";
import { type Move, moves, useMenuButton } from "@/shell/kits/record/moves";
import { useCan, useToday } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { useExpenses, useMonthSpent } from "../data/expenses";
import { ExpenseListRow } from "../parts/ExpenseListRow";

/** All that the residence paid, month by month. */
export function ExpensesScreen() {
  const t = useT("mobile.expenses");
  const title = useT("syndics.nav")("expenses");
  const actions = useT("mobile.actions");
  const language = useLanguage();
  const mayRecord = useCan()("expenses.record");
  const { openExpense, recordExpense } = useWorkRecords();
  const search = useSearch();
  // The settled text is used rather than each keystroke. Rows are then grouped by the first seven
  // characters of `paid_on`: "2026-03-05" goes under the title of "2026-03".
  const expenses = useExpenses(search.settled);
  const spent = useSpent();
  const more = useMore(title, search.settled);
  // Wrapped so that whatever the button passes on a press can't end up as an argument of
  // `recordExpense`.
  const record = () => recordExpense();
  return (
    <ListFrame
      title={title}
      header={moves(more.button)}
      busy={more.busy}
      list={expenses}
      sections={sectionsOf(expenses.rows, ({ paid_on }) => monthTitle(paid_on.slice(0, 7), language))}
      renderRow={(expense) => <ExpenseListRow expense={expense} onPress={() => openExpense(expense.id)} />}
      search={{ ...search, placeholder: t("search") }}
      total={!search.settled && spent}
      noMatch={(query) => ({ title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon: "expense",
        title: t("empty"),
        body: t("emptyBody"),
      }}
      onRefresh={useReadAgain(keys.expenses.of())}
      fab={
        mayRecord && { icon: "expense", label: actions("expense"), onPress: record, testID: "record-expense" }
      }
      testID="expenses"
    />
  );
}

/** What was spent this month. A search finds expenses of any month. */
function useSpent(): Total | "loading" | false {
  const t = useT("mobile.expenses");
  const { data, isPending } = useMonthSpent(useToday());
  // Three outcomes without a summary or with one: "loading" while the first answer is awaited,
  // `false` if it failed or brought no summary, and otherwise the total. With `false` the list
  // simply has no total.
  if (!data?.summary) return isPending && "loading";
  // Cancelled expenses are taken off the count: 12 in the month with 2 cancelled reads as 10.
  const { total_recorded: amount, count, count_cancelled } = data.summary;
  return { label: t("thisMonth"), amount, context: t("count", { count: count - count_cancelled }) };
}

/** What else there is to do about expenses. The export holds what the search finds. */
function useMore(title: string, search: string): { button: Move | false; busy: boolean } {
  const t = useT("mobile.corrections.expenses");
  const router = useRouter();
  const menuButton = useMenuButton();
  // The same text that filters the list goes into the export, newest payment first. An empty
  // search becomes `undefined`, so that no blank filter is passed on.
  const { busy, open } = useListExport(
    (format, lang) =>
      api.get("/expenses/export/", {
        query: { format, lang, ordering: "-paid_on", search: search || undefined },
      }),
    title,
  );
  // The button can be `false`, which is why the screen passes it through `moves` before it reaches
  // the header.
  const button = menuButton(t("menu"), title, [
    { key: "export", label: t("export"), icon: "share", run: open },
    {
      key: "refunds",
      label: t("supplierRefunds"),
      icon: "refund",
      run: () => router.push(SUPPLIER_REFUNDS),
    },
    {
      key: "categories",
      label: t("categories"),
      icon: "document",
      run: () => router.push(EXPENSE_CATEGORIES),
    },
  ]);
  // `busy` tells of the export alone; the other two entries just open another screen.
  return { button, busy };
}
