import { Stack } from "expo-router";
import type { ComponentProps } from "react";
import { stackOptions, useTheme } from "@/ui";
import { openOnce } from "./openOnce";

/** A stack with the app's header. Its screens set their own titles. */
export function AppStack(props: ComponentProps<typeof Stack>) {
  const { colors, language } = useTheme();
  return (
    <Stack
      UNSTABLE_router={openOnce}
      screenOptions={{ ...stackOptions(colors, { language }), title: "" }}
      {...props}
    />
  );
}
