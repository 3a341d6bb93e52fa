/*
 * Gives the kit's list screen the app-wide banners; callers cannot pass their own.
 */
import type { ComponentProps } from "react";
import { ListScreen } from "@/ui";
import { AppBanners } from "./AppBanners";

export function AppList<Item>(props: Omit<ComponentProps<typeof ListScreen<Item>>, "banners">) {
  return <ListScreen {...props} banners={<AppBanners />} />;
}
