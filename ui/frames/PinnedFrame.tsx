/*
 * Stacks a fixed top, a scrolling body and a fixed foot, and pads the whole by what the keyboard
 * covers. The frame's measured height less that overlap goes into a `sight` store, which fields
 * and foot read through context. Scroll, layout and content size events go both to `sight`, which
 * keeps the field being typed in visible, and to `edges`, which tells where content runs under a
 * border.
 */
import { type ReactNode, useEffect, useState } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useClearOfNotices } from "../overlays/useClearOfNotices";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { SightContext, useCramped, useSight } from "./sight";
import { useEdges } from "./useEdges";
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
  // Made once for each mounted frame and kept across renders, so fields can register with it and
  // the effect below doesn't rerun on its account.
  const sight = useSight();
  const { under, ...edges } = useEdges();
  const [height, setHeight] = useState<number>();
  useEffect(() => {
    // Until the first layout the store keeps its infinite height, so nothing is set small too
    // early. A frame of 700 with 300 covered counts as 400, under the 420 at which typing makes
    // the foot cramped.
    if (height !== undefined) sight.fit(height - overlap);
  }, [sight, height, overlap]);
  // The border keeps its width and only changes colour, so nothing shifts when content scrolls
  // under it.
  const edge = (isUnder: boolean) => ({ borderColor: isUnder ? colors.separator : "transparent" });
  return (
    <SightContext value={sight}>
      <View
        ref={frame}
        testID={testID}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={{ flex: 1, backgroundColor: colors.background, paddingBottom: overlap }}
      >
        {top}
        <ScrollView
          {...sight.scroll}
          onScroll={(event) => {
            // The handlers written here replace those spread in from `sight.scroll`, so each must
            // call them on; without this one, `sight` would scroll from a stale offset.
            sight.scroll.onScroll(event);
            edges.onScroll(event);
          }}
          onLayout={(event) => {
            sight.scroll.onLayout();
            edges.onLayout(event);
          }}
          onContentSizeChange={(width, height) => {
            sight.keepTypedIn();
            edges.onContentSizeChange(width, height);
          }}
          style={[{ flex: 1, borderTopWidth: 1 }, edge(under.top)]}
          contentContainerStyle={{ paddingBottom: bodyEnd }}
          keyboardShouldPersistTaps="handled"
          // Without it, the phone's sheet takes each downward drag for itself, and closes with what was typed in it.
          nestedScrollEnabled
        >
          {children}
        </ScrollView>
        {foot ? (
          <Foot style={edge(under.foot)} bottom={overlap ? 0 : bottom}>
            {foot}
          </Foot>
        ) : null}
      </View>
    </SightContext>
  );
}

type FootProps = { style: StyleProp<ViewStyle>; bottom: number; children: ReactNode };

/**
 * A component of its own because `useCramped` reads the context that PinnedFrame itself provides:
 * called up there, it would miss this frame's store.
 */
function Foot({ style, bottom, children }: FootProps) {
  const cramped = useCramped();
  return (
    <View
      {...useClearOfNotices()}
      style={[
        FOOT,
        style,
        { paddingBottom: Math.max(bottom, spacing.md) },
        cramped && { gap: spacing.xs, paddingTop: spacing.xs, paddingBottom: Math.max(bottom, spacing.xs) },
      ]}
    >
      {children}
    </View>
  );
}

const FOOT: ViewStyle = {
  // Over an open keyboard, the field being typed in keeps some room.
  maxHeight: "50%",
  gap: spacing.sm,
  borderTopWidth: 1,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.sm,
};
