import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useField } from "../frames/sight";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = {
  /** The field's name in its form, which then says under it what is wrong with it. */
  name?: string;
  label: string;
  focused: boolean;
  error: boolean;
  /** Only to be read: nothing can be typed or chosen here. */
  locked?: boolean;
  minHeight?: number;
  /** Above and below a content that has no air of its own. */
  inset?: number;
  /** Overrides of a field with a look of its own. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A box whose label sits in a gap of the top edge. */
export function OutlinedBox(props: Props) {
  const { name, label, focused, error, locked = false, minHeight = 56, inset = 0, style, children } = props;
  const { colors, textSize } = useTheme();
  // Half of the label hangs into the box, the other half stands above it.
  const more = ((Math.min(textSize, metrics.maxFontScale) - 1) * typeScale.caption.lineHeight) / 2;
  const box = useField({ name, faulty: error, typing: focused });
  const outline = error ? colors.destructive : focused ? colors.brand : colors.fieldBorder;
  return (
    <View
      ref={box}
      style={[
        BOX,
        {
          minHeight,
          marginTop: more,
          paddingVertical: inset + more,
          borderColor: outline,
          borderWidth: focused ? 2 : 1,
          // The content must not move when the outline thickens.
          paddingHorizontal: focused ? metrics.screenMargin - 1 : metrics.screenMargin,
        },
        locked && { backgroundColor: colors.muted, borderColor: colors.muted },
        style,
      ]}
    >
      {children}
      {locked && (
        <Icon name="lock" size={18} color={colors.textSecondary} style={{ marginStart: spacing.xs }} />
      )}
      <View pointerEvents="none" style={[LABEL, { start: focused ? 11 : 12, end: focused ? 11 : 12 }]}>
        <Text
          variant="caption"
          tone={error ? "destructive" : focused ? "brand" : "secondary"}
          numberOfLines={1}
          aria-hidden
          testID="field-label"
          style={{ flexShrink: 0, backgroundColor: colors.background, paddingHorizontal: spacing.xxs }}
        >
          {label}
        </Text>
      </View>
    </View>
  );
}

const BOX: ViewStyle = { justifyContent: "center", borderRadius: 6 };
/** Without a height of its own, so that the label stays centred on the edge at every text size. */
const LABEL: ViewStyle = {
  position: "absolute",
  top: -1,
  height: 0,
  justifyContent: "center",
  alignItems: "flex-start",
};
