import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { refreshControl } from "./refresh";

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
  return (
    <ScrollView
      style={{ flex: 1, backgroundColor: colors.background }}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.xxl }}
      keyboardShouldPersistTaps="handled"
      refreshControl={refreshControl(colors, refreshing, onRefresh)}
      testID={testID}
    >
      {top}
      {children}
    </ScrollView>
  );
}
