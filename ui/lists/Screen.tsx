import { type ComponentProps, type ReactNode, useState } from "react";
import { ScrollView, View } from "react-native";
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
  return (
    <View style={{ flex: 1, backgroundColor: colors.background }}>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.xxl }}
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl(colors, refreshing, onRefresh)}
        onScroll={({ nativeEvent }) => setMoved(nativeEvent.contentOffset.y > 0)}
        scrollEventThrottle={16}
        {...sizes}
        testID={testID}
      >
        {top}
        {children}
        {fab && <View style={{ height: metrics.buttonHeight }} />}
      </ScrollView>
      <ScrollEdge shown={moved} />
      {fab && <Fab {...fab} covers={!fits} />}
    </View>
  );
}
