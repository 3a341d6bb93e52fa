import type { ReactNode } from "react";
import { ScrollView, type ViewStyle } from "react-native";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = { testID?: string; children: ReactNode };

/** A few words and their buttons in the middle of the screen. Large letters may need more than one. */
export function CenteredFrame({ testID, children }: Props) {
  const { colors } = useTheme();
  return (
    <ScrollView
      style={{ flex: 1, backgroundColor: colors.background }}
      contentContainerStyle={MIDDLE}
      testID={testID}
    >
      {children}
    </ScrollView>
  );
}

const MIDDLE: ViewStyle = { flexGrow: 1, justifyContent: "center", padding: spacing.xxl, gap: spacing.lg };
