import { readFileSync } from "node:fs";
import type { Font, PathCommand } from "fontkit";
import type { Sign } from "./signs";

/** How a sign is drawn, in the units of its font. */
export interface Shape {
  /** What it reads as. */
  text: string;
  width: number;
  outline: string;
}

/** It takes long to load, and most of what runs here draws nothing. */
const fontkit = (): typeof import("fontkit") => require("fontkit");

function fontIn(file: string): Font {
  const font = fontkit().create(readFileSync(`packages/assets/fonts/${file}.ttf`));
  if (!("layout" in font)) throw new Error(`${file} holds several fonts.`);
  return font;
}

/** Papers know only curves with two handles. */
function drawn(commands: readonly PathCommand[]): string {
  let [x, y] = [0, 0];
  const steps = commands.map(({ command, args }) => {
    if (command === "closePath") return "h";
    const [fromX, fromY, [handleX = 0, handleY = 0]] = [x, y, args];
    [x = 0, y = 0] = args.slice(-2);
    if (command === "moveTo") return `${x} ${y} m`;
    if (command === "lineTo") return `${x} ${y} l`;
    if (command === "bezierCurveTo") return `${args.join(" ")} c`;
    const near = (end: number, handle: number) => Math.round((end + 2 * handle) / 3);
    return `${near(fromX, handleX)} ${near(fromY, handleY)} ${near(x, handleX)} ${near(y, handleY)} ${x} ${y} c`;
  });
  return steps.join(" ");
}

const JOINER = "\u200d";

/** A letter with its marks. */
const LETTER = /\P{M}\p{M}*/gu;

/** A font of the app. All papers share the shapes that were drawn once. */
export function face(file: string): (sign: Sign) => readonly Shape[] {
  let font: Font | undefined;
  const drawnSigns = new Map<string, Shape[]>();
  return ({ text, joinsBefore, joinsAfter }) => {
    const inWord = `${joinsBefore ? JOINER : ""}${text}${joinsAfter ? JOINER : ""}`;
    const known = drawnSigns.get(inWord);
    if (known) return known;
    font ??= fontIn(file);
    const isArabic = /\p{Script=Arabic}/u.test(text);
    const script = isArabic ? "arab" : "latn";
    const { glyphs, positions } = font.layout(inWord, [], script, undefined, isArabic ? "rtl" : "ltr");
    const letters = text.match(LETTER) ?? [text];
    const shapes: Shape[] = [];
    let outlines: string[] = [];
    for (const [at, { path }] of glyphs.entries()) {
      const { xOffset = 0, yOffset = 0, xAdvance = 0 } = positions[at] ?? {};
      outlines.push(drawn(path.translate(xOffset, yOffset).commands));
      // The dots of an Arabic letter are glyphs by themselves, before that of their letter.
      if (!xAdvance) continue;
      const letter = letters.at(isArabic ? -1 - shapes.length : shapes.length) ?? "";
      shapes.push({ text: letter, width: xAdvance, outline: outlines.filter(Boolean).join(" ") });
      outlines = [];
    }
    drawnSigns.set(inWord, shapes);
    return shapes;
  };
}
