/**
 * Writes the brand's artwork: the mark's own geometry, and the two wordmarks as outlines of the text faces.
 */
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import * as hb from "harfbuzzjs";
import subsetFont from "subset-font";

/** Three faces of a block, each a hair apart: left, top, front. */
const mark = [
  "M0 82L122 150V350L0 280Z",
  "M130 0L206 42L260 74L130 142L8 70Z",
  "M138 150L260 82V280L138 350Z",
];

/** The same block seen as a house front, on a rounded square. */
const arabicMark = [
  "M727 78C727 35 762 0 805 0H999C1042 0 1077 35 1077 78V272C1077 315 1042 350 999 350H805C762 350 727 315 727 272Z",
  "M792 168L902 92L1012 168V196L792 196Z",
  "M792 210H884V262H920V210H934V276H792Z",
  "M948 210H1012V262L998 276H948Z",
];

const open = (path) => readFile(fileURLToPath(import.meta.resolve(path)));

/** The outlines of a shaped text, one list of contours per glyph, in the font's units with y downwards. */
async function outlines(file, text, axes) {
  const font = new hb.Font(
    new hb.Face(
      new hb.Blob(
        new Uint8Array(await subsetFont(file, text, { targetFormat: "sfnt", variationAxes: axes })),
      ),
    ),
  );
  const buffer = new hb.Buffer();
  buffer.addText(text);
  buffer.guessSegmentProperties();
  hb.shape(font, buffer);
  const positions = buffer.getGlyphPositions();
  let pen = 0;
  return buffer.getGlyphInfos().map((glyph, i) => {
    const at = positions[i];
    const contours = contoursOf(font.glyphToPath(glyph.codepoint), pen + (at.xOffset ?? 0), at.yOffset ?? 0);
    pen += at.xAdvance;
    return contours;
  });
}

/** Contours as lists of commands; quadratic curves become cubic ones. */
function contoursOf(path, dx, dy) {
  const contours = [];
  let from = [0, 0];
  for (const [, letter, numbers] of path.matchAll(/([MLQCZ])([^MLQCZ]*)/g)) {
    const points = (numbers.match(/-?[\d.]+/g) ?? []).map(Number);
    const pairs = [];
    for (let i = 0; i < points.length; i += 2) pairs.push([points[i] + dx, -(points[i + 1] + dy)]);
    if (letter === "M") contours.push([]);
    if (letter === "Q") {
      const [control, to] = pairs;
      const toward = (end) => end.map((value, i) => value + (2 / 3) * (control[i] - value));
      pairs.splice(0, 2, toward(from), toward(to), to);
    }
    contours.at(-1).push({ letter: letter === "Q" ? "C" : letter, pairs });
    from = pairs.at(-1) ?? from;
  }
  return contours;
}

function bounds(shapes) {
  const points = shapes.flat(2).flatMap((command) => command.pairs);
  const [xs, ys] = [0, 1].map((axis) => points.map((point) => point[axis]));
  return {
    x: Math.min(...xs),
    y: Math.min(...ys),
    width: Math.max(...xs) - Math.min(...xs),
    height: Math.max(...ys) - Math.min(...ys),
  };
}

/** Scales shapes into a box; `spread` moves the shapes apart to fill its width. */
function fit(shapes, box, spread) {
  const all = bounds(shapes);
  const scale = spread ? box.height / all.height : Math.min(box.width / all.width, box.height / all.height);
  const gap = spread ? (box.width - all.width * scale) / (shapes.length - 1) : 0;
  const [left, top] = spread
    ? [box.x, box.y]
    : [box.x + (box.width - all.width * scale) / 2, box.y + (box.height - all.height * scale) / 2];
  const place = ([x, y], i) =>
    `${+(left + (x - all.x) * scale + gap * i).toFixed(1)} ${+(top + (y - all.y) * scale).toFixed(1)}`;
  return shapes.map((contours, i) =>
    contours
      .flatMap((contour) =>
        contour.map(({ letter, pairs }) => letter + pairs.map((pair) => place(pair, i)).join(" ")),
      )
      .join(""),
  );
}

const latin = await outlines(
  await open("@fontsource-variable/mona-sans/files/mona-sans-latin-wdth-normal.woff2"),
  "nelvo",
  { wght: 620, wdth: 118 },
);
const arabic = await outlines(
  await open("@expo-google-fonts/noto-kufi-arabic/600SemiBold/NotoKufiArabic_600SemiBold.ttf"),
  "نلفو",
);

/** Five shapes, from left to right: the dot of the feh goes with its letter, the dot of the noon stands alone. */
const [waw, fehDot, feh, lam, noonDot, noon] = arabic;
const letters = [waw, [...fehDot, ...feh], lam, noonDot, noon];

const list = (paths) => `[\n${paths.map((path) => `  "${path}",`).join("\n")}\n]`;
await writeFile(
  join(import.meta.dirname, "../../ui/identity/artwork.ts"),
  `/** Written by tools/assets/brand.mjs. */
export const MARK_VIEW_BOX = "0 0 260 350";
/** Left, top and front face. */
export const MARK_PATHS = ${list(mark)} as const;

export const NAME_VIEW_BOX = "0 0 1314 250";
export const NAME_PATHS = ${list(fit(latin, { x: 0, y: 0, width: 1314, height: 250 }, true))};

/** One plane: the name at its left, the mark's body and its three shapes at its right. */
export const ARABIC_VIEW_BOX = "0 0 1077 350";
export const ARABIC_PATHS = ${list([...fit(letters, { x: 0, y: 50, width: 635, height: 250 }), ...arabicMark])};
`,
);
