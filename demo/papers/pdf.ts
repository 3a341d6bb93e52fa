import { deflateSync } from "node:zlib";
import type { Language } from "@/core/format";
import type { Shape } from "./face";
import { HEIGHT, Pages, WIDTH } from "./pages";

/** Among the lines of a document: the next one stands on a page of its own. */
export const NEXT_PAGE = "\f";

/** Between the cells of a line. Lines with cells that follow each other are a table. */
export const NEXT_CELL = "\t";

type Add = (object: string) => string;

const stream = (content: string, more = "") =>
  `<< /Length ${content.length} ${more}>>\nstream\n${content}\nendstream`;

const packed = (content: string) => stream(deflateSync(content).toString("latin1"), "/Filter /FlateDecode ");

const hex = (text: string) => Buffer.from(text, "utf16le").swap16().toString("hex");

/**
 * A font made for one document. The dots of an Arabic letter are glyphs by themselves in the app's font; here each
 * letter is one shape, so that readers find and copy it as the letter that it is.
 */
function fontOf(shapes: readonly Shape[], name: string, add: Add): string {
  const names = shapes.map((_, code) => `/s${code}`);
  const drawn = shapes.map(({ width, outline }) => add(packed(`${width} 0 d0 ${outline && `${outline} f`}`)));
  const reads = shapes.map(({ text }, code) => `<${code.toString(16).padStart(2, "0")}> <${hex(text)}>`);
  // No block may have more than a hundred.
  const blocks = [reads.slice(0, 100), reads.slice(100, 200), reads.slice(200)].filter(
    ({ length }) => length,
  );
  const meaning = `/CIDInit /ProcSet findresource begin 12 dict begin begincmap
/CMapName /${name} def /CMapType 2 def
1 begincodespacerange <00> <ff> endcodespacerange
${blocks.map((block) => `${block.length} beginbfchar\n${block.join("\n")}\nendbfchar`).join("\n")}
endcmap end end`;
  return add(`<< /Type /Font /Subtype /Type3 /FontMatrix [.001 0 0 .001 0 0] /FontBBox [0 -400 1000 1000]
/CharProcs << ${names.map((sign, code) => `${sign} ${drawn[code]}`).join(" ")} >>
/Encoding << /Differences [0 ${names.join(" ")}] >> /FirstChar 0 /LastChar ${shapes.length - 1}
/Widths [${shapes.map(({ width }) => width).join(" ")}] /Resources << >> /ToUnicode ${add(stream(meaning))} >>`);
}

/** A plain A4 document: a title and lines of text, from right to left in Arabic. */
export function pdf(
  title: string,
  lines: readonly string[],
  language: Language = "fr",
  scale = 1,
): Uint8Array {
  const pages = new Pages(title, language, scale);
  let table: string[][] = [];
  for (const line of [...lines, null]) {
    const cells = line?.replace(/[\r\n]+/g, " ").split(NEXT_CELL) ?? [];
    if (cells.length > 1) {
      table.push(cells);
      continue;
    }
    if (table.length) pages.table(table);
    table = [];
    if (line === NEXT_PAGE) pages.next();
    else if (line !== null) pages.row(cells);
  }

  const objects = ["<< /Type /Catalog /Pages 2 0 R >>", ""];
  const add: Add = (object) => `${objects.push(object)} 0 R`;
  const shapes = [...pages.shapes.keys()];
  const fonts = Array.from({ length: Math.ceil(shapes.length / 256) }, (_, at) => {
    const name = `F${at}`;
    return `/${name} ${fontOf(shapes.slice(256 * at, 256 * at + 256), name, add)}`;
  });
  const resources = add(`<< /Font << ${fonts.join(" ")} >> >>`);
  const kids = pages.contents.map((content) =>
    add(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents ${add(stream(content))} /Resources ${resources} >>`,
    ),
  );
  objects[1] = `<< /Type /Pages /Kids [${kids.join(" ")}] /Count ${kids.length} >>`;

  let text = "%PDF-1.4\n";
  const starts = objects.map((object, index) => {
    const start = text.length;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(start).padStart(10, "0");
  });
  const places = starts.map((start) => `${start} 00000 n \n`).join("");
  const size = objects.length + 1;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF\n`;
  return Buffer.from(`${text}xref\n0 ${size}\n0000000000 65535 f \n${places}${end}`, "latin1");
}
