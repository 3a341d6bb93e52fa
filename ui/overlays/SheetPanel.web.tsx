/*
 * Draws a screen's content as a panel at the foot of a Layer, with the screen below still in
 * sight. That works only together with sheetScreen, which makes the route's own background
 * transparent. The scrim and the Layer's close both call onClose.
 */
import { View } from "react-native";
import { metrics } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { BottomPanel } from "./BottomPanel";
import { Layer } from "./Layer";
import type * as phone from "./SheetPanel";

/**
 * With `full` the panel is 94% high from the start; otherwise it follows its content between 50%
 * and 94%.
 */
export function SheetPanel({ closeLabel, onClose, full = false, children }: phone.SheetPanelProps) {
  const { background } = useTheme().colors;
  const corner = { borderTopStartRadius: metrics.sheetRadius, borderTopEndRadius: metrics.sheetRadius };
  return (
    <Layer onClose={onClose}>
      <BottomPanel
        scrimLabel={closeLabel}
        onScrim={onClose}
        testID="sheet"
        style={{
          ...corner,
          backgroundColor: background,
          height: full ? "94%" : undefined,
          minHeight: "50%",
          maxHeight: "94%",
        }}
      >
        <View style={{ flex: 1 }}>{children}</View>
      </BottomPanel>
    </Layer>
  );
}

/** The screen below stays in sight only under a transparent one. */
export const sheetScreen: typeof phone.sheetScreen = (look) => ({
  ...look,
  presentation: "transparentModal",
  contentStyle: { backgroundColor: "transparent" },
});

/** Here a swipe closes no sheet. */
export const heldSheetScreen: typeof phone.heldSheetScreen = (sheet) => sheet;
