/**
 * Writes the brand's artwork: the mark's own geometry, and the two wordmarks as outlines of the text faces.
 */
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import * as hb from "harfbuzzjs";
import PathKitInit from "pathkit-wasm/bin/pathkit.js";
import subsetFont from "subset-font";

const open = (path) => readFile(fileURLToPath(import.meta.resolve(path)));

const kit = await PathKitInit({ wasmBinary: await open("pathkit-wasm/bin/pathkit.wasm") });

/** Three faces of a block, a hair apart: left, top (its far corner cut off) and front. */
const mark = ["M0 64L124 131V350L0 283Z", "M96 0H164L254 49L130 116L6 49Z", "M136 131L260 64V283L136 350Z"];
/** On a rounded square, the same block in white. */
const body =
  "M727 84C727 38 765 0 811 0H993C1039 0 1077 38 1077 84V266C1077 312 1039 350 993 350H811C765 350 727 312 727 266Z";

const moved = (path, scale, x, y) => path.copy().transform(scale, 0, x, 0, scale, y, 0, 0, 1);

/** The glyphs of a shaped text from left to right, in the font's units with y downwards. */
async function glyphsOf(file, text, variationAxes) {
  const cut = await subsetFont(file, text, { targetFormat: "sfnt", variationAxes });
  const font = new hb.Font(new hb.Face(new hb.Blob(new Uint8Array(cut))));
  const buffer = new hb.Buffer();
  buffer.addText(text);
  buffer.guessSegmentProperties();
  hb.shape(font, buffer);
  const places = buffer.getGlyphPositions();
  let pen = 0;
  return buffer.getGlyphInfos().map(({ codepoint }, i) => {
    const { xAdvance, xOffset = 0, yOffset = 0 } = places[i];
    const glyph = kit
      .FromSVGString(font.glyphToPath(codepoint))
      .transform(1, 0, pen + xOffset, 0, -1, -yOffset, 0, 0, 1);
    pen += xAdvance;
    // The faces build letters of overlapping strokes, which an even-odd filling would cut out.
    return glyph.simplify();
  });
}

function boundsOf(paths) {
  const boxes = paths.map((path) => path.computeTightBounds());
  const [left, top] = ["fLeft", "fTop"].map((side) => Math.min(...boxes.map((box) => box[side])));
  const [right, bottom] = ["fRight", "fBottom"].map((side) => Math.max(...boxes.map((box) => box[side])));
  return { left, top, width: right - left, height: bottom - top };
}

/** Letters as high as the box, moved apart to fill its width. */
function spread(paths, box) {
  const all = boundsOf(paths);
  const scale = box.height / all.height;
  const gap = (box.width - all.width * scale) / (paths.length - 1);
  return paths.map((path, i) => moved(path, scale, gap * i - all.left * scale, -all.top * scale));
}

/** Joined letters, as large as the box allows and in its middle. */
function fit(paths, box) {
  const all = boundsOf(paths);
  const scale = Math.min(box.width / all.width, box.height / all.height);
  const x = box.x + (box.width - all.width * scale) / 2 - all.left * scale;
  const y = box.y + (box.height - all.height * scale) / 2 - all.top * scale;
  return paths.map((path) => moved(path, scale, x, y));
}

/** Absolute moves, lines and cubic curves. */
function textOf(path) {
  let from = [0, 0];
  const write = (letter, ...points) => letter + points.map((value) => +value.toFixed(1)).join(" ");
  return path
    .toCmds()
    .map(([verb, ...points]) => {
      const start = from;
      from = points.slice(-2);
      if (verb === kit.MOVE_VERB) return write("M", ...points);
      if (verb === kit.LINE_VERB) return write("L", ...points);
      if (verb === kit.CUBIC_VERB) return write("C", ...points);
      if (verb === kit.CLOSE_VERB) return "Z";
      const toward = (end) => end.map((value, i) => value + (2 / 3) * (points[i] - value));
      return write("C", ...toward(start), ...toward(from), ...from);
    })
    .join("");
}

const latinFace = await open("@fontsource-variable/mona-sans/files/mona-sans-latin-wdth-normal.woff2");
const arabicFace = await open(
  "@expo-google-fonts/noto-kufi-arabic/600SemiBold/NotoKufiArabic_600SemiBold.ttf",
);
const latin = await glyphsOf(latinFace, "nelvo", { wght: 620, wdth: 125 });
const [waw, fehDot, feh, ...lamAndNoon] = await glyphsOf(arabicFace, "نلفو");
const arabic = [waw, feh.op(fehDot, kit.PathOp.UNION), ...lamAndNoon];

const name = spread(latin, { width: 1314, height: 250 });
const arabicName = fit(arabic, { x: 0, y: 50, width: 635, height: 250 });
const block = mark.map((face) => moved(kit.FromSVGString(face), 0.62, 902 - 130 * 0.62, 175 - 175 * 0.62));

const list = (paths) =>
  `[\n${paths.map((path) => `  "${typeof path === "string" ? path : textOf(path)}",`).join("\n")}\n]`;
await writeFile(
  join(import.meta.dirname, "../../ui/identity/artwork.ts"),
  `/** Written by tools/assets/brand.mjs. */
export const MARK_VIEW_BOX = "0 0 260 350";
/** Left, top and front face. */
export const MARK_PATHS = ${list(mark)} as const;

export const NAME_VIEW_BOX = "0 0 1314 250";
export const NAME_PATHS = ${list(name)};

/** One plane: the name at its left; at its right the mark's body and its three faces. */
export const ARABIC_PATHS = ${list([...arabicName, body, ...block])};
`,
);
