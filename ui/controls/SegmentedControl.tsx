/*
 * Draws a choice of one among several segments, either as a line of chips that scrolls sideways or
 * as tabs that share the width. The parent holds the choice: a press only reports its key through
 * onChange, and the mark moves once value comes back changed. The chips hand their measurements to
 * useSelectedInSight, which scrolls the selected one into view; the tabs don't scroll and shrink
 * their letters instead.
 */
import type { ReactNode } from "react";
import { ScrollView, useWindowDimensions, View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { widthOf } from "../text/width";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { useSelectedInSight } from "./useSelectedInSight";

/**
 * The key is compared with value, serves as the React key and ends the testID, so it must be
 * unique in its list.
 */
export type Segment<Key extends string = string> = { key: Key; label: string };

type Props<Key extends string> = {
  segments: readonly Segment<Key>[];
  /**
   * A value that no segment has leaves all of them unselected, and the line of chips then has no
   * chip to scroll to.
   */
  value: Key;
  /** Also called for the segment that is already selected. */
  onChange: (key: Key) => void;
  look?: "views" | "tabs";
  /** Follows the chips of the look "views". */
  extra?: ReactNode;
  testID?: string;
};

export function SegmentedControl<Key extends string>({ look = "views", extra, ...rest }: Props<Key>) {
  // Tabs have no place for extra, so it is dropped here.
  return look === "tabs" ? <Tabs {...rest} /> : <Views extra={extra} {...rest} />;
}

function Views<Key extends string>({ segments, value, onChange, extra, testID }: Props<Key>) {
  const { colors, textSize } = useTheme();
  // Large letters leave the chips after it in sight only where they take less air.
  const air = textSize >= metrics.largeText ? AIR_OF_LARGE : spacing.md;
  // It needs the width of the line, the width of the content and the place of the selected chip,
  // in whatever order they arrive, and scrolls once all three are there.
  const { line, onChipLayout, onPressed } = useSelectedInSight(value);
  return (
    <ScrollView
      {...line}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0 }}
      contentContainerStyle={[VIEWS, { gap: air / 2 }]}
    >
      {segments.map(({ key, label }) => {
        const selected = key === value;
        const ink = selected ? colors.onPrimaryContainer : colors.textSecondary;
        return (
          <Touchable
            key={key}
            onPress={() => {
              // Before onChange: it marks the key as chosen by hand, so that the chip's layout
              // after the next render doesn't move the line under the finger.
              onPressed(key);
              onChange(key);
            }}
            onLayout={selected ? onChipLayout : undefined}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-selected={selected}
            aria-checked={selected}
            hitSlop={8}
            testID={testID && `${testID}-${key}`}
            style={[
              CHIP,
              selected
                ? {
                    backgroundColor: colors.secondaryContainer,
                    paddingStart: spacing.xs,
                    paddingEnd: air,
                  }
                : { borderWidth: 1, borderColor: colors.fieldBorder, paddingHorizontal: air },
            ]}
          >
            {selected && <Icon name="check" size={18} color={ink} />}
            <Text variant="button" style={{ color: ink }}>
              {label}
            </Text>
          </Touchable>
        );
      })}
      {extra}
    </ScrollView>
  );
}

function Tabs<Key extends string>({ segments, value, onChange, testID }: Props<Key>) {
  const { colors, textSize } = useTheme();
  const { width } = useWindowDimensions();
  // Each label has spacing.xxs on both sides, which is taken off before the rest is shared out
  // among the letters.
  const room = Math.min(width, metrics.contentWidth) - 2 * spacing.xxs * segments.length;
  // With a room of 300, labels that add up to 20 and a capped text size of 1.5, the quotient below
  // is 300 / 30 = 10. Without segments it is Infinity, and the size of typeScale.button holds.
  const length = segments.reduce((sum, { label }) => sum + widthOf(label), 0);
  // All of one size: the largest at which they stand side by side, whole.
  const fontSize = Math.min(
    typeScale.button.fontSize,
    room / (length * Math.min(textSize, metrics.maxFontScale)),
  );
  return (
    <View accessibilityRole="tablist" style={[TABS, { borderBottomColor: colors.separator }]}>
      {segments.map(({ key, label }) => {
        const selected = key === value;
        return (
          <Touchable
            key={key}
            onPress={() => onChange(key)}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={selected}
            testID={testID && `${testID}-${key}`}
            style={TAB}
          >
            <Text
              variant="button"
              tone={selected ? "brand" : "secondary"}
              numberOfLines={1}
              adjustsFontSizeToFit
              align="center"
              style={{ fontSize, paddingHorizontal: spacing.xxs, paddingBottom: spacing.sm }}
            >
              {label}
            </Text>
            <View style={[INDICATOR, selected && { backgroundColor: colors.brand }]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const AIR_OF_LARGE = 8;
const VIEWS: ViewStyle = {
  alignItems: "center",
  paddingHorizontal: metrics.screenMargin,
};
const CHIP: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
  minHeight: 32,
  marginVertical: spacing.xs,
  borderRadius: 8,
};
const TABS: ViewStyle = { flexDirection: "row", borderBottomWidth: 1 };
/** A long word takes from the room of the short ones. */
const TAB: ViewStyle = {
  flexGrow: 1,
  flexShrink: 1,
  minHeight: metrics.touchTarget,
  justifyContent: "flex-end",
  alignItems: "center",
};
/**
 * Drawn under every tab and coloured only under the selected one, so that a change of tab moves
 * nothing.
 */
const INDICATOR: ViewStyle = {
  width: "60%",
  minWidth: 48,
  height: 3,
  borderTopStartRadius: 3,
  borderTopEndRadius: 3,
};
