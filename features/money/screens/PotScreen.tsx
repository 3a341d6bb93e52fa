/*
 * Shows one year's figures of the pot, with a switch between this year and the one before. The
 * choice becomes a year number, usePot reads that year, and ReadGate hands the figures to the
 * parts below it. Title and switch stand outside the gate, so the year can be changed whatever
 * state the read is in. Leads gets the year alone, as its rows lead to other screens and show no
 * figures.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { isNegative } from "@/core/format/amounts";
import { useDate, useMoney, useT } from "@/core/messages";
import { budgetHref, officeFormHref, useRecordTab } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { ReadGate } from "@/shell/kits/read";
import { Header } from "@/shell/kits/record/header";
import { useThisYear } from "@/shell/me";
import { Banner, HeroAmount, HeroSlot, Row, Section, SegmentedControl } from "@/ui";
import { type PotFigures, usePot } from "../data/pot";
import { PotCategories, PotCollections, PotMonths, PotSteps } from "../parts/PotYear";

/** The common pot, year by year: what the records say came in, went out and is left. */
export function PotScreen() {
  const title = useT("syndics.nav")("pot");
  const thisYear = useThisYear();
  // Kept as a word and not as a number, so the choice follows thisYear: when 2030 turns into 2031,
  // "last" moves from 2029 to 2030.
  const [view, setView] = useState<"this" | "last">("this");
  const year = view === "this" ? thisYear : thisYear - 1;
  const pot = usePot(year);
  const years = [
    { key: "this", label: String(thisYear) },
    { key: "last", label: String(thisYear - 1) },
  ] as const;
  // Refreshing reads only the chosen year again.
  return (
    <AppScreen onRefresh={() => void pot.refetch()} testID="pot">
      <Header title={title} />
      <SegmentedControl value={view} onChange={setView} segments={years} testID="pot-year" />
      <ReadGate read={pot} skeletons={6}>
        {(figures) => (
          <>
            <Warnings pot={figures} />
            <Left pot={figures} isNow={view === "this"} />
            <Leads year={year} />
            <PotSteps pot={figures} />
            <PotMonths pot={figures} />
            <PotCategories pot={figures} />
            <PotCollections pot={figures} />
          </>
        )}
      </ReadGate>
    </AppScreen>
  );
}

type Props = { pot: PotFigures };

function Warnings({ pot }: Props) {
  const t = useT("mobile.pot");
  const missing = useT("mobile.office.pot")("openingMissing");
  // The code is the key, so a code may come once per pot. Every code other than
  // POT_OPENING_MISSING gets the text with the count, where a missing count reads as 0; another
  // kind of warning needs its own branch here.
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
  // The year in the label comes from the figures, not from the switch, so label and amount belong
  // to the same read. An amount below zero turns the tone to destructive.
  return (
    <HeroSlot>
      <HeroAmount
        label={isNow ? t("leftToday") : t("leftAtEnd", { year: pot.year })}
        amount={money.figure(pot.at_end)}
        currency={money.currency}
        tone={isNegative(pot.at_end) ? "destructive" : "default"}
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
  // The budget opens on the year chosen above: with 2030 as this year and "last" selected, the
  // link carries 2029. The opening's link carries no year.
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
