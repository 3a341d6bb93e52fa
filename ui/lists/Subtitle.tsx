import { PixelRatio, View, type ViewStyle } from "react-native";
import { Text } from "../text/Text";
import { metrics, typeScale } from "../theme/scale";

const DOT = " · ";
const DOT_WIDTH = 10;
/** About a line of a row: more than that is written to be read on, not to be taken in at a glance. */
const LONGEST_FACT = 32;

type Props = {
  text: string;
  /** At most; all of them without it. */
  lines?: number;
};

/** The second line of a row: a text, or short facts told apart by dots. */
export function Subtitle({ text, lines }: Props) {
  const written = text.split("\n").map((line) => line.split(DOT));
  // A second written line must not be pushed out by a long first one.
  const most = lines && written.length > 1 ? lines + 1 : lines;
  const facts = written.flat();
  // A fact has no "…" to tell that it is missing: the last one may take a line more.
  if (facts.length > written.length && facts.every((fact) => fact.length <= LONGEST_FACT))
    return <Facts written={written} most={most && most + 1} />;
  return (
    <Text variant="subhead" tone="secondary" numberOfLines={most}>
      {text}
    </Text>
  );
}

/**
 * Facts stay whole, and no dot is left hanging where a line breaks: each fact brings its dot along, and the dots at
 * the start of a line fall outside the frame.
 */
function Facts({ written, most }: { written: string[][]; most?: number }) {
  const scale = Math.min(PixelRatio.getFontScale(), metrics.maxFontScale);
  // Arabic letters reach below their line.
  const below = 2 * scale;
  const maxHeight = most && most * typeScale.subhead.lineHeight * scale + below;
  return (
    <View style={{ overflow: "hidden", maxHeight, paddingBottom: below, marginBottom: -below }}>
      {written.map((facts) => (
        <View key={facts.join(DOT)} style={LINE}>
          {facts.map((fact, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two facts may be alike
            <View key={index} style={FACT}>
              <Text
                variant="subhead"
                tone="secondary"
                align="center"
                aria-hidden
                style={{ width: DOT_WIDTH }}
              >
                ·
              </Text>
              <Text variant="subhead" tone="secondary" style={{ flexShrink: 1 }}>
                {fact}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const LINE: ViewStyle = { flexDirection: "row", flexWrap: "wrap", marginStart: -DOT_WIDTH };
const FACT: ViewStyle = { flexDirection: "row", maxWidth: "100%" };
