import { ListScreen, type ListScreenProps } from "@/ui";
import { AppBanners } from "./AppBanners";

export function AppList<Item>(props: Omit<ListScreenProps<Item>, "banners">) {
  return <ListScreen {...props} banners={<AppBanners />} />;
}
