import type { ReactNode } from "react";
import { View } from "react-native";
import { metrics, spacing } from "../theme/scale";
import { useLowScreen } from "../theme/useLowScreen";

/** For a hero amount or large tiles at the top of a screen. */
export function HeroSlot({ children }: { children: ReactNode }) {
  const paddingTop = useLowScreen() ? spacing.xs : spacing.lg;
  return <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop }}>{children}</View>;
}

/** For chips and quick actions. */
export function ChipRow({ children }: { children: ReactNode }) {
  return (
    <View
      style={{
        flexDirection: "row",
        flexWrap: "wrap",
        gap: spacing.xs,
        paddingHorizontal: metrics.screenMargin,
        paddingTop: spacing.xs,
      }}
    >
      {children}
    </View>
  );
}
