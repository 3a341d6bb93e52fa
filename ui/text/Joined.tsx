import type { ComponentProps, ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { metrics, type TextVariant, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Text } from "./Text";

/** Between facts that stand side by side. */
export const DOT = " · ";
/** With the room around it, in parts of the font's size. */
const DOT_WIDTH = 5 / 7;

type Look = Pick<ComponentProps<typeof Text>, "tone" | "numberOfLines"> & { variant: TextVariant };

function useDotWidth(variant: TextVariant): number {
  const scale = Math.min(useTheme().textSize, metrics.maxFontScale);
  return DOT_WIDTH * typeScale[variant].fontSize * scale;
}

/**
 * Facts stay whole, and no dot is left hanging where a line breaks: each fact brings its dot along, and the dots at
 * the start of a line fall outside the frame.
 */
export function Fact({ text, numberOfLines, ...look }: Look & { text: string }) {
  const width = useDotWidth(look.variant);
  return (
    <View style={FACT}>
      {/* A long fact beside it takes none of its width. */}
      <Text {...look} align="center" aria-hidden style={{ width, flexShrink: 0 }}>
        ·
      </Text>
      {/* A browser breaks a long word only where the box may be narrower than that. */}
      <Text {...look} numberOfLines={numberOfLines} style={{ flexShrink: 1, minWidth: 0 }}>
        {text}
      </Text>
    </View>
  );
}

/** Holds facts of one look, and breaks between them. */
export const FactsLine = ({ variant, children }: { variant: TextVariant; children: ReactNode }) => (
  <View style={[LINE, { marginStart: -useDotWidth(variant) }]}>{children}</View>
);

type Props = Partial<Omit<Look, "numberOfLines">> & { text: string; testID?: string };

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
      <FactsLine variant={variant}>
        {facts.map((fact, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two facts may be alike
          <Fact key={index} text={fact} {...look} />
        ))}
      </FactsLine>
    </View>
  );
}

/** Arabic letters reach below their line, and their marks above it. */
const [ABOVE, BELOW] = [6, 4];
export const BEYOND = ABOVE + BELOW;
export const FACTS_FRAME: ViewStyle = {
  overflow: "hidden",
  paddingTop: ABOVE,
  marginTop: -ABOVE,
  paddingBottom: BELOW,
  marginBottom: -BELOW,
};
const LINE: ViewStyle = { flexDirection: "row", flexWrap: "wrap" };
const FACT: ViewStyle = { flexDirection: "row", maxWidth: "100%" };
