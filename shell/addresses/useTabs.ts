import { useLocalSearchParams, useRouter } from "expo-router";
import { useCan, useMe, useSimpleMode } from "../me";
import type { PermissionRule } from "../permissions";
import { withParams } from "./params";
import { placeHref } from "./places";
import { givenTab, type RecordTab } from "./tabs";

const RIGHTS: Record<RecordTab, PermissionRule> = {
  home: "self",
  units: "units.see",
  payments: "payments.see",
  reminders: "reminders.see",
  more: "self",
};

/** Tells whether the account has a tab; nothing while that is not known. */
export function useHasTab(): (tab: RecordTab) => boolean | undefined {
  const known = useMe().data !== undefined;
  const can = useCan();
  const simple = useSimpleMode();
  return (tab) => {
    if (RIGHTS[tab] === "self") return true;
    if (tab === "units" && simple) return false;
    return known ? can(RIGHTS[tab]) : undefined;
  };
}

/** On which of its views a tab opens. */
type TabViews = { payments: "payments" | "cheques" | "receipts"; reminders: "today" | "all" };

/**
 * Shows the first screen of a tab, however deep the user was in it; the way back leads here again. Without a units
 * tab, the units are a place of More.
 */
export function useOpenTab() {
  const router = useRouter();
  const has = useHasTab();
  return <Tab extends RecordTab>(
    tab: Tab,
    params: { view?: Tab extends keyof TabViews ? TabViews[Tab] : never } = {},
  ) => {
    if (tab === "units" && !has(tab)) router.push(placeHref("more", "units"));
    else router.dismissTo(withParams(`/${tab}`, params));
  };
}

/**
 * The tab in which a form or a sheet opens what it made: the one that it was handed, else its own; More when the
 * account doesn't have it.
 */
export function useGivenTab(fallback: RecordTab): RecordTab {
  const has = useHasTab();
  const tab = givenTab(useLocalSearchParams().tab, fallback);
  return has(tab) ? tab : "more";
}
