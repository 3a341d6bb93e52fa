/*
 * Lays out text on A4 pages and writes the drawing operators of each page. Text is measured by its
 * shapes, wrapped to its column and drawn downwards from y, the cursor that all rows share; a row
 * that lacks room starts a new page, which repeats the title. Drawing goes to the last entry of
 * contents. Shapes get their codes on first use, so fonts can be built only after the last row is
 * written.
 */
import type { Language } from "@/core/format";
import { face, type Shape } from "./face";
import { signsInSight } from "./signs";

/** A4, in points. */
export const WIDTH = 595;
export const HEIGHT = 842;
const MARGIN = 50;
const STEP = 16;
const GAP = 12;

interface Style {
  face: ReturnType<typeof face>;
  size: number;
}

const TITLE: Style = { face: face("noto-kufi-arabic-bold"), size: 16 };
const TEXT: Style = { face: face("noto-kufi-arabic-regular"), size: 10 };

const hex = (code: number) => code.toString(16).padStart(2, "0");

/** The pages of a document, written from the top to the foot. */
export class Pages {
  /** What each page draws. */
  readonly contents: string[] = [];
  /** All shapes that were drawn. The place of each is its code, in fonts of 256. */
  readonly shapes = new Map<Shape, number>();
  /**
   * Lines already measured. The key holds the size but not the face, which is enough as long as no
   * two styles share a size.
   */
  private readonly lines = new Map<string, { shapes: Shape[]; width: number }>();
  private readonly margin: number;
  private readonly room: number;
  private readonly top: number;
  private y = 0;

  constructor(
    private readonly title: string,
    private readonly language: Language,
    private readonly scale: number,
  ) {
    // The cm operator in next enlarges everything, so layout is counted in units before scaling.
    // At scale 1.6 the margin is 31.25 units, which is 50 points on the sheet again.
    this.margin = MARGIN / scale;
    this.room = WIDTH / scale - 2 * this.margin;
    this.top = HEIGHT / scale - this.margin;
    this.next();
  }

  next(): void {
    this.contents.push(`${this.scale} 0 0 ${this.scale} 0 0 cm\n`);
    this.y = this.top;
    for (const line of this.wrapped(this.title, this.room, TITLE)) {
      this.y -= 1.5 * STEP;
      this.add([this.drawn(line, 0, this.y, TITLE)]);
    }
    this.y -= STEP / 2;
  }

  /** Rows that share their columns: short ones have what they need, the others share what is left. */
  table(rows: readonly (readonly string[])[]): void {
    const columns = Array.from({ length: Math.max(...rows.map(({ length }) => length)) }, (_, at) =>
      Math.max(...rows.map((row) => this.line(row[at] ?? "").width)),
    );
    // Narrowest first, so that what a short column leaves over goes to the wider ones. In a room
    // of 495, columns that need 60, 100 and 500 have 471 between them after two gaps: they get 60,
    // 100 and the remaining 311.
    const byNeed = [...columns.entries()].sort(([, one], [, other]) => one - other);
    let left = this.room - GAP * (columns.length - 1);
    for (const [done, [at, need]] of byNeed.entries()) {
      const width = Math.min(need, left / (columns.length - done));
      columns[at] = width;
      left -= width;
    }
    for (const row of rows) this.row(row, columns);
  }

  row(cells: readonly string[], columns: readonly number[] = [this.room]): void {
    const wrapped = cells.map((cell, at) => this.wrapped(cell, columns[at] ?? 0));
    const height = Math.max(...wrapped.map(({ length }) => length));
    // The most lines that one piece of a row may have: 43 at scale 1. A taller row is cut into
    // such pieces, and each piece moves to a new page if it doesn't fit on this one.
    const most = Math.floor((this.top - 2 * this.margin) / STEP);
    for (let from = 0; from < height; from += most) {
      const rows = Math.min(most, height - from);
      if (this.y - rows * STEP < this.margin) this.next();
      let start = 0;
      const texts = wrapped.flatMap((lines, at) => {
        const x = start;
        start += (columns[at] ?? 0) + GAP;
        return lines
          .slice(from, from + most)
          .map((line, down) => this.drawn(line, x, this.y - (down + 1) * STEP));
      });
      this.add(texts);
      this.y -= rows * STEP;
    }
  }

  private add(texts: readonly string[]): void {
    // These marks enclose what one row draws; readPaper takes each pair as a line of text.
    this.contents[this.contents.length - 1] += `/P BMC\n${texts.join("")}EMC\n`;
  }

  private line(text: string, { face, size } = TEXT) {
    const key = `${size} ${text}`;
    const known = this.lines.get(key);
    if (known) return known;
    const shapes = signsInSight(text, this.language).flatMap(face);
    const line = { shapes, width: (shapes.reduce((sum, { width }) => sum + width, 0) * size) / 1000 };
    this.lines.set(key, line);
    return line;
  }

  /** The lines that a text takes in a column. */
  private wrapped(text: string, width: number, style = TEXT): string[] {
    // Sums of widths are not exact.
    const fits = (line: string) => this.line(line, style).width <= width + 0.01;
    if (fits(text)) return [text];
    const lines: string[] = [];
    let line = "";
    const add = (more: string, between = "") => {
      // An empty line takes whatever comes, so a sign wider than its column stands alone and no
      // empty line is pushed before it.
      if (line && !fits(line + between + more)) {
        lines.push(line);
        line = more;
      } else line += (line && between) + more;
    };
    for (const word of text.split(" ")) {
      // An address of the net may be wider than its column.
      const [first = "", ...rest] = fits(word) ? [word] : word;
      add(first, " ");
      for (const sign of rest) add(sign);
    }
    return [...lines, line];
  }

  private drawn(text: string, start: number, y: number, style = TEXT): string {
    const { width, shapes } = this.line(text, style);
    // In Arabic, start counts from the right edge: with a room of 495, a text 100 wide at start 0
    // begins at x 445 and ends at 545.
    const x = this.margin + (this.language === "ar" ? this.room - start - width : start);
    const runs: { font: number; codes: string }[] = [];
    for (const shape of shapes) {
      // A new shape takes the next free number. Code 300 is byte 2c in font F1. The PDF writer
      // cuts its fonts from this map in the same order, so no shape may be removed.
      const code = this.shapes.get(shape) ?? this.shapes.size;
      this.shapes.set(shape, code);
      const [font, last] = [code >> 8, runs.at(-1)];
      if (last?.font === font) last.codes += hex(code & 255);
      else runs.push({ font, codes: hex(code & 255) });
    }
    const shown = runs.map(({ font, codes }) => `/F${font} ${style.size} Tf <${codes}> Tj`);
    return shown.length ? `BT ${x.toFixed(2)} ${y.toFixed(2)} Td ${shown.join(" ")} ET\n` : "";
  }
}
