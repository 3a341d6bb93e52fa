import type { ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import Swipeable, { type SwipeableMethods } from "react-native-gesture-handler/ReanimatedSwipeable";
import { isRtl } from "@/core/device/direction";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

export type SwipeAction = {
  key: string;
  label: string;
  icon: IconName;
  tone?: "brand" | "success" | "destructive";
  run: () => void;
};

type Props = {
  /** The swipe offers the first; the row's long press and its accessibility actions offer all. */
  actions: readonly SwipeAction[];
  onOpen?: () => void;
  children: ReactNode;
  testID?: string;
};

export function SwipeRow({ actions, onOpen, children, testID }: Props) {
  const [action] = actions;
  if (!action) return children;
  const panel = (_progress: unknown, _shift: unknown, row: SwipeableMethods) => (
    <Panel action={action} row={row} />
  );
  const side = isRtl()
    ? { renderLeftActions: panel, overshootLeft: false }
    : { renderRightActions: panel, overshootRight: false };
  return (
    <Swipeable friction={2} onSwipeableWillOpen={onOpen} testID={testID} {...side}>
      {children}
    </Swipeable>
  );
}

function Panel({ action, row }: { action: SwipeAction; row: SwipeableMethods }) {
  const { colors } = useTheme();
  const tone = action.tone ?? "brand";
  const ink = colors[`${tone}Foreground`];
  const press = () => {
    row.close();
    action.run();
  };
  return (
    <View style={{ width: 132, backgroundColor: colors[tone] }}>
      <Touchable onPress={press} accessibilityLabel={action.label} style={BUTTON}>
        <Icon name={action.icon} size={22} color={ink} filled />
        <Text variant="subhead" numberOfLines={1} style={{ color: ink, flexShrink: 1 }}>
          {action.label}
        </Text>
      </Touchable>
    </View>
  );
}

const BUTTON: ViewStyle = {
  flex: 1,
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xs,
  paddingHorizontal: spacing.xs,
};
