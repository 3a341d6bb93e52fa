import { useRouter } from "expo-router";
import { View, type ViewStyle } from "react-native";
import { useMoney, useT } from "@/core/messages";
import { NEW_ANNOUNCEMENT, useMoneyRecords, useWorkRecords } from "@/shell/addresses";
import { type Move, moves } from "@/shell/kits/moves";
import { useCan, useMe } from "@/shell/me";
import { HeroSlot, Icon, metrics, Row, Section, spacing, Text, Touchable, useTheme } from "@/ui";
import type { HomePanels } from "../data/panels";
import { LoadingSection } from "./PanelSection";

/** The home of small residences: three figures and the daily tasks, large. */
export function SimpleHome({ panels }: { panels: HomePanels }) {
  const tiles = useTiles();
  return (
    <>
      <Figures panels={panels} />
      {tiles.length > 0 && (
        <HeroSlot>
          <View style={TILES}>
            {tiles.map((tile) => (
              <BigAction key={tile.key} tile={tile} primary={tile.key === "collect"} />
            ))}
          </View>
        </HeroSlot>
      )}
    </>
  );
}

function Figures({ panels: { payments, owed, pot } }: { panels: HomePanels }) {
  const t = useT("mobile.simple");
  const money = useMoney();
  const can = useCan();
  const router = useRouter();
  const asked = [payments, owed, pot].filter(({ isEnabled }) => isEnabled);
  if (asked.some(({ isLoading }) => isLoading)) return <LoadingSection rows={asked.length} />;
  if (!asked.some(({ data }) => data)) return null;
  return (
    <Section>
      {payments.data && (
        <Row
          icon="payments"
          title={t("received")}
          value={money.full(payments.data.received_this_month)}
          valueTone="default"
          testID="simple-received"
        />
      )}
      {owed.data && (
        <Row
          icon="warning"
          title={t("owed")}
          subtitle={t("owedContext", { count: owed.data.units_owing })}
          value={money.full(owed.data.total_owed)}
          valueTone={owed.data.units_owing > 0 ? "destructive" : "default"}
          onPress={can("reminders.see") ? () => router.navigate("/reminders") : undefined}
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
  const { data: me } = useMe();
  const router = useRouter();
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
      run: () => router.navigate("/reminders"),
    },
    // Nothing is announced in the residence's name while the vendor's support is in it.
    can("announcements.create") &&
      !me?.active_support_sessions.length && {
        key: "announcement",
        icon: "megaphone",
        label: t("announcement"),
        run: () => router.push(NEW_ANNOUNCEMENT),
      },
  );
}

function BigAction({ tile: { key, icon, label, run }, primary }: { tile: Move; primary: boolean }) {
  const { colors } = useTheme();
  const ink = primary ? colors.brandForeground : colors.brand;
  return (
    <Touchable
      onPress={run}
      accessibilityLabel={label}
      testID={`simple-action-${key}`}
      style={[TILE, { backgroundColor: primary ? colors.brand : colors.brandTint }]}
    >
      <Icon name={icon} size={32} filled color={ink} />
      <Text variant="headline" align="center" style={{ color: ink }}>
        {label}
      </Text>
    </Touchable>
  );
}

const TILES: ViewStyle = { flexDirection: "row", flexWrap: "wrap", gap: spacing.sm };
const TILE: ViewStyle = {
  flexBasis: "47%",
  flexGrow: 1,
  minHeight: 2 * metrics.touchTarget,
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xs,
  paddingVertical: spacing.lg,
  paddingHorizontal: spacing.sm,
  borderRadius: 20,
  overflow: "hidden",
};
