import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { useResidenceSetup } from "@/features/residence/data/setup";
import { recordPaymentHref, useHasTab } from "@/shell/addresses";
import { useCan, useSimpleMode } from "@/shell/me";
import type { NavigatorTab } from "@/ui";
import { useRemindersPanel } from "../data/panels";

/** The tabs of the account, in their order, with what waits behind them. */
export function useTabs(): NavigatorTab[] {
  const nav = useT("syndics.nav");
  const t = useT("mobile.simple");
  const more = useT("mobile.tab")("more");
  const router = useRouter();
  const can = useCan();
  const has = useHasTab();
  const simple = useSimpleMode();
  const callsToday = useRemindersPanel().data?.units_due_today ?? 0;
  const { data: setup } = useResidenceSetup();
  const stepsLeft = setup && !setup.complete ? setup.total - setup.done_count : 0;

  return [
    { name: "home", label: nav("home"), icon: "home", shown: true },
    { name: "units", label: nav("units"), icon: "units", shown: has("units") },
    {
      name: "payments",
      label: simple ? t("tabCollect") : nav("payments"),
      icon: "payments",
      shown: has("payments"),
      // There the tab is named after what it does.
      onPress:
        simple && can("payments.record") ? () => router.push(recordPaymentHref("payments")) : undefined,
    },
    {
      name: "reminders",
      label: simple ? t("tabUnpaid") : nav("reminders"),
      icon: "reminders",
      badge: callsToday,
      shown: has("reminders"),
    },
    {
      name: "more",
      label: more,
      icon: "more",
      badge: stepsLeft,
      shown: true,
    },
  ];
}
