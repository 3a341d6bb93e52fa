/*
 * Shows the figures of one year's pot as four separate sections: the steps from start to end, the
 * months, the categories and the collections. Each takes the same pot and only formats it; no sum
 * is worked out here. Amounts stay decimal strings until they are formatted, and toneOf marks the
 * negative ones.
 */
import type { DecimalString } from "@/core/format";
import { isNegative } from "@/core/format/amounts";
import { monthTitle } from "@/core/format/days";
import { useLanguage, useMoney, useT } from "@/core/messages";
import { Row, Section } from "@/ui";
import type { PotFigures } from "../data/pot";

type Props = { pot: PotFigures };

const toneOf = (amount: DecimalString) => (isNegative(amount) ? "destructive" : "default");

/** How the year went from what there was to what is left. */
export function PotSteps({ pot }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  // The titles serve as React keys below, so the six translations have to differ from one another.
  const steps: [title: string, amount: DecimalString][] = [
    [t("atStart"), pot.at_start],
    [t("paidByOwners"), pot.paid_by_owners],
    [t("refundedToOwners"), pot.refunded_to_owners],
    [t("spent"), pot.spent],
    [t("givenBack"), pot.given_back_by_payees],
    [t("atEnd"), pot.at_end],
  ];
  return (
    <Section title={t("steps", { year: pot.year })} footer={t("note")}>
      {steps.map(([title, amount]) => (
        <Row key={title} title={title} value={money.full(amount)} valueTone={toneOf(amount)} />
      ))}
    </Section>
  );
}

export function PotMonths({ pot: { months } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  const language = useLanguage();
  // Without months the whole section goes, title included.
  if (!months.length) return null;
  // The month is cut to its first seven characters for the title, so "2026-03-01" would become
  // "2026-03"; the uncut value stays the key.
  return (
    <Section title={t("months")}>
      {months.map(({ month, money_in, money_out, left }) => (
        <Row
          key={month}
          title={monthTitle(month.slice(0, 7), language)}
          subtitle={t("inOut", { in: money.full(money_in), out: money.full(money_out) })}
          value={money.full(left)}
          valueTone={toneOf(left)}
        />
      ))}
    </Section>
  );
}

export function PotCategories({ pot: { by_category: categories } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  // Unlike the months, an empty list keeps its section and says so in a row. A negative net keeps
  // the default tone here.
  return (
    <Section title={t("categories")} footer={t("categoriesFooter")}>
      {categories.map(({ category, net }) => (
        <Row key={category.id} title={category.name} value={money.full(net)} valueTone="default" />
      ))}
      {!categories.length && <Row title={t("noCategory")} titleTone="secondary" />}
    </Section>
  );
}

/** Beside the pot, never in it. */
export function PotCollections({ pot: { collections } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  if (!collections.length) return null;
  // The tone follows what is left, not what was collected, which appears only in the subtitle.
  return (
    <Section title={t("collections")} footer={t("collectionsFooter")}>
      {collections.map(({ collection, collected, left }) => (
        <Row
          key={collection.id}
          title={collection.name}
          subtitle={t("collected", { amount: money.full(collected) })}
          value={money.full(left)}
          valueTone={toneOf(left)}
          valueNote={t("left")}
        />
      ))}
    </Section>
  );
}
