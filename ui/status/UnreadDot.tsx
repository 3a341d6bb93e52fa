import { View } from "react-native";
import { useTheme } from "../theme/theme";

/** Marks what has not been opened yet; the row's label says so in words. */
export function UnreadDot({ testID }: { testID?: string }) {
  const { colors } = useTheme();
  return (
    <View testID={testID} style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: colors.brand }} />
  );
}
