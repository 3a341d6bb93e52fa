/*
 * Shows the notice held in noticeStore, takes it away after its time, and works out how high it
 * must stand. The height comes from the caller's `bottom`, the keyboard and the feet that screens
 * have registered through useClearOfNotices. The host fills the screen but lets touches through,
 * except on the notice itself.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useKeyboardOverlap } from "../frames/useKeyboardOverlap";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { clearNotice, type Notice, useFeet, useNotice } from "./noticeStore";
import { raised } from "./raised";

const NOTICE_MS = 4000;

/** Mounted once, above all screens; `bottom` keeps the notice clear of the tab bar. A foot or the keyboard lifts it. */
export function NoticeHost({ bottom }: { bottom: number }) {
  const { notice } = useNotice();
  const { frame: screen, overlap } = useKeyboardOverlap();
  // The lower edge of the host in window coordinates, the same measure as the feet; it stays 0
  // until the first layout.
  const [end, setEnd] = useState(0);
  // Measured as the feet are: what the phone calls the window's height may leave out its bars.
  const measure = () => screen.current?.measureInWindow((_x, top, _width, height) => setEnd(top + height));
  const feet = useFeet();
  // The largest of three distances from the lower edge wins. With `bottom` 88, no keyboard, an end
  // of 800, a foot at 600 and a gap of 8, they are 88, 8 and 208, so the notice stands at 208.
  // Without feet Math.min gives Infinity, and the third drops out as minus Infinity.
  const place = Math.max(bottom, overlap + spacing.xs, end - Math.min(...feet.values()) + spacing.xs);
  const id = notice?.id;
  // Tied to the id: a newer notice cancels the old timer and gets its full time, while a render
  // with the same notice doesn't prolong it.
  useEffect(() => {
    if (id === undefined) return;
    const timer = setTimeout(() => clearNotice(id), NOTICE_MS);
    return () => clearTimeout(timer);
  }, [id]);
  return (
    <View
      ref={screen}
      onLayout={measure}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
      testID="notices"
    >
      {notice && <Bar notice={notice} bottom={place} />}
    </View>
  );
}

function Bar({ notice, bottom }: { notice: Notice; bottom: number }) {
  const { colors } = useTheme();
  const { message, action } = notice;
  return (
    <View pointerEvents="box-none" style={[PLACE, { bottom }]}>
      <View
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        testID="notice"
        style={[BAR, { backgroundColor: colors.text, shadowColor: colors.text }]}
      >
        <Text style={{ flex: 1, color: colors.background }}>{message}</Text>
        {action && (
          <Touchable
            accessibilityLabel={action.label}
            hitSlop={spacing.xs}
            ripple="none"
            testID="notice-action"
            style={{ minHeight: 32, justifyContent: "center" }}
            onPress={() => {
              // Gone before the action runs, so a failing action leaves no notice behind. One that
              // the action shows has a newer id and stays.
              clearNotice(notice.id);
              action.run();
            }}
          >
            <Text variant="button" style={{ color: colors.brandTint }}>
              {action.label}
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const PLACE: ViewStyle = { position: "absolute", start: metrics.screenMargin, end: metrics.screenMargin };
const BAR: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.sm,
  minHeight: 48,
  paddingHorizontal: spacing.md,
  paddingVertical: spacing.xs,
  borderRadius: 4,
  ...raised(6),
};
