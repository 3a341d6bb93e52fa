/*
 * Places a button at the end side of a screen's foot, either floating with a shadow or, with
 * `covers`, flat in a bar with its own ground. The wrapping view carries the ref and layout
 * handler of useClearOfNotices, which report where its top lies, so that a notice can stand above
 * it.
 */
import { type TextStyle, View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { raised } from "./raised";
import { useClearOfNotices } from "./useClearOfNotices";

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  /**
   * Drops the words and the side padding, which leaves the 56 by 56 minimum around the icon; the
   * label is still read out.
   */
  iconOnly?: boolean;
  /** Something lies beneath it: it stands on a ground of its own, so that no row is seen in half. */
  covers?: boolean;
  testID?: string;
};

/** The main action of a list, over its end. */
export function Fab({ icon, label, onPress, iconOnly = false, covers = false, testID }: Props) {
  const { colors } = useTheme();
  const clear = useClearOfNotices();
  const ground = { backgroundColor: colors.background, borderColor: colors.separator };
  // The floating wrapper spans the width between the margins, so it must let touches beside the
  // button through to the list. The bar hides what is beneath it and keeps those touches.
  return (
    <View {...clear} pointerEvents={covers ? "auto" : "box-none"} style={covers ? [BAR, ground] : PLACE}>
      <Touchable
        onPress={onPress}
        accessibilityLabel={label}
        testID={testID}
        style={[
          BUTTON,
          { backgroundColor: colors.primaryContainer, paddingHorizontal: iconOnly ? 0 : spacing.md + 4 },
          covers ? LOW : raised(3),
        ]}
      >
        <Icon name={icon} color={colors.onPrimaryContainer} />
        {!iconOnly && (
          <Text
            variant="button"
            maxFontSizeMultiplier={metrics.maxBarFontScale}
            style={[WORDS, { color: colors.onPrimaryContainer }]}
          >
            {label}
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const PLACE: ViewStyle = {
  position: "absolute",
  bottom: spacing.md,
  start: metrics.screenMargin,
  end: metrics.screenMargin,
  alignItems: "flex-end",
};
const BAR: ViewStyle = {
  position: "absolute",
  bottom: 0,
  start: 0,
  end: 0,
  alignItems: "flex-end",
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xxs,
  borderTopWidth: 1,
};
/**
 * Shrinking lets a long label wrap beside the icon instead of pushing out of the button.
 */
const WORDS: TextStyle = { flexShrink: 1, fontSize: 16, lineHeight: 24 };
/** The list needs the room. */
const LOW: ViewStyle = { minHeight: metrics.touchTarget, borderRadius: metrics.touchTarget / 2 };
/**
 * LOW comes later in the style list, so in a bar its height and radius replace the 56 and 16 given
 * here.
 */
const BUTTON: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.sm,
  minWidth: 56,
  minHeight: 56,
  borderRadius: 16,
};
