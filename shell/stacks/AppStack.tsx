import { Stack } from "expo-router";
import type { ComponentProps } from "react";
import { OnPage, stackOptions, useTheme } from "@/ui";
import { BROWSER_EDGE } from "../frames/HeaderButton";
import { BackButton } from "./BackButton";
import { openOnce } from "./routing";

const BACK = { ...BROWSER_EDGE, headerBackVisible: false, headerLeft: () => <BackButton /> };
/** Nothing comes before these: home would lead right back to them. */
const FIRST = ["index", "choose-password"];

/** A stack with the app's header. Its screens set their own titles. */
export function AppStack(props: ComponentProps<typeof Stack>) {
  const { colors } = useTheme();
  return (
    <Stack
      UNSTABLE_router={openOnce}
      screenOptions={({ route }) => ({
        ...stackOptions(colors),
        title: "",
        ...(!FIRST.includes(route.name) && BACK),
      })}
      screenLayout={({ options, children }) => <OnPage title={options.title ?? ""}>{children}</OnPage>}
      {...props}
    />
  );
}
