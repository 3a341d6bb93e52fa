import { type ReactNode, useState } from "react";
import { ScrollView, View } from "react-native";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { refreshControl } from "./refresh";
import { ScrollEdge } from "./ScrollEdge";

type Props = {
  children: ReactNode;
  /** Above the content, scrolling with it. */
  top?: ReactNode;
  refreshing?: boolean;
  onRefresh?: () => void;
  testID?: string;
};

export function Screen({ children, top, refreshing = false, onRefresh, testID }: Props) {
  const { colors } = useTheme();
  const [moved, setMoved] = useState(false);
  return (
    <View style={{ flex: 1, backgroundColor: colors.background }}>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.xxl }}
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl(colors, refreshing, onRefresh)}
        onScroll={({ nativeEvent }) => setMoved(nativeEvent.contentOffset.y > 0)}
        scrollEventThrottle={16}
        testID={testID}
      >
        {top}
        {children}
      </ScrollView>
      <ScrollEdge shown={moved} />
    </View>
  );
}
