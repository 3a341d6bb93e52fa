import { useSetupFollowsChanges } from "@/features/residence/data/setup";
import { useMustReadWatch } from "@/features/vendor/parts/useMustReadWatch";
import { TabNavigator } from "@/ui";
import { useNewDay } from "../parts/useNewDay";
import { useOpenings } from "../parts/useOpenings";
import { useTabs } from "../parts/useTabs";

/** The signed-in app, and what watches over it for as long as it is open. */
export function TabsLayout() {
  useMustReadWatch();
  useSetupFollowsChanges();
  useOpenings();
  useNewDay();
  return <TabNavigator tabs={useTabs()} />;
}
