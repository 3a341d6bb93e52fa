import { Stack } from "expo-router";
import type { ComponentProps } from "react";
import { useT } from "@/core/messages";
import { stackOptions, useTheme } from "@/ui";
import { openOnce } from "./openOnce";

/** A stack with the app's header. Its screens set their own titles. */
export function AppStack(props: ComponentProps<typeof Stack>) {
  const { colors, language } = useTheme();
  const t = useT("mobile.states");
  return (
    <Stack
      UNSTABLE_router={openOnce}
      screenOptions={{ ...stackOptions(colors, { language, back: t("back") }), title: "" }}
      {...props}
    />
  );
}
