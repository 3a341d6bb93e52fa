import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { SightContext, useSight } from "./sight";
import { useKeyboardOverlap } from "./useKeyboardOverlap";

type Props = {
  /** Above the body, not scrolling with it. */
  top?: ReactNode;
  foot?: ReactNode;
  bodyEnd: number;
  testID?: string;
  children: ReactNode;
};

/** A scrolling body over a foot that always stays in sight. */
export function PinnedFrame({ top, foot, bodyEnd, testID, children }: Props) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { frame, overlap } = useKeyboardOverlap();
  const sight = useSight();
  return (
    <SightContext value={sight}>
      <View
        ref={frame}
        testID={testID}
        style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}
      >
        {top}
        <ScrollView
          {...sight.scroll}
          style={{ flex: 1 }}
          contentContainerStyle={{ paddingBottom: bodyEnd }}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
        {foot ? (
          <View
            style={{
              // Over an open keyboard, the field being typed in keeps some room.
              maxHeight: "50%",
              gap: spacing.sm,
              paddingHorizontal: metrics.screenMargin,
              paddingTop: spacing.sm,
              paddingBottom: Math.max(overlap ? 0 : bottom, spacing.md),
            }}
          >
            {foot}
          </View>
        ) : null}
      </View>
    </SightContext>
  );
}
