import { Stack, useRoute } from "expo-router";
import { useT } from "@/core/messages";
import { isRecordTab, type RecordTab } from "../addresses";
import { AppStack } from "./AppStack";
import { useOwnStart } from "./useOwnStart";

/** The stack of one tab. */
export function TabStack() {
  const nav = useT("syndics.nav");
  const home = useT("mobile.home");
  const more = useT("mobile.more");
  const { name } = useRoute();
  useOwnStart();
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
