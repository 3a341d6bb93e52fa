import { Stack } from "expo-router";
import type { ComponentProps } from "react";
import { stackOptions, useTheme } from "@/ui";

/** A stack with the app's header. Its screens set their own titles. */
export function AppStack(props: ComponentProps<typeof Stack>) {
  const { colors, language } = useTheme();
  return <Stack screenOptions={{ ...stackOptions(colors, { language }), title: "" }} {...props} />;
}
