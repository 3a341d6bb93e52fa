import type { ViewStyle } from "react-native";
import { CountBadge } from "../status/CountBadge";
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
  /** How much waits behind it; its label says so too. */
  badge?: number;
  testID?: string;
};

export function IconButton({ icon, label, onPress, filled = false, badge = 0, testID }: Props) {
  const { colors } = useTheme();
  return (
    <Touchable onPress={onPress} accessibilityLabel={label} hitSlop={4} spread testID={testID} style={AREA}>
      <CountBadge count={badge}>
        <Icon name={icon} color={filled ? colors.brand : colors.textSecondary} />
      </CountBadge>
    </Touchable>
  );
}

const AREA: ViewStyle = {
  minWidth: metrics.touchTarget,
  minHeight: metrics.touchTarget,
  alignItems: "center",
  justifyContent: "center",
};
