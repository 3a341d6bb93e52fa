/*
 * Lays out a scrolling page with an optional lead-in, a floating button and a line at its upper
 * edge. Scroll and layout events each feed two listeners: the sight shared with the content
 * through context, and the local state that decides whether the edge line shows and whether the
 * button covers content.
 */
import { type ComponentProps, type ReactNode, useState } from "react";
import { ScrollView, View } from "react-native";
import { SightContext, useSight } from "../frames/sight";
import { Fab } from "../overlays/Fab";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { refreshControl } from "./refresh";
import { ScrollEdge } from "./ScrollEdge";
import { useFits } from "./useFits";

type Props = {
  children: ReactNode;
  /** Above the content, scrolling with it. */
  top?: ReactNode;
  /** The screen's main action, floating over its end. */
  fab?: ComponentProps<typeof Fab>;
  refreshing?: boolean;
  onRefresh?: () => void;
  testID?: string;
};

export function Screen({ children, top, fab, refreshing = false, onRefresh, testID }: Props) {
  const { colors } = useTheme();
  const [moved, setMoved] = useState(false);
  const { fits, ...sizes } = useFits();
  const sight = useSight();
  return (
    <SightContext value={sight}>
      <View style={{ flex: 1, backgroundColor: colors.background }}>
        <ScrollView
          contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.xxl }}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl(colors, refreshing, onRefresh)}
          {...sight.scroll}
          onScroll={(event) => {
            // This prop replaces the onScroll spread in above it, so it must pass the event on, or
            // sight would hear of no scroll.
            sight.scroll.onScroll(event);
            setMoved(event.nativeEvent.contentOffset.y > 0);
          }}
          {...sizes}
          onLayout={(event) => {
            // Both spreads are overridden here too: sight and the measuring of fits each need
            // their call.
            sight.scroll.onLayout();
            sizes.onLayout(event);
          }}
          testID={testID}
        >
          {top}
          {children}
          {fab && <View style={{ height: metrics.buttonHeight }} />}
        </ScrollView>
        <ScrollEdge shown={moved} />
        {fab && <Fab {...fab} covers={!fits} />}
      </View>
    </SightContext>
  );
}
