/*
 * Puts the home tab together from the account and the panels, in the simple or the full form. The
 * account comes first: until it is there, only placeholders or its error are shown. After that
 * each panel loads and fails by itself, and one notice above the content speaks for all the
 * failures. Pulling down and trying again run the same refresh.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useAttention } from "@/features/vendor/data/news";
import { DeletionBanner } from "@/features/vendor/parts/DeletionBanner";
import { NewsRow } from "@/features/vendor/parts/NewsRow";
import { newsItemHref, useMoneyRecords } from "@/shell/addresses";
import { AppScreen } from "@/shell/frames";
import { useSummedPart } from "@/shell/kits/list/total";
import { PartlyLoaded } from "@/shell/kits/read";
import { useCan, useMe, useSimpleMode, useToday } from "@/shell/me";
import { HeroAmount, HeroSlot, PageTitle, Section, SkeletonRows } from "@/ui";
import { type HomePanels, useHomePanels } from "../data/panels";
import { FollowUp } from "../parts/FollowUp";
import { HomeHeader } from "../parts/HomeHeader";
import { LatestPayments } from "../parts/LatestPayments";
import { NextAssembly } from "../parts/NextAssembly";
import { NotLoaded } from "../parts/NotLoaded";
import { PanelSection } from "../parts/PanelSection";
import { Pot } from "../parts/Pot";
import { QuickActions } from "../parts/QuickActions";
import { SetupCard } from "../parts/SetupCard";
import { SimpleHome } from "../parts/SimpleHome";

/** The residence at a glance, and the shortest way to the tasks of the day. */
export function HomeScreen() {
  // Data is looked at before the error, so a failed refresh leaves the home standing with what was
  // read earlier.
  const me = useMe();
  const simple = useSimpleMode();
  const panels = useHomePanels();
  const mayRecord = useCan()("payments.record");
  const { record } = useMoneyRecords();
  const pay = useT("mobile.actions")("pay");

  // Panels that are not enabled must stay out: they have no data to wait for, and a refresh would
  // fetch them regardless.
  const asked = Object.values(panels).filter(({ isEnabled }) => isEnabled);
  // Only the first error found is passed on, even if several panels failed.
  const failed = asked.find(({ error }) => error);
  // NotLoaded needs every panel to have failed with nothing to show. If payments failed but the
  // pot was read, or a failed panel still has older data, it is PartlyLoaded. An empty list would
  // pass the test too, but then there is no failed panel and neither is drawn.
  const Failure = asked.every(({ error, data }) => error && !data) ? NotLoaded : PartlyLoaded;
  const refresh = () => {
    void me.refetch();
    for (const { refetch } of asked) void refetch();
  };

  return (
    <View style={{ flex: 1 }}>
      <HomeHeader />
      <AppScreen
        fab={
          mayRecord && !simple
            ? { icon: "payments", label: pay, onPress: () => record(), testID: "home-fab" }
            : undefined
        }
        testID="home"
        onRefresh={refresh}
      >
        {me.data ? (
          <>
            <TodayLine />
            <SetupCard />
            <DeletionBanner />
            <NelvoBanners />
            {failed && <Failure error={failed.error} onRetry={refresh} />}
            {simple ? <SimpleHome panels={panels} /> : <FullHome panels={panels} />}
          </>
        ) : me.error ? (
          <NotLoaded error={me.error} onRetry={refresh} />
        ) : (
          <>
            <PageTitle title={BLANK} line={BLANK} />
            <SkeletonRows />
          </>
        )}
      </AppScreen>
    </View>
  );
}

function TodayLine() {
  const t = useT("mobile.home");
  const date = useDate();
  return <PageTitle title={t("title")} line={date(useToday(), "weekday")} />;
}

function NelvoBanners() {
  const t = useT("mobile.home");
  const router = useRouter();
  // While the news is loading or after it failed this is an empty list, so no place is kept for
  // it.
  const banners = useAttention().data?.banners ?? [];
  if (!banners.length) return null;
  return (
    <Section title={t("fromNelvo")}>
      {banners.map((row) => (
        <NewsRow key={row.id} row={row} onPress={() => router.push(newsItemHref("home", row.id))} />
      ))}
    </Section>
  );
}

/**
 * The payments panel is used twice here, for the amount on top and for the latest payments, so
 * both appear and fail together. Each skeleton count should stay close to the rows its section
 * usually has, or what is below moves when the panel arrives.
 */
function FullHome({ panels }: { panels: HomePanels }) {
  const t = useT("mobile.home");
  const { payments, assembly, pot } = panels;
  return (
    <>
      <Received panels={panels} />
      <QuickActions />
      <FollowUp panels={panels} />
      <PanelSection read={payments} title={t("latest")} skeletons={5}>
        {(panel) => <LatestPayments panel={panel} />}
      </PanelSection>
      <PanelSection read={assembly} title={t("assembly")} skeletons={1}>
        {(panel) => <NextAssembly panel={panel} />}
      </PanelSection>
      <PanelSection read={pot} title={t("pot")} skeletons={4}>
        {(panel) => <Pot panel={panel} />}
      </PanelSection>
    </>
  );
}

/** Its frame stands before its figures come. */
function Received({ panels: { payments } }: { panels: HomePanels }) {
  const t = useT("mobile.home");
  const money = useMoney();
  const part = useSummedPart();
  // Without data the frame stays only while loading, with BLANK holding the height of each text;
  // after a failure, or when the panel is not enabled, it goes.
  const { data, isLoading } = payments;
  if (!data && !isLoading) return null;
  return (
    <HeroSlot>
      <HeroAmount
        contained
        label={inLine(t("received"), part)}
        amount={data ? money.figure(data.received_this_month) : BLANK}
        currency={data ? money.currency : BLANK}
        context={data ? t("today", { amount: money.full(data.received_today) }) : BLANK}
      />
    </HeroSlot>
  );
}

/** As high as a line of text. */
const BLANK = "\u00a0";
