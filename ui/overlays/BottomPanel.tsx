/*
 * Lays a panel against the bottom edge and a pressable scrim over the whole area behind it, each
 * with its own entrance. It keeps no open or closed state: a press on the scrim only calls back,
 * and the caller must then remove the panel.
 */
import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { Entrance } from "./Entrance";
import { SCRIM } from "./scrim";

type Props = {
  scrimLabel: string;
  onScrim: () => void;
  /** Corner radius and least height of the panel, where they differ from a menu's. */
  style?: ViewStyle;
  /**
   * The base of two test IDs: "menu" gives "menu-scrim" and "menu-sheet".
   */
  testID: string;
  children: ReactNode;
};

/** A panel at the bottom edge, over a scrim that closes it. */
export function BottomPanel({ scrimLabel, onScrim, style, testID, children }: Props) {
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, justifyContent: "flex-end" }}>
      <Entrance kind="fade" style={FILL}>
        <Touchable
          onPress={onScrim}
          accessibilityLabel={scrimLabel}
          ripple="none"
          testID={`${testID}-scrim`}
          style={[SCRIM, { flex: 1 }]}
        />
      </Entrance>
      <Entrance
        kind="up"
        style={[PANEL, { backgroundColor: colors.surfaceContainer }, style]}
        testID={`${testID}-sheet`}
      >
        <View style={[GRABBER, { backgroundColor: colors.textSecondary }]} />
        {children}
      </Entrance>
    </View>
  );
}

/**
 * Taken out of the layout, the scrim covers everything while the panel alone is pushed to the
 * bottom.
 */
const FILL: ViewStyle = { position: "absolute", top: 0, bottom: 0, start: 0, end: 0 };
/**
 * The caller's style is applied after this one and wins where both set a value. The hidden
 * overflow cuts the children to the rounded corners.
 */
const PANEL: ViewStyle = {
  width: "100%",
  maxWidth: metrics.contentWidth,
  alignSelf: "center",
  maxHeight: "90%",
  paddingTop: spacing.xs,
  borderTopStartRadius: 28,
  borderTopEndRadius: 28,
  overflow: "hidden",
};
const GRABBER: ViewStyle = {
  alignSelf: "center",
  width: 32,
  height: 4,
  borderRadius: 2,
  marginBottom: spacing.xs,
  opacity: 0.4,
};
