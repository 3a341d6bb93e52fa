import type { ReactNode } from "react";
import { ScrollView, useWindowDimensions, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { useKeyboardOverlap } from "./useKeyboardOverlap";

type Props = {
  title?: string;
  subtitle?: string;
  /** A picture over the title; smaller on a low screen. */
  head?: (low: boolean) => ReactNode;
  fields?: ReactNode;
  children?: ReactNode;
  foot?: ReactNode;
  headerShown?: boolean;
};

/** With less height than this between the phone's bars, picture and title give way to the buttons. */
const LOW = 720;
/** With less than this, in the size of its letters, a screen has no room for a picture nor for a title that grows. */
const ROOM_FOR_LOOKS = 520;
/** With less than this over the keyboard, the fields need all of it. */
const ROOM_FOR_TITLE = 480;

/** The sign-in screens: content in the middle, and the foot at the end of it. */
export function AuthFrame({ title, subtitle, head, fields, children, foot, headerShown = true }: Props) {
  const { colors, textSize } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { frame, overlap } = useKeyboardOverlap();
  const { height } = useWindowDimensions();
  const low = height - top - bottom < LOW;
  const tight = height / textSize < ROOM_FOR_LOOKS;
  const gap = low ? spacing.md : spacing.lg;
  // A screen under a header says in its first lines what is to be typed.
  const typing = !headerShown && overlap > 0 && height - overlap < ROOM_FOR_TITLE;
  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{
          flexGrow: 1,
          gap,
          paddingHorizontal: headerShown ? metrics.screenMargin : spacing.xl,
          paddingTop: (headerShown ? 0 : top) + spacing.md,
          paddingBottom: (overlap ? 0 : bottom) + spacing.lg,
        }}
      >
        {/* Under a header the fields follow its title; on a screen of their own they stand in the middle. */}
        <View style={[BODY, { gap }, !headerShown && MIDDLE]}>
          {!typing && !tight && head?.(low)}
          {!typing && (title || subtitle) && (
            <View style={{ gap: spacing.xxs }}>
              {title ? (
                <Text
                  variant={low ? "title" : "largeTitle"}
                  accessibilityRole="header"
                  maxFontSizeMultiplier={tight ? 1 : undefined}
                >
                  {title}
                </Text>
              ) : null}
              {subtitle ? (
                <Text variant={tight ? "subhead" : "body"} tone="secondary">
                  {subtitle}
                </Text>
              ) : null}
            </View>
          )}
          {fields ? <View style={{ gap: spacing.md }}>{fields}</View> : null}
          {children ? <View style={{ gap: spacing.sm }}>{children}</View> : null}
        </View>
        {foot}
      </ScrollView>
    </View>
  );
}

const BODY: ViewStyle = { flexGrow: 1 };
const MIDDLE: ViewStyle = { justifyContent: "center" };
