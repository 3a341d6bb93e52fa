/*
 * Draws one file as a row: its thumbnail or a sign, its name, how it stands, and buttons to retry
 * or remove it. The state sets the label's tone, shows the bar while the file is being sent, and
 * has the outcome spoken when it changes to an end. Retry and remove stand outside the pressable
 * content, so each keeps its own press.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { Image, View, type ViewStyle } from "react-native";
import { say } from "@/core/device/speech";
import { IconButton } from "../controls/IconButton";
import { Icon } from "../text/Icon";
import { Joined } from "../text/Joined";
import { Text, type TextTone } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

export type AttachmentState = "fetching" | "sending" | "checking" | "ready" | "failed" | "refused";

type Props = {
  name: string;
  thumbnail?: string | null;
  /**
   * Chooses the sign, and so counts only when there is no thumbnail.
   */
  pdf?: boolean;
  state?: AttachmentState;
  stateLabel?: string | null;
  /** Share sent, 0 to 1, while the state is "sending". */
  progress?: number;
  onPress?: () => void;
  onRetry?: () => void;
  /**
   * A button needs its label as well as its handler: with one of the two missing it is not drawn.
   */
  retryLabel?: string;
  onRemove?: () => void;
  removeLabel?: string;
  testID?: string;
};

/** The name of a file may lose its middle; the title of a paper is read to its end. */
const FILE = /\.\w{2,5}$/;

/**
 * Also decides which states are ends: useEndSaid speaks only for those with a tone here, so a tone
 * for "checking" would have that state spoken too.
 */
const TONES: Partial<Record<AttachmentState, TextTone>> = {
  refused: "destructive",
  failed: "destructive",
  ready: "success",
};

export function AttachmentRow(props: Props) {
  const { name, thumbnail, pdf = false, state, stateLabel, progress = 0, onPress, testID } = props;
  const { onRetry, retryLabel, onRemove, removeLabel } = props;
  const { colors } = useTheme();
  // Serves as the pressable row's label and as the words said at the end. Without a state label no
  // comma is left behind.
  const spoken = [name, stateLabel].filter(Boolean).join(", ");
  useEndSaid(state, spoken);
  const content = (
    <>
      {thumbnail ? (
        <Image source={{ uri: thumbnail }} style={[PICTURE, { backgroundColor: colors.muted }]} />
      ) : (
        <View style={[DISC, { backgroundColor: colors.secondaryContainer }]}>
          <Icon name={pdf ? "pdf" : "attach"} size={20} color={colors.onPrimaryContainer} />
        </View>
      )}
      <View style={{ flex: 1, gap: 2 }}>
        <Text variant="headline" numberOfLines={FILE.test(name) ? 1 : 2} ellipsizeMode="middle">
          {name}
        </Text>
        {stateLabel ? <Joined tone={(state && TONES[state]) ?? "secondary"} text={stateLabel} /> : null}
        {state === "sending" && <Sent share={progress} />}
      </View>
    </>
  );
  // The test ID sits on the pressable part if there is one, otherwise here, so a single element
  // carries it.
  return (
    <View style={[LINE, { backgroundColor: colors.background }]} testID={onPress ? undefined : testID}>
      {onPress ? (
        <Touchable onPress={onPress} accessibilityLabel={spoken} testID={testID} style={CONTENT}>
          {content}
        </Touchable>
      ) : (
        <View style={CONTENT}>{content}</View>
      )}
      {onRetry && retryLabel ? <IconButton icon="retry" filled label={retryLabel} onPress={onRetry} /> : null}
      {onRemove && removeLabel ? <IconButton icon="close" label={removeLabel} onPress={onRemove} /> : null}
    </View>
  );
}

/** Nobody looks at a file until it has gone: how that ended is said once. */
function useEndSaid(state: AttachmentState | undefined, words: string) {
  // Starts at the first state, so a row that appears already "ready" stays silent.
  const before = useRef(state);
  // Reads the latest words when called without being a dependency, so a new label alone says
  // nothing.
  const tell = useEffectEvent(() => say(words));
  useEffect(() => {
    // Steps such as "sending" to "checking" are noted silently. A file that fails, is sent again
    // and fails again is spoken of both times.
    if (state === before.current) return;
    before.current = state;
    if (state && TONES[state]) tell();
  }, [state]);
}

/**
 * The bar and the reported value differ at the start: a share of 0 fills 3 percent but is reported
 * as 0, while 0.42 gives 42 for both.
 */
function Sent({ share }: { share: number }) {
  const { colors } = useTheme();
  // A first sliver shows that the file is on its way.
  const width = Math.round(Math.min(Math.max(share, 0.03), 1) * 100);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[TRACK, { backgroundColor: colors.muted }]}
    >
      <View style={{ height: 3, width: `${width}%`, backgroundColor: colors.brand }} />
    </View>
  );
}

/**
 * Shared by thumbnail and disc, so names line up in a list that mixes them.
 */
const SIDE = metrics.iconTile + 8;
const PICTURE = { width: SIDE, height: SIDE, borderRadius: 6 };
const DISC: ViewStyle = {
  width: SIDE,
  height: SIDE,
  borderRadius: SIDE / 2,
  alignItems: "center",
  justifyContent: "center",
};
const LINE: ViewStyle = { flexDirection: "row", alignItems: "center" };
const CONTENT: ViewStyle = {
  flex: 1,
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.md,
  minHeight: metrics.rowMinHeight,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
const TRACK: ViewStyle = { height: 3, borderRadius: 2, marginTop: spacing.xxs, overflow: "hidden" };
