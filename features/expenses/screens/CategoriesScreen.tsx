/*
 * Lists the expense categories in two views, active and switched off, with the year's spending
 * beside each. The chosen view is state of the screen and drives the list, its empty text and
 * which count has to be read separately. Spending is a read of its own, matched to the rows by
 * category id. The right to record expenses decides whether a user can add a category or open the
 * menu of a row.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import type { DecimalString } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { sheetHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useCounted, usePartTitle } from "@/shell/kits/list/total";
import { CountedViews } from "@/shell/kits/list/views";
import { moves } from "@/shell/kits/record/moves";
import { useCan, useThisYear } from "@/shell/me";
import { Row } from "@/ui";
import {
  type CategoryView,
  type ExpenseCategory,
  useCategories,
  useCategoryCount,
  useCategorySpending,
} from "../data/categories";
import { useNamedMenu } from "../parts/useNamedMenu";

/** What the residence spends money on, and what each weighs in this year's pot. */
export function CategoriesScreen() {
  const t = useT("mobile.corrections.categories");
  const router = useRouter();
  // One right governs the header button, the floating button and the row menu alike, so a user
  // without it gets a list to read, with rows that can't be pressed.
  const mayRecord = useCan()("expenses.record");
  const [view, setView] = useState<CategoryView>("active");
  const categories = useCategories(view);
  const year = useThisYear();
  // This doesn't depend on the view: switching between active and off changes the rows, and each
  // looks up its amount in the same map.
  const spending = useCategorySpending(year);
  const rowsTitle = usePartTitle(useT("syndics.nav")("expenses"));
  const openMenu = useCategoryMenu();
  // No id is passed here. The menu opens the same sheet with the id of the category when it is to
  // be renamed.
  const add = () => router.push(sheetHref("/corrections-name", { kind: "category" }));
  return (
    <ListFrame
      title={t("title")}
      header={moves(mayRecord && { key: "add", icon: "add", label: t("add"), run: add })}
      list={categories}
      rows={categories.rows}
      rowsTitle={rowsTitle}
      renderRow={(category) => (
        <CategoryRow
          category={category}
          spent={spending.get(category.id)}
          year={year}
          onPress={mayRecord ? () => openMenu(category, category.expense_count > 0) : undefined}
        />
      )}
      tools={
        <Views
          value={view}
          onChange={setView}
          count={categories.state === "ready" ? categories.count : undefined}
        />
      }
      firstUse={{ icon: "tag", title: t(view === "active" ? "emptyActive" : "emptyOff") }}
      fab={mayRecord && { icon: "add", label: t("add"), onPress: add, testID: "add-category" }}
      testID="categories"
    />
  );
}

type ViewsProps = {
  value: CategoryView;
  onChange: (view: CategoryView) => void;
  /** Of the view that is shown. */
  count: number | undefined;
};

function Views({ value, onChange, count }: ViewsProps) {
  const t = useT("mobile.corrections.categories");
  // The list on screen brings its own count, so only the opposite view is asked for: with "active"
  // shown, this counts "off". The label of the shown view has no number until its list is ready.
  const other = useCategoryCount(value === "active" ? "off" : "active").data;
  const views = (["active", "off"] as const).map((key) => ({
    key,
    label: t(key),
    count: key === value ? count : other,
  }));
  return <CountedViews words={t} views={views} value={value} onChange={onChange} testID="categories-view" />;
}

/**
 * Gives the shared menu the words and endpoints for categories. Whether a category counts as used
 * isn't decided here: the row passes `expense_count > 0` when it opens the menu, so a single
 * expense is enough to rule out deletion.
 */
function useCategoryMenu() {
  const t = useT("mobile.corrections.categories");
  return useNamedMenu({
    kind: "category",
    words: {
      off: t("offBody"),
      deleteTitle: (name) => t("deleteTitle", { name }),
      deleteBody: t("deleteBody"),
    },
    calls: {
      off: (category_id) =>
        api.post("/expense-categories/{category_id}/switch-off/", { path: { category_id } }),
      on: (category_id) =>
        api.post("/expense-categories/{category_id}/switch-on/", { path: { category_id } }),
      remove: (category_id) => api.delete("/expense-categories/{category_id}/", { path: { category_id } }),
    },
  });
}

type RowProps = {
  category: ExpenseCategory;
  spent: DecimalString | undefined;
  year: number;
  onPress?: () => void;
};

/**
 * `spent` is undefined while spending is unread or when the map has no entry for the category, and
 * then no amount is shown. A "0.00" would be shown, since a string with characters in it is
 * truthy.
 */
function CategoryRow({ category, spent, year, onPress }: RowProps) {
  const t = useT("mobile.corrections.categories");
  const money = useMoney();
  const counted = useCounted();
  const { id, name, expense_count: count, from_starting_list: isGiven } = category;
  return (
    <Row
      icon="tag"
      title={name}
      subtitle={inLine(counted(count, t("expenses", { count })), isGiven && t("starting"))}
      value={spent && money.full(spent)}
      valueNote={t("thisYear", { year: String(year) })}
      onPress={onPress}
      testID={`category-${id}`}
    />
  );
}
