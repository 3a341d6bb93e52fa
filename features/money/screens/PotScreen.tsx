import { useRouter } from "expo-router";
import { useState } from "react";
import type { DecimalString } from "@/core/format";
import { monthTitle } from "@/core/format/days";
import { useDate, useLanguage, useMoney, useT } from "@/core/messages";
import { budgetHref, officeFormHref, useRecordTab } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { Header } from "@/shell/kits/header";
import { ReadGate } from "@/shell/kits/read";
import { useToday } from "@/shell/me";
import { Banner, HeroAmount, HeroSlot, Row, Section, SegmentedControl } from "@/ui";
import { isNegative, type PotFigures, usePot } from "../data/pot";

/** The common pot, year by year: what the records say came in, went out and is left. */
export function PotScreen() {
  const title = useT("syndics.nav")("pot");
  const thisYear = Number(useToday().slice(0, 4));
  const [view, setView] = useState<"this" | "last">("this");
  const year = view === "this" ? thisYear : thisYear - 1;
  const pot = usePot(year);
  const years = [
    { key: "this", label: String(thisYear) },
    { key: "last", label: String(thisYear - 1) },
  ] as const;
  return (
    <AppScreen onRefresh={() => void pot.refetch()} testID="pot">
      <Header title={title} />
      <SegmentedControl value={view} onChange={setView} segments={years} testID="pot-year" />
      <ReadGate read={pot} rows={6}>
        {(figures) => (
          <>
            <Warnings pot={figures} />
            <Left pot={figures} isNow={view === "this"} />
            <Leads year={year} />
            <Steps pot={figures} />
            <Months pot={figures} />
            <Categories pot={figures} />
            <Collections pot={figures} />
          </>
        )}
      </ReadGate>
    </AppScreen>
  );
}

type Props = { pot: PotFigures };

const tone = (amount: DecimalString) => (isNegative(amount) ? "destructive" : "default");

function Warnings({ pot }: Props) {
  const t = useT("mobile.pot");
  const missing = useT("mobile.office.pot")("openingMissing");
  return pot.warnings.map(({ code, count = 0 }) => (
    <Banner
      key={code}
      tone="warning"
      icon="warning"
      message={code === "POT_OPENING_MISSING" ? missing : t("beforeOpening", { count })}
    />
  ));
}

function Left({ pot, isNow }: Props & { isNow: boolean }) {
  const t = useT("mobile.pot");
  const money = useMoney();
  const date = useDate();
  return (
    <HeroSlot>
      <HeroAmount
        label={isNow ? t("leftToday") : t("leftAtEnd", { year: pot.year })}
        amount={money.figure(pot.at_end)}
        currency={money.currency}
        tone={tone(pot.at_end)}
        context={t("asOf", { date: date(pot.as_of, "long") })}
      />
    </HeroSlot>
  );
}

/** Where the pot comes from, and what was planned with it. */
function Leads({ year }: { year: number }) {
  const opening = useT("syndics.pot.opening");
  const nav = useT("syndics.nav");
  const budget = useT("mobile.upkeep.budget");
  const router = useRouter();
  const tab = useRecordTab();
  return (
    <Section>
      <Row
        icon="pot"
        title={opening("current")}
        subtitle={opening("description")}
        wholeSubtitle
        onPress={() => router.push(officeFormHref("pot-opening"))}
        testID="pot-opening"
      />
      <Row
        icon="chart"
        title={nav("budget")}
        subtitle={budget("fromPot")}
        onPress={() => router.push(budgetHref(tab, year))}
        testID="budget"
      />
    </Section>
  );
}

function Steps({ pot }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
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
        <Row key={title} title={title} value={money.full(amount)} valueTone={tone(amount)} />
      ))}
    </Section>
  );
}

function Months({ pot: { months } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  const language = useLanguage();
  if (!months.length) return null;
  return (
    <Section title={t("months")}>
      {months.map(({ month, money_in, money_out, left }) => (
        <Row
          key={month}
          title={monthTitle(month.slice(0, 7), language)}
          subtitle={t("inOut", { in: money.full(money_in), out: money.full(money_out) })}
          value={money.full(left)}
          valueTone={tone(left)}
        />
      ))}
    </Section>
  );
}

function Categories({ pot: { by_category: categories } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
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
function Collections({ pot: { collections } }: Props) {
  const t = useT("mobile.pot");
  const money = useMoney();
  if (!collections.length) return null;
  return (
    <Section title={t("collections")} footer={t("collectionsFooter")}>
      {collections.map(({ collection, collected, left }) => (
        <Row
          key={collection.id}
          title={collection.name}
          subtitle={t("collected", { amount: money.full(collected) })}
          value={money.full(left)}
          valueTone={tone(left)}
          valueNote={t("left")}
        />
      ))}
    </Section>
  );
}
