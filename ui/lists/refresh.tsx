import { RefreshControl } from "react-native";
import type { ThemeColors } from "../theme/colors";

/** Pull to refresh exists only where something can be read again. */
export function refreshControl(colors: ThemeColors, refreshing: boolean, onRefresh?: () => void) {
  if (!onRefresh) return undefined;
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={onRefresh}
      colors={[colors.brand]}
      progressBackgroundColor={colors.surface}
    />
  );
}
