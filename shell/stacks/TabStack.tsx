import { Stack, useIsFocused, useRoute } from "expo-router";
import { useEffect, useState } from "react";
import { useT } from "@/core/messages";
import { isRecordTab, type RecordTab } from "../addresses";
import { standIn, TabContext } from "../addresses/useRecordTab";
import { AppStack } from "./AppStack";
import { tabRouting } from "./routing";
import { useOwnStart } from "./useOwnStart";

/** The phone's tab bar mounts all its tabs at once; none may read anything before the user opens it. */
function useOpened(focused: boolean): boolean {
  const [opened, setOpened] = useState(focused);
  if (focused && !opened) setOpened(true);
  return opened;
}

/** Whoever comes by an address finds the way back to the tab's first screen. */
export const tabSettings = { anchor: "index" };

/** The stack of one tab. */
export function TabStack() {
  const nav = useT("syndics.nav");
  const home = useT("mobile.home");
  const more = useT("mobile.more");
  const { name } = useRoute();
  const tab = isRecordTab(name) ? name : "home";
  const focused = useIsFocused();
  useEffect(() => {
    if (focused) standIn(tab);
  }, [focused, tab]);
  useOwnStart();
  if (!useOpened(focused)) return null;
  const titles: Record<RecordTab, string> = {
    home: home("title"),
    units: nav("units"),
    payments: nav("payments"),
    reminders: nav("reminders"),
    more: more("title"),
  };
  return (
    <TabContext value={tab}>
      <AppStack UNSTABLE_router={tabRouting}>
        <Stack.Screen name="index" options={{ title: titles[tab] }} />
      </AppStack>
    </TabContext>
  );
}
