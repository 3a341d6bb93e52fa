/*
 * Lists a budget's categories under a switch of views, each with its spending, its state and a bar
 * for the share used. BudgetLines holds the chosen view as its only state and hands each line that
 * rowsOf lets through to CategoryRow, which draws the row and leaves the bar to Used. The totals
 * come ready-made in the budget and are not added up from the lines here.
 */
import { useState } from "react";
import { View, type ViewStyle } from "react-native";
import { isNegative } from "@/core/format/amounts";
import { useMoney, useT } from "@/core/messages";
import { CountedViews } from "@/shell/kits/list/views";
import { metrics, ProgressBar, Row, Section, StatusPill, spacing, Text } from "@/ui";
import {
  BUDGET_VIEWS,
  type Budget,
  type BudgetLine,
  type BudgetView,
  isAheadOfPace,
  rowsOf,
  shareOf,
  stateTone,
} from "../data/budget";

type Props = { budget: Budget };

/** Category by category, all of them or those in one state. */
export function BudgetLines({ budget }: Props) {
  const t = useT("syndics.budget");
  const words = useT("mobile.upkeep.budget");
  const [view, setView] = useState<BudgetView>("all");
  // Only the list follows the chosen view. An empty result shows the "none" row, and the total
  // appears only under "all", because budget.totals would not add up with a filtered list.
  const lines = rowsOf(budget.rows, view);
  // Counts are taken from all the budget's rows, not from the filtered lines, so they stay the
  // same when the view changes.
  const views = BUDGET_VIEWS.map((key) => ({
    key,
    label: t(`views.${key}`),
    count: rowsOf(budget.rows, key).length,
  }));
  return (
    <>
      <View style={{ marginTop: spacing.md }}>
        <CountedViews words={words} views={views} value={view} onChange={setView} testID="budget-view" />
      </View>
      <Section title={t("table.title")} footer={t("table.description")}>
        {lines.map((line) => (
          <CategoryRow key={line.category.id} line={line} />
        ))}
        {!lines.length && <Row title={t("table.none")} titleTone="secondary" />}
        {lines.length > 0 && view === "all" && <TotalRow totals={budget.totals} />}
      </Section>
    </>
  );
}

/**
 * One category. Without a planned amount the subtitle is dropped altogether, while a planned
 * amount whose rest is null reads with a dash. A category that is switched off stays listed, with
 * that said in its title.
 */
function CategoryRow({ line }: { line: BudgetLine }) {
  const t = useT("syndics.budget");
  const words = useT("mobile.upkeep.budget");
  const money = useMoney();
  const { category, planned, left, state } = line;
  const { id, name } = category;
  const rest = left === null ? "—" : money.full(left);
  return (
    <View>
      <Row
        title={category.is_active ? name : words("off", { name, off: t("table.switchedOff") })}
        subtitle={planned === null ? undefined : words("plannedLeft", { planned: money.full(planned), rest })}
        wholeSubtitle
        value={money.full(line.spent)}
        valueTone={isNegative(left) ? "destructive" : "default"}
        valueBadge={
          <StatusPill label={t(`state.${state}`)} tone={stateTone(state)} testID={`budget-row-${id}-state`} />
        }
        testID={`budget-row-${id}`}
      />
      <Used line={line} />
    </View>
  );
}

/**
 * The bar and the sentence under a category. The sentence gives either the amount planned to date,
 * when spending runs ahead of it, or the percentage used.
 */
function Used({ line }: { line: BudgetLine }) {
  const t = useT("syndics.budget.table");
  const words = useT("mobile.upkeep.budget");
  const money = useMoney();
  const { used_percent: used, planned_to_date: pace, category, state } = line;
  // No percentage means no bar at all, rather than an empty one that would read as nothing spent.
  // The return stands after the hooks, which React needs called in the same order on each render.
  if (used === null) return null;
  // The null test comes first, so money.full(pace) below is reached only with an amount.
  const isAhead = pace !== null && isAheadOfPace(line);
  return (
    <View style={USED}>
      <ProgressBar
        share={shareOf(used)}
        tone={stateTone(state)}
        label={t("usedOf", { name: category.name })}
      />
      <Text variant="footnote" tone={isAhead ? "default" : "secondary"}>
        {isAhead
          ? t("aheadOfPace", { amount: money.full(pace) })
          : words("used", { share: t("percent", { n: used }) })}
      </Text>
    </View>
  );
}

/**
 * The year's sums in the shape of a category row, with the percentage as a note in place of the
 * bar and the state. A null percentage or rest reads as a dash, not as zero.
 */
function TotalRow({ totals }: Pick<Budget, "totals">) {
  const t = useT("syndics.budget.table");
  const words = useT("mobile.upkeep.budget");
  const money = useMoney();
  const { planned, left, spent, used_percent: used } = totals;
  return (
    <Row
      title={t("total")}
      subtitle={words("plannedLeft", {
        planned: money.full(planned),
        rest: left === null ? "—" : money.full(left),
      })}
      wholeSubtitle
      value={money.full(spent)}
      valueTone="default"
      valueNote={used === null ? "—" : t("percent", { n: used })}
      testID="budget-total"
    />
  );
}

const USED: ViewStyle = {
  gap: spacing.xxs,
  paddingHorizontal: metrics.screenMargin,
  paddingBottom: spacing.sm,
};
