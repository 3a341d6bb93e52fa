/*
 * Wraps the kit's form and sheet frames so that both show the same translated offline text, which
 * callers cannot pass themselves. The sheet also hands its title to the navigator as a screen
 * option.
 */
import { Stack } from "expo-router";
import type { ComponentProps } from "react";
import { useT } from "@/core/messages";
import { KitFormFrame, KitSheetFrame } from "@/ui";

/** Every full-screen form. */
export function FormFrame(props: Omit<ComponentProps<typeof KitFormFrame>, "offline">) {
  const t = useT("mobile");
  return <KitFormFrame {...props} offline={t("offline")} />;
}

/** Every bottom sheet. */
export function SheetFrame(props: Omit<ComponentProps<typeof KitSheetFrame>, "offline">) {
  const t = useT("mobile");
  return (
    <>
      <Stack.Screen options={{ title: props.title }} />
      <KitSheetFrame {...props} offline={t("offline")} />
    </>
  );
}
