/*
 * Gathers the home panels that call for action into one section of rows, most of which lead to the
 * matching list. It reads nothing itself: the panels come from the caller, already limited by
 * permission. First it waits for every enabled panel, then it draws a row for each one that has
 * data. A panel that failed costs only its own row.
 */
import { useRouter } from "expo-router";
import { useMoney, useT } from "@/core/messages";
import { balancesHref, useOpenTab, useWorkRecords } from "@/shell/addresses";
import { Row, Section, toneTint, useTheme } from "@/ui";
import type { HomePanels } from "../data/panels";
import { LoadingSection } from "./PanelSection";

/** What waits for somebody to act. */
export function FollowUp({ panels: { owed, payments, reminders, repairs } }: { panels: HomePanels }) {
  const t = useT("mobile.home");
  const money = useMoney();
  const { colors } = useTheme();
  const router = useRouter();
  const openTab = useOpenTab();
  const { openRepairs } = useWorkRecords();
  // Part of the owed panel, so it needs no request of its own. Its row appears only if notices are
  // offered and some unit lacks one: with 40 active units and 31 done, it reads 31 of 40 and 9
  // left. The other rows stay even at a count of 0.
  const notices = owed.data?.yearly_notices;
  // A panel that the user may not see is never enabled, so it neither holds up the section nor
  // counts among the skeletons: with two of the four enabled, two are drawn.
  const asked = [owed, payments, reminders, repairs].filter(({ isEnabled }) => isEnabled);
  // All at once: rows that push each other aside can't be pressed.
  if (asked.some(({ isLoading }) => isLoading))
    return <LoadingSection title={t("followUp")} skeletons={asked.length} />;
  // Nothing to show, be it for want of rights or because every read failed: the section goes,
  // title included.
  if (!asked.some(({ data }) => data)) return null;
  return (
    <Section title={t("followUp")}>
      {owed.data && (
        <Row
          icon="warning"
          {...toneTint(colors, "destructive")}
          title={t("owing")}
          subtitle={t("owingBody", { amount: money.full(owed.data.total_owed) })}
          value={String(owed.data.units_owing)}
          onPress={() => router.push(balancesHref("home"))}
          testID="follow-owing"
        />
      )}
      {notices?.offered && notices.units_without_notice > 0 && (
        <Row
          icon="document"
          {...toneTint(colors, "violet")}
          title={t("notices", { year: notices.year })}
          subtitle={t("noticesBody", { done: notices.units_with_notice, total: notices.active_units })}
          wholeSubtitle
          value={t("noticesLeft", { count: notices.units_without_notice })}
          ltrValue={false}
          testID="follow-notices"
        />
      )}
      {payments.data && (
        <Row
          icon="cheque"
          {...toneTint(colors, "warning")}
          title={t("cheques")}
          subtitle={t("chequesBody", { count: payments.data.cheques_due.count })}
          value={String(payments.data.waiting_cheques.count)}
          onPress={() => openTab("payments", { view: "cheques" })}
          testID="follow-cheques"
        />
      )}
      {reminders.data && (
        <Row
          icon="reminders"
          {...toneTint(colors, "brand")}
          title={t("reminders")}
          subtitle={t("remindersBody")}
          value={String(reminders.data.units_due_today)}
          onPress={() => openTab("reminders", { view: "today" })}
          testID="follow-reminders"
        />
      )}
      {repairs.data && (
        <Row
          icon="repair"
          {...toneTint(colors, "info")}
          title={t("repairs")}
          subtitle={t("repairsBody", { count: repairs.data.urgent_in_progress })}
          value={String(repairs.data.in_progress)}
          onPress={openRepairs}
          testID="follow-repairs"
        />
      )}
    </Section>
  );
}
