/*
 * Sums up a budget year: what was spent against the plan, what is left, how much of the year has
 * passed, and warnings for a year without a plan or for spending that was not planned.
 * BudgetTotals takes the budget apart for its rows, and PlanRow also decides by the reader's
 * rights whether it leads anywhere. BudgetNotes is exported apart, so the caller places the
 * reading notes itself. The figures come from the budget as given; nothing is summed here.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { unsigned } from "@/core/format";
import { isNegative, isPositive } from "@/core/format/amounts";
import { useDate, useMoney, useT } from "@/core/messages";
import { placeHref, useRecordTab, yearPlanHref } from "@/shell/addresses";
import { useCan } from "@/shell/me";
import { Banner, HeroAmount, HeroSlot, metrics, ProgressBar, Row, Section, spacing, Text } from "@/ui";
import { type Budget, shareOf } from "../data/budget";

type Props = { budget: Budget };

/** The year as a whole: spent, planned, left. */
export function BudgetTotals({ budget }: Props) {
  const t = useT("syndics.budget");
  const money = useMoney();
  const { totals, plan } = budget;
  const year = String(budget.year);
  return (
    <>
      {!plan && <Warning message={`${t("plan.noneTitle", { year })} — ${t("plan.none")}`} />}
      <Spent budget={budget} />
      <Section>
        <PlanRow plan={plan} />
        <Row
          title={t("figures.planned")}
          value={money.full(totals.planned)}
          valueTone="default"
          testID="budget-planned"
        />
        <LeftRow left={totals.left} />
        <ElapsedRow budget={budget} />
      </Section>
      {isPositive(totals.spent_not_planned) && (
        <Warning message={t("notPlanned.description", { amount: money.full(totals.spent_not_planned) })} />
      )}
    </>
  );
}

/**
 * The padding lines the boxed banner up with the screen margin; it is used above the figures and
 * below them.
 */
const Warning = ({ message }: { message: string }) => (
  <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.sm }}>
    <Banner boxed tone="warning" icon="warning" message={message} />
  </View>
);

/**
 * The large amount spent, with its share of the plan beneath.
 */
function Spent({ budget: { totals, plan } }: Props) {
  const t = useT("syndics.budget");
  const words = useT("mobile.upkeep.budget");
  const money = useMoney();
  const { spent, planned, left, used_percent: used } = totals;
  // A comparison needs both a plan and a percentage. If either is missing, the text says there is
  // no plan to compare with and the bar is left out.
  const compared = plan !== null && used !== null;
  // Overspending is read from the sign of what is left, not from the percentage, as LeftRow does
  // too, so both turn red together.
  const isOver = isNegative(left);
  return (
    <HeroSlot>
      <HeroAmount
        label={t("figures.spent")}
        amount={money.figure(spent)}
        currency={money.currency}
        tone={isOver ? "destructive" : "default"}
        context={
          compared
            ? words("ofPlan", { share: t("table.percent", { n: used }), planned: money.full(planned) })
            : t("figures.spentNoPlan")
        }
      />
      {compared && (
        <ProgressBar
          share={shareOf(used)}
          tone={isOver ? "destructive" : "brand"}
          label={t("figures.spentHint", { share: used })}
          testID="budget-used"
        />
      )}
    </HeroSlot>
  );
}

/** Leads to the plan, or to where one is made. */
function PlanRow({ plan }: Pick<Budget, "plan">) {
  const t = useT("syndics.budget.plan");
  const date = useDate();
  const router = useRouter();
  const tab = useRecordTab();
  // This right decides both branches below: without it no row can be pressed, since both targets
  // belong to the assemblies.
  const seesAssemblies = useCan()("assemblies.see");
  // Without a plan, those who may see assemblies get a way there. For others the row would have
  // nothing to say, as the warning above already tells that there is no plan.
  if (!plan) {
    if (!seesAssemblies) return null;
    const open = () => router.push(placeHref(tab, "assemblies"));
    return <Row icon="event" title={t("toAssemblies")} onPress={open} testID="budget-assemblies" />;
  }
  const { assembly, presented } = plan;
  const about = { title: assembly.title, date: date(assembly.date, "long") };
  // A plan that was not yet presented gets a second line with a hint, hence the line break in the
  // text.
  const told = presented ? t("presented", about) : `${t("notPresented", about)}\n${t("notPresentedHint")}`;
  if (!seesAssemblies) return <Row icon="event" title={told} testID="budget-plan" />;
  // The sentence names assembly and day: beside a value it would be cut.
  return (
    <Row
      icon="event"
      title={t("open")}
      subtitle={told}
      wholeSubtitle
      onPress={() => router.push(yearPlanHref(assembly.id))}
      testID="budget-plan"
    />
  );
}

/**
 * What is left of the plan. With 1000 planned and 1120 spent, a left of -120 shows in red, and the
 * note names the excess without its sign. A null left shows a dash and no note.
 */
function LeftRow({ left }: Pick<Budget["totals"], "left">) {
  const t = useT("syndics.budget.figures");
  const money = useMoney();
  const isOver = isNegative(left);
  return (
    <Row
      title={t("left")}
      value={left === null ? "—" : money.full(left)}
      valueTone={isOver ? "destructive" : "default"}
      valueNote={left !== null && isOver ? t("leftOver", { amount: money.full(unsigned(left)) }) : undefined}
      testID="budget-left"
    />
  );
}

/**
 * The share of the year gone by, to be held against the share used; the subtitle names the day the
 * figures are from. A null share reads as a dash.
 */
function ElapsedRow({ budget: { as_of, elapsed_share: share } }: Props) {
  const t = useT("syndics.budget");
  const date = useDate();
  return (
    <Row
      title={t("figures.elapsed")}
      subtitle={t("figures.elapsedHint", { date: date(as_of, "long") })}
      value={share === null ? "—" : t("table.percent", { n: share })}
      valueTone="default"
      testID="budget-elapsed"
    />
  );
}

/** How the figures are to be read. */
export function BudgetNotes({ budget: { plan, alert_percent: n } }: Props) {
  // The sentence about the alert percentage appears only with a plan, as there is nothing to
  // measure against otherwise.
  const t = useT("syndics.budget");
  return (
    <View style={{ padding: metrics.screenMargin, gap: spacing.xs }}>
      {plan && (
        <Text variant="footnote" tone="secondary">
          {t("alertSetting", { n })}
        </Text>
      )}
      <Text variant="footnote" tone="secondary">
        {t("note")}
      </Text>
    </View>
  );
}
