import type { ComponentProps } from "react";
import { Screen } from "@/ui";
import { AppBanners } from "./AppBanners";

/** Pulling refreshes only where `onRefresh` is given. */
export function AppScreen(props: Omit<ComponentProps<typeof Screen>, "top">) {
  return <Screen {...props} top={<AppBanners />} />;
}
