/*
 * Builds the large-tile home from panels that the screen has already asked for. Figures turns them
 * into one section of amounts, and useTiles turns the account's rights into the moves behind the
 * tiles. Nothing is fetched for the figures here, so loading and failure are read from the panels.
 * The height of the screen only decides which of the two parts stands on top.
 */
import { useRouter } from "expo-router";
import { View, type ViewStyle } from "react-native";
import { inLine, useMoney, useT } from "@/core/messages";
import { NEW_ANNOUNCEMENT, useMoneyRecords, useOpenTab, useWorkRecords } from "@/shell/addresses";
import { useSummedPart } from "@/shell/kits/list/total";
import { type Move, moves } from "@/shell/kits/record/moves";
import { useCan, useMe } from "@/shell/me";
import { HeroSlot, metrics, Row, Section, spacing, useLowScreen } from "@/ui";
import type { HomePanels } from "../data/panels";
import { ActionTile } from "./ActionTile";
import { LoadingSection } from "./PanelSection";

/** The home of small residences: three figures and the daily tasks, large. */
export function SimpleHome({ panels }: { panels: HomePanels }) {
  // Without a single right the list is empty and the whole slot is left out; the figures still
  // show.
  const tiles = useTiles();
  // Under a message from Nelvo there would be no room for both, and the tasks are what most come for.
  const low = useLowScreen();
  return (
    <>
      {!low && <Figures panels={panels} />}
      {tiles.length > 0 && (
        <HeroSlot>
          <View style={TILES}>
            {tiles.map((tile) => (
              <ActionTile
                key={tile.key}
                move={tile}
                look={tile.key === "collect" ? "main" : "large"}
                testID={`simple-action-${tile.key}`}
              />
            ))}
          </View>
        </HeroSlot>
      )}
      {low && <Figures panels={panels} />}
    </>
  );
}

function Figures({ panels: { payments, owed, pot } }: { panels: HomePanels }) {
  const t = useT("mobile.simple");
  const money = useMoney();
  // Decides only whether the owed row can be pressed. Without reminders.see the total still shows
  // but leads nowhere.
  const can = useCan();
  const openTab = useOpenTab();
  const part = useSummedPart();
  // A panel that is not enabled is neither waited for nor given a placeholder: with payments and
  // pot enabled, two skeleton rows stand in.
  const asked = [payments, owed, pot].filter(({ isEnabled }) => isEnabled);
  // One read still loading holds back all the figures, so the rows come together instead of
  // pushing the tiles down one by one. Without a part the received row has no subtitle, and
  // ONE_LINE evens out that difference in height.
  if (asked.some(({ isLoading }) => isLoading)) {
    return (
      <View style={payments.isEnabled && !part && { marginBottom: ONE_LINE }}>
        <LoadingSection skeletons={asked.length} />
      </View>
    );
  }
  // Reached with nothing to show when no panel is enabled or none brought data. If only some
  // failed, just their rows are missing.
  if (!asked.some(({ data }) => data)) return null;
  return (
    <Section>
      {payments.data && (
        <Row
          icon="payments"
          title={t("received")}
          subtitle={part}
          value={money.full(payments.data.received_this_month)}
          valueTone="default"
          testID="simple-received"
        />
      )}
      {owed.data && (
        <Row
          icon="warning"
          title={t("owed")}
          subtitle={inLine(t("owedContext", { count: owed.data.units_owing }), part)}
          value={money.full(owed.data.total_owed)}
          valueTone={owed.data.units_owing > 0 ? "destructive" : "default"}
          onPress={can("reminders.see") ? () => openTab("reminders", { view: "all" }) : undefined}
          testID="simple-owed"
        />
      )}
      {pot.data && (
        <Row
          icon="pot"
          title={t("pot")}
          subtitle={t("potContext")}
          value={money.full(pot.data.left)}
          valueTone="default"
          testID="simple-pot"
        />
      )}
    </Section>
  );
}

function useTiles(): Move[] {
  const t = useT("mobile.simple");
  const can = useCan();
  // A missing list of support sessions counts like an empty one, so the announcement tile goes
  // only while at least one session is listed.
  const { data: me } = useMe();
  const router = useRouter();
  const openTab = useOpenTab();
  const { record } = useMoneyRecords();
  const { recordExpense } = useWorkRecords();
  return moves(
    can("payments.record") && { key: "collect", icon: "cash", label: t("collect"), run: () => record() },
    can("expenses.record") && {
      key: "expense",
      icon: "expense",
      label: t("expense"),
      run: () => recordExpense(),
    },
    can("reminders.see") && {
      key: "unpaid",
      icon: "reminders",
      label: t("unpaid"),
      // Opens the tab without a view of its own, unlike the owed figure, which asks for all.
      run: () => openTab("reminders"),
    },
    // Nothing is announced in the residence's name while the vendor's support is in it.
    can("announcements.create") &&
      !me?.active_support_sessions?.length && {
        key: "announcement",
        icon: "megaphone",
        label: t("announcement"),
        run: () => router.push(NEW_ANNOUNCEMENT),
      },
  );
}

/** The first figure has a line less than the placeholders: the tiles below must not move under a finger. */
const ONE_LINE = metrics.touchTarget + spacing.xs - metrics.rowMinHeight;

const TILES: ViewStyle = { flexDirection: "row", flexWrap: "wrap", gap: spacing.sm };
