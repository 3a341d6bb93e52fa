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

/** With less height than this, a form needs all of it. */
const ROOM_FOR_HEAD = 480;

/**
 * The sign-in screens: content in the middle, the foot at the end. The head leaves its place to the fields when the
 * keyboard opens on a small phone; otherwise the foot stays in sight, however long the content is.
 */
export function AuthFrame({ title, subtitle, head, fields, children, foot, headerShown = true }: Props) {
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { frame, overlap } = useKeyboardOverlap();
  const roomy = useWindowDimensions().height - overlap >= ROOM_FOR_HEAD;
  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          flexGrow: 1,
          gap: spacing.lg,
          paddingHorizontal: headerShown ? metrics.screenMargin : spacing.xl,
          paddingTop: headerShown ? spacing.md : top + (roomy ? spacing.xxl : spacing.md),
          paddingBottom: (overlap || (foot && roomy) ? 0 : bottom) + spacing.lg,
        }}
      >
        {/* Under a header the content follows its title; alone on the screen it stands in the middle. */}
        {!headerShown && <View style={{ flex: 1 }} />}
        {roomy && head}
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
        {!roomy && foot}
      </ScrollView>
      {roomy && foot ? (
        <View
          style={{
            paddingHorizontal: spacing.xl,
            paddingTop: spacing.sm,
            paddingBottom: (overlap ? 0 : bottom) + spacing.lg,
          }}
        >
          {foot}
        </View>
      ) : null}
    </View>
  );
}
