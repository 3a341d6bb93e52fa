import type { ReactNode } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { useKeyboardOverlap } from "./useKeyboardOverlap";

type Props = {
  title?: string;
  subtitle?: string;
  head?: ReactNode;
  fields?: ReactNode;
  children?: ReactNode;
  foot?: ReactNode;
  headerShown?: boolean;
};

/** With less height than this over the keyboard, the fields need all of it. */
const ROOM_FOR_HEAD = 480;

/**
 * The sign-in screens: content in the middle, the foot at the end. However small the phone, the foot is in sight, save
 * while somebody types.
 */
export function AuthFrame({ title, subtitle, head, fields, children, foot, headerShown = true }: Props) {
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { frame, overlap } = useKeyboardOverlap();
  const { height } = useWindowDimensions();
  const cramped = overlap > 0 && height - overlap < ROOM_FOR_HEAD;
  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          flexGrow: 1,
          gap: spacing.lg,
          paddingHorizontal: headerShown ? metrics.screenMargin : spacing.xl,
          paddingTop: (headerShown ? 0 : top) + spacing.md,
          paddingBottom: (overlap || foot ? 0 : bottom) + spacing.lg,
        }}
      >
        {/* Under a header the fields follow its title; on a screen of their own they stand in the middle. */}
        {!headerShown && <View style={{ flex: 1 }} />}
        {!cramped && head}
        {(title || subtitle) && (
          <View style={{ gap: spacing.xxs }}>
            {title ? (
              <Text variant="largeTitle" accessibilityRole="header">
                {title}
              </Text>
            ) : null}
            {subtitle ? <Text tone="secondary">{subtitle}</Text> : null}
          </View>
        )}
        {fields ? <View style={{ gap: spacing.md }}>{fields}</View> : null}
        {children ? <View style={{ gap: spacing.sm }}>{children}</View> : null}
        <View style={{ flex: 1 }} />
      </ScrollView>
      {foot && !overlap ? (
        <View style={{ padding: spacing.xl, paddingTop: spacing.sm, paddingBottom: bottom + spacing.lg }}>
          {foot}
        </View>
      ) : null}
    </View>
  );
}
