/*
 * Centres a dialog's content in a Layer, over a scrim that fades in with it. The scrim comes
 * before the card as a sibling, not around it, so its opacity doesn't thin the card. It has no
 * press handler: onClose is reached through the Layer.
 */
import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Entrance } from "./Entrance";
import { Layer } from "./Layer";
import { SCRIM } from "./scrim";

/** The card of a dialog in the middle of the screen. */
export function DialogCard({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <Layer onClose={onClose}>
      <View style={CENTER}>
        <Entrance kind="fade" style={[SCRIM, FILL]}>
          {null}
        </Entrance>
        <Entrance kind="fade" style={[CARD, { backgroundColor: colors.surfaceContainer }]} testID="dialog">
          {children}
        </Entrance>
      </View>
    </Layer>
  );
}

const CENTER: ViewStyle = { flex: 1, alignItems: "center", justifyContent: "center", padding: spacing.xl };
const FILL: ViewStyle = { position: "absolute", top: 0, bottom: 0, start: 0, end: 0 };
/**
 * Full width up to 400, and no taller than the padded area around it, so long content has to
 * shrink or scroll inside.
 */
const CARD: ViewStyle = {
  width: "100%",
  maxWidth: 400,
  maxHeight: "100%",
  padding: spacing.xl,
  gap: spacing.md,
  borderRadius: 28,
};
