import { View } from "react-native";
import { metrics } from "../theme/scale";
import { BottomPanel } from "./BottomPanel";
import { Layer } from "./Layer";
import type { SheetPanelProps } from "./SheetPanel";

export function SheetPanel({ closeLabel, onClose, full = false, children }: SheetPanelProps) {
  const corner = { borderTopStartRadius: metrics.sheetRadius, borderTopEndRadius: metrics.sheetRadius };
  return (
    <Layer onClose={onClose}>
      <BottomPanel
        scrimLabel={closeLabel}
        onScrim={onClose}
        testID="sheet"
        style={{ ...corner, height: full ? "94%" : undefined, minHeight: "50%", maxHeight: "94%" }}
      >
        <View style={{ flex: 1 }}>{children}</View>
      </BottomPanel>
    </Layer>
  );
}
