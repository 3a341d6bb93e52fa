import type { ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import type { IconName } from "../theme/icons";
import { metrics } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

type Props = {
  icon: IconName;
  /** Read out; no text is shown. */
  label: string;
  onPress: () => void;
  filled?: boolean;
  testID?: string;
};

export function IconButton({ icon, label, onPress, filled = false, testID }: Props) {
  const { colors } = useTheme();
  return (
    <Touchable onPress={onPress} accessibilityLabel={label} hitSlop={4} spread testID={testID} style={AREA}>
      <Icon name={icon} color={filled ? colors.brand : colors.textSecondary} />
    </Touchable>
  );
}

const AREA: ViewStyle = {
  minWidth: metrics.touchTarget,
  minHeight: metrics.touchTarget,
  alignItems: "center",
  justifyContent: "center",
};
