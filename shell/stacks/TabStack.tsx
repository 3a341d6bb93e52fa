import { Stack, useIsFocused, useRoute } from "expo-router";
import { useState } from "react";
import { useT } from "@/core/messages";
import { isRecordTab, type RecordTab } from "../addresses";
import { AppStack } from "./AppStack";
import { useOwnStart } from "./useOwnStart";

/** The phone's tab bar mounts all its tabs at once; none may read anything before the user opens it. */
function useOpened(): boolean {
  const focused = useIsFocused();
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
  useOwnStart();
  if (!useOpened()) return null;
  const titles: Record<RecordTab, string> = {
    home: home("title"),
    units: nav("units"),
    payments: nav("payments"),
    reminders: nav("reminders"),
    more: more("title"),
  };
  return (
    <AppStack>
      <Stack.Screen name="index" options={{ title: isRecordTab(name) ? titles[name] : "" }} />
    </AppStack>
  );
}
