import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Text } from "../text/Text";
import { spacing } from "../theme/scale";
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

/** The sign-in screens: content in the middle, the foot at the end. */
export function AuthFrame({ title, subtitle, head, fields, children, foot, headerShown = true }: Props) {
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { frame, overlap } = useKeyboardOverlap();
  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          flexGrow: 1,
          gap: spacing.lg,
          paddingHorizontal: spacing.xl,
          paddingTop: headerShown ? spacing.md : top + spacing.xxl,
          paddingBottom: bottom + spacing.lg,
        }}
      >
        <View style={{ flex: 1 }} />
        {head}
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
        {foot}
      </ScrollView>
    </View>
  );
}
