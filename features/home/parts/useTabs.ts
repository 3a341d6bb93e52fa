import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { useResidenceSetup } from "@/features/residence/data/setup";
import { recordPaymentHref } from "@/shell/addresses";
import { useCan, useMe, useSimpleMode } from "@/shell/me";
import type { PermissionRule } from "@/shell/permissions";
import type { NavigatorTab } from "@/ui";
import { useRemindersPanel } from "../data/panels";

/** The tabs of the account, in their order, with what waits behind them. */
export function useTabs(): NavigatorTab[] {
  const nav = useT("syndics.nav");
  const t = useT("mobile.simple");
  const more = useT("mobile.tab")("more");
  const router = useRouter();
  const known = useMe().data !== undefined;
  const can = useCan();
  const simple = useSimpleMode();
  const callsToday = useRemindersPanel().data?.units_due_today ?? 0;
  const { data: setup } = useResidenceSetup();
  const stepsLeft = setup && !setup.complete ? setup.total - setup.done_count : 0;
  const shown = (rule: PermissionRule) => (known ? can(rule) : undefined);

  return [
    { name: "home", label: nav("home"), icon: "home", shown: true },
    { name: "units", label: nav("units"), icon: "units", shown: simple ? false : shown("units.see") },
    {
      name: "payments",
      label: simple ? t("tabCollect") : nav("payments"),
      icon: "payments",
      shown: shown("payments.see"),
      // There the tab is named after what it does.
      onPress:
        simple && can("payments.record") ? () => router.push(recordPaymentHref("payments")) : undefined,
    },
    {
      name: "reminders",
      label: simple ? t("tabUnpaid") : nav("reminders"),
      icon: "reminders",
      badge: callsToday,
      shown: shown("reminders.see"),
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
