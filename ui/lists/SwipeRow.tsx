/*
 * Puts one action behind a row, uncovered by dragging the row aside. The swipe hook owns the
 * offset and the phase: the offset moves the row, and the phase decides whether the panel exists
 * and whether the row takes touches. While closed the panel isn't rendered, so its button can't be
 * focused.
 */
import type { ReactNode } from "react";
import { Animated, View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { useSwipe } from "./useSwipe";

type SwipeAction = {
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

/**
 * The key ties the swipe to its action: when another action comes first, the row starts afresh
 * instead of staying open over a different button. Without actions the children are returned bare,
 * with no testID around them.
 */
export function SwipeRow({ actions, ...rest }: Props) {
  const [action] = actions;
  return action ? <Swipeable key={action.key} action={action} {...rest} /> : rest.children;
}

/**
 * Shared by the swipe and the panel's style, so that the two agree on the width.
 */
const PANEL = 132;

function Swipeable({ action, onOpen, children, testID }: Omit<Props, "actions"> & { action: SwipeAction }) {
  const { colors } = useTheme();
  const { shift, phase, panHandlers, close } = useSwipe(PANEL, onOpen);
  const tone = action.tone ?? "brand";
  // A tone names two colours: "success" takes its ground from `success` and its ink from
  // `successForeground`.
  const ink = colors[`${tone}Foreground`];
  // Closing comes first, so the row is already told to go back if the action throws or removes it.
  const press = () => {
    close();
    action.run();
  };
  return (
    <View testID={testID} style={{ overflow: "hidden" }} {...panHandlers}>
      {phase !== "closed" && (
        <View style={[UNDER, { backgroundColor: colors[tone] }]}>
          <Touchable onPress={press} accessibilityLabel={action.label} style={BUTTON}>
            <Icon name={action.icon} size={22} color={ink} filled />
            <Text variant="subhead" numberOfLines={1} style={{ color: ink, flexShrink: 1 }}>
              {action.label}
            </Text>
          </Touchable>
        </View>
      )}
      {/* A mouse that lets go of a dragged row would press it. */}
      <Animated.View
        pointerEvents={phase === "dragged" ? "none" : "auto"}
        style={{ transform: [{ translateX: shift }] }}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const UNDER: ViewStyle = { position: "absolute", top: 0, bottom: 0, end: 0, width: PANEL };
const BUTTON: ViewStyle = {
  flex: 1,
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.xs,
  paddingHorizontal: spacing.xs,
};
