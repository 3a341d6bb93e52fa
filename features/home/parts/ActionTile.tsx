/*
 * Draws a move as a pressable tile in one of three looks. The look picks the colours from the
 * theme, while the constants at the end set size and place; main and large share theirs and differ
 * only in colour.
 */
import type { ViewStyle } from "react-native";
import type { Move } from "@/shell/kits/record/moves";
import { Icon, metrics, spacing, Text, Touchable, useTheme } from "@/ui";

type Props = { move: Move; look: "main" | "large" | "small"; testID: string };

/** A task to begin at once. Tiles share the width of their line. */
export function ActionTile({ move: { icon, label, run }, look, testID }: Props) {
  const { colors } = useTheme();
  const small = look === "small";
  // Colours the icon in every look, but the label only in the two big ones: a small tile's label
  // takes the normal text colour.
  const ink = { main: colors.brandForeground, large: colors.onPrimaryContainer, small: colors.brand }[look];
  const ground = {
    main: { backgroundColor: colors.brand },
    large: { backgroundColor: colors.brandTint },
    small: { borderWidth: 1, borderColor: colors.separator },
  }[look];
  return (
    <Touchable
      onPress={run}
      accessibilityLabel={label}
      testID={testID}
      style={[TILE, small ? SMALL : LARGE, ground]}
    >
      <Icon name={icon} size={small ? 22 : 32} filled={!small} color={ink} />
      <Text
        variant={small ? "button" : "headline"}
        align="center"
        // Three share a line: a word can't be broken.
        maxFontSizeMultiplier={small ? metrics.maxBarFontScale : undefined}
        style={{ color: small ? colors.text : ink }}
      >
        {label}
      </Text>
    </Touchable>
  );
}

const TILE: ViewStyle = {
  flexGrow: 1,
  alignItems: "center",
  justifyContent: "center",
  paddingHorizontal: spacing.xxs,
  overflow: "hidden",
};
/**
 * With a basis of 0 and the growth from TILE, small tiles get equal widths however long their
 * labels are.
 */
const SMALL: ViewStyle = {
  flexBasis: 0,
  // One alone would be as wide as the screen.
  maxWidth: "50%",
  gap: spacing.xxs,
  paddingVertical: spacing.sm,
  borderRadius: 16,
};
/**
 * Two of 47% take 94% of a line and leave the rest for the gap; a third has no room beside them.
 */
const LARGE: ViewStyle = {
  flexBasis: "47%",
  minHeight: 2 * metrics.touchTarget,
  gap: spacing.xs,
  paddingVertical: spacing.lg,
  borderRadius: 20,
};
