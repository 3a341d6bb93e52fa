import { View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { useNotice } from "./noticeStore";
import { raised } from "./raised";

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  iconOnly?: boolean;
  /** Something lies beneath it: its words would cover that. */
  covers?: boolean;
  testID?: string;
};

/** The main action of a list, floating over its end, and over a notice as long as there is one. */
export function Fab({ icon, label, onPress, iconOnly = false, covers = false, testID }: Props) {
  const { colors } = useTheme();
  const worded = !iconOnly && !covers;
  const lift = useNotice(({ notice, height }) => (notice ? height : 0));
  return (
    <View pointerEvents="box-none" style={[PLACE, { bottom: spacing.md + lift }]}>
      <Touchable
        onPress={onPress}
        accessibilityLabel={label}
        testID={testID}
        style={[
          BUTTON,
          { backgroundColor: colors.primaryContainer, paddingHorizontal: worded ? spacing.md + 4 : 0 },
        ]}
      >
        <Icon name={icon} color={colors.onPrimaryContainer} />
        {worded && (
          <Text variant="button" style={{ fontSize: 16, lineHeight: 24, color: colors.onPrimaryContainer }}>
            {label}
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const PLACE: ViewStyle = { position: "absolute", end: metrics.screenMargin };
const BUTTON: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.sm,
  minWidth: 56,
  minHeight: 56,
  borderRadius: 16,
  ...raised(3),
};
