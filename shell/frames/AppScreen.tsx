import type { ReactNode } from "react";
import { Screen } from "@/ui";
import { AppBanners } from "./AppBanners";

interface AppScreenProps {
  children: ReactNode;
  refreshing?: boolean;
  /** Pulling refreshes only where this is given. */
  onRefresh?: () => void;
  testID?: string;
}

export function AppScreen(props: AppScreenProps) {
  return <Screen {...props} top={<AppBanners />} />;
}
