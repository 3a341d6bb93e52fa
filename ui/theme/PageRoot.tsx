import type { ReactNode } from "react";
import { View } from "react-native";
import type { Theme } from "./colors";
import { COLUMN } from "./column";

/** The phone sets direction and focus by itself; the browser's twin does it for the page. */
export function PageRoot({ theme, children }: { theme: Theme; children: ReactNode }) {
  return (
    <View style={{ flex: 1, backgroundColor: theme.colors.muted }}>
      <View style={COLUMN}>{children}</View>
    </View>
  );
}
