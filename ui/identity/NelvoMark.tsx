/*
 * Draws the brand's mark, with its name beneath on request, from path data in the theme's colours.
 * The language chooses between two builders that return the same pair of arts, so the drawing step
 * needs no knowledge of languages. Every art brings its own view box, and the width follows from
 * it and the height asked for.
 */
import { View, type ViewStyle } from "react-native";
import Svg, { Path } from "react-native-svg";
import type { Theme } from "../theme/colors";
import { useTheme } from "../theme/theme";
import { ARABIC_PATHS, MARK_PATHS, MARK_VIEW_BOX, NAME_PATHS, NAME_VIEW_BOX } from "./artwork";

type Props = { height?: number; withName?: boolean; nameHeight?: number };

/** The brand mark, in the form of the app's language; it is decoration and not read out. */
export function NelvoMark({ height = 56, withName = false, nameHeight = 20 }: Props) {
  const { colors, language } = useTheme();
  const { mark, name } = language === "ar" ? arabicArt(colors) : latinArt(colors);
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={[COLUMN, { gap: height / 5 }]}>
      <Drawing {...mark} height={height} />
      {withName && <Drawing {...name} height={nameHeight} />}
    </View>
  );
}

/**
 * `d` is also the React key in Drawing, so one art must not hold the same path twice.
 */
type Shape = { d: string; fill: string; opacity?: number; evenOdd?: boolean };
type Art = { viewBox: string; shapes: readonly Shape[] };

function Drawing({ viewBox, shapes, height }: Art & { height: number }) {
  // Only the box's width and height matter here: "0 50 635 250" at height 20 becomes 20 * 635 /
  // 250 = 50.8 wide.
  const [, , boxWidth = 1, boxHeight = 1] = viewBox.split(" ").map(Number);
  return (
    // The art fills its box: a width rounded to whole pixels would cut its last curve.
    <Svg
      viewBox={viewBox}
      height={height}
      width={(height * boxWidth) / boxHeight}
      style={{ overflow: "visible" }}
    >
      {shapes.map(({ d, fill, opacity = 1, evenOdd = false }) => (
        <Path key={d} d={d} fill={fill} fillOpacity={opacity} fillRule={evenOdd ? "evenodd" : "nonzero"} />
      ))}
    </Svg>
  );
}

/**
 * With the even-odd rule an outline inside another cuts a hole, whichever way it runs, as in the
 * eye of a letter.
 */
const letters = (paths: readonly string[], fill: string) => paths.map((d) => ({ d, fill, evenOdd: true }));

function latinArt(colors: Theme["colors"]): { mark: Art; name: Art } {
  const [first, top, front] = MARK_PATHS;
  return {
    mark: {
      viewBox: MARK_VIEW_BOX,
      shapes: [
        { d: first, fill: colors.markLeft },
        { d: top, fill: colors.markTop },
        { d: front, fill: colors.markFront },
      ],
    },
    name: { viewBox: NAME_VIEW_BOX, shapes: letters(NAME_PATHS, colors.text) },
  };
}

function arabicArt(colors: Theme["colors"]): { mark: Art; name: Art } {
  // The first five paths are the name, the sixth is the mark's body and the rest lie on it. The
  // body has to come first, since later shapes are painted over earlier ones.
  const [body = "", ...inside] = ARABIC_PATHS.slice(5);
  const last = inside.length - 1;
  return {
    mark: {
      viewBox: "727 0 350 350",
      shapes: [
        { d: body, fill: colors.markLeft },
        ...inside.map((d, index) => ({ d, fill: colors.markInk, opacity: index === last ? 0.6 : 1 })),
      ],
    },
    name: { viewBox: "0 50 635 250", shapes: letters(ARABIC_PATHS.slice(0, 5), colors.text) },
  };
}

const COLUMN: ViewStyle = { alignItems: "center" };
