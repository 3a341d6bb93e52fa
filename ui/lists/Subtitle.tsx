import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { type HostInstance, useWindowDimensions, View, type ViewStyle } from "react-native";
import { BEYOND, DOT, FACTS_FRAME, Fact, FactsLine } from "../text/Joined";
import { Text } from "../text/Text";
import { metrics, spacing, typeScale } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { notePlace } from "./notePlace";

/** About a line of a row. */
const SHORT_FACT = 32;
/** More than that is written to be read on, not to be taken in at a glance. */
const LONGEST_FACT = 2 * SHORT_FACT;

type Props = {
  text: string;
  /** At most; all of them without it. */
  lines?: number;
  /** Stands at the end of the first written line that has room for it, else before them all. */
  note?: ReactNode;
};

/** The second line of a row: a text, or short facts told apart by dots. */
export function Subtitle({ text, lines, note }: Props) {
  const written = text.split("\n").map(factsIn);
  // A second written line must not be pushed out by a long first one.
  const most = lines && written.length > 1 ? lines + 1 : lines;
  const told = (
    <Text variant="subhead" tone="secondary" numberOfLines={most} style={note ? { flex: 1 } : undefined}>
      {text}
    </Text>
  );
  // A sentence breaks anywhere: it gives the note its room by itself.
  if (note && written.flat().length === 1 && !isShort(text))
    return (
      <View style={{ flexDirection: "row" }}>
        {told}
        <View style={NOTE}>{note}</View>
      </View>
    );
  if (note) return <Noted written={written} lines={lines} note={note} />;
  // A fact has no "…" to tell that it is missing: the last one may take a line more, and so may each long one.
  if (written.some((facts) => facts.length > 1) && (!lines || written.flat().every(isFact)))
    return <Facts written={written} most={most && most + 1 + written.flat().filter(isLong).length} />;
  return told;
}

const isShort = (fact: string) => fact.length <= SHORT_FACT;
const isLong = (fact: string) => !isShort(fact);
const isFact = (text: string) => text.length <= LONGEST_FACT;

/** A line that holds a sentence is read as one. */
function factsIn(line: string): string[] {
  const facts = line.split(DOT);
  return facts.every(isFact) ? facts : [line];
}

type FactsProps = { written: readonly (readonly string[])[]; most?: number };

function Facts({ written, most }: FactsProps) {
  const scale = Math.min(useTheme().textSize, metrics.maxFontScale);
  // The larger the letters, the fewer facts stand on a line.
  const highest = most && Math.ceil(most * scale) * typeScale.subhead.lineHeight * scale + BEYOND;
  return (
    <View style={[FACTS_FRAME, { maxHeight: highest }]}>
      {written.map((facts) => (
        <Line key={facts.join(DOT)} facts={facts} />
      ))}
    </View>
  );
}

type NotedProps = { written: readonly (readonly string[])[]; lines?: number; note: ReactNode };

/** How much room the lines leave is known once they are laid out, and told before anything is drawn. */
function Noted({ written, lines, note }: NotedProps) {
  const frame = useRef<HostInstance>(null);
  const end = useRef<HostInstance>(null);
  const [place, setPlace] = useState(0);
  // In another width or text size the lines break elsewhere.
  useWindowDimensions();
  useTheme();
  useLayoutEffect(() => {
    // Where nothing is laid out, in a test, it stays where it was put.
    if (!frame.current || !end.current || !("children" in frame.current)) return;
    const next = measured(frame.current, end.current);
    if (next !== place) setPlace(next);
  });
  const ending = (
    <View key="note" ref={end} style={NOTE}>
      {note}
    </View>
  );
  return (
    <View ref={frame} style={FACTS_FRAME}>
      {place < 0 && ending}
      {written.map((facts, line) => (
        <Line key={facts.join(DOT)} facts={facts} lines={lines} note={place === line && ending} />
      ))}
    </View>
  );
}

function measured(frame: HostInstance, end: HostInstance): number {
  const written = [...frame.children].filter((box) => box !== end);
  const widthOf = (box: (typeof written)[number]) => box.getBoundingClientRect().width;
  return notePlace(
    written.map((line) => [...line.children].filter((box) => box !== end).map(widthOf)),
    widthOf(end),
    Math.max(...written.map(widthOf)),
  );
}

type LineProps = { facts: readonly string[]; lines?: number; note?: ReactNode };

const Line = ({ facts, lines, note }: LineProps) => (
  <FactsLine variant="subhead">
    {facts.map((fact, index) => (
      <Fact
        // biome-ignore lint/suspicious/noArrayIndexKey: two facts may be alike
        key={index}
        text={fact}
        variant="subhead"
        tone="secondary"
        numberOfLines={isShort(fact) ? undefined : lines}
      />
    ))}
    {note}
  </FactsLine>
);

const NOTE: ViewStyle = { marginStart: "auto", paddingStart: spacing.xs, alignItems: "flex-end", gap: 2 };
