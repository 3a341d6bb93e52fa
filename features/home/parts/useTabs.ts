import { useRouter } from "expo-router";
import { useEffect } from "react";
import { usePreferences } from "@/core/boot";
import { useT } from "@/core/messages";
import { onReset } from "@/core/session/resets";
import { useResidenceSetup } from "@/features/residence/data/setup";
import { type RecordTab, recordPaymentHref, useHasTab } from "@/shell/addresses";
import { useCan, useSimpleMode } from "@/shell/me";
import type { NavigatorTab } from "@/ui";
import { useRemindersPanel } from "../data/panels";

/** Some accounts don't have these. */
const SOME = ["units", "payments", "reminders"] as const;

const keepMissing = (missingTabs: readonly string[]) => {
  const preferences = usePreferences.getState();
  if (missingTabs.join() !== preferences.missingTabs.join()) void preferences.change({ missingTabs });
};

onReset(() => keepMissing([]));

/**
 * Which tabs the bar shows. The phone builds all of them anew when one comes or goes: a start goes by those of the last
 * one until the rights are read.
 */
function useShownTabs(): (tab: RecordTab) => boolean | undefined {
  const has = useHasTab();
  const missing = usePreferences(({ missingTabs }) => missingTabs);
  const known = has("payments") !== undefined;
  const lacks = SOME.filter((tab) => has(tab) === false).join();
  useEffect(() => {
    if (known) keepMissing(lacks ? lacks.split(",") : []);
  }, [known, lacks]);
  return (tab) => has(tab) ?? (missing.includes(tab) ? false : undefined);
}

/** The tabs of the account, in their order, with what waits behind them. */
export function useTabs(): NavigatorTab[] {
  const nav = useT("syndics.nav");
  const t = useT("mobile.simple");
  const more = useT("mobile.tab")("more");
  const router = useRouter();
  const can = useCan();
  const isShown = useShownTabs();
  const simple = useSimpleMode();
  const callsToday = useRemindersPanel().data?.units_due_today ?? 0;
  const { data: setup } = useResidenceSetup();
  const stepsLeft = setup && !setup.complete ? setup.total - setup.done_count : 0;

  return [
    { name: "home", label: nav("home"), icon: "home", shown: true },
    { name: "units", label: nav("units"), icon: "units", shown: isShown("units") },
    {
      name: "payments",
      label: simple ? t("tabCollect") : nav("payments"),
      icon: "payments",
      shown: isShown("payments"),
      // There the tab is named after what it does.
      onPress:
        simple && can("payments.record") ? () => router.push(recordPaymentHref("payments")) : undefined,
    },
    {
      name: "reminders",
      label: simple ? t("tabUnpaid") : nav("reminders"),
      icon: "reminders",
      badge: callsToday,
      shown: isShown("reminders"),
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
