import type { ComponentProps } from "react";
import { View, type ViewStyle } from "react-native";
import { Text } from "./Text";

/** Between facts that stand side by side. */
export const DOT = " · ";
const DOT_WIDTH = 10;

type Look = Pick<ComponentProps<typeof Text>, "variant" | "tone" | "numberOfLines">;

/**
 * Facts stay whole, and no dot is left hanging where a line breaks: each fact brings its dot along, and the dots at
 * the start of a line fall outside the frame.
 */
export function Fact({ text, numberOfLines, ...look }: Look & { text: string }) {
  return (
    <View style={FACT}>
      <Text {...look} align="center" aria-hidden style={DOT_BOX}>
        ·
      </Text>
      {/* A browser breaks a long word only where the box may be narrower than that. */}
      <Text {...look} numberOfLines={numberOfLines} style={{ flexShrink: 1, minWidth: 0 }}>
        {text}
      </Text>
    </View>
  );
}

type Props = Omit<Look, "numberOfLines"> & { text: string; testID?: string };

/** Facts told apart by dots, such as "Immeuble A · 3e étage", where they may need more than a line. */
export function Joined({ text, testID, variant = "subhead", tone = "secondary" }: Props) {
  const look = { variant, tone };
  const facts = text.split(DOT);
  if (facts.length === 1)
    return (
      <Text {...look} testID={testID}>
        {text}
      </Text>
    );
  return (
    <View style={FACTS_FRAME} testID={testID}>
      <View style={FACTS_LINE}>
        {facts.map((fact, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two facts may be alike
          <Fact key={index} text={fact} {...look} />
        ))}
      </View>
    </View>
  );
}

/** Arabic letters reach below their line. */
export const BELOW = 4;
export const FACTS_FRAME: ViewStyle = { overflow: "hidden", paddingBottom: BELOW, marginBottom: -BELOW };
export const FACTS_LINE: ViewStyle = { flexDirection: "row", flexWrap: "wrap", marginStart: -DOT_WIDTH };
/** A long fact beside it takes none of its width. */
const DOT_BOX: ViewStyle = { width: DOT_WIDTH, flexShrink: 0 };
const FACT: ViewStyle = { flexDirection: "row", maxWidth: "100%" };
