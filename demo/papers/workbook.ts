import { unzip } from "./zip";

/** A line of a sheet: its number as the office program shows it, and its cells from the first column on. */
export interface SheetRow {
  row: number;
  cells: string[];
}

const SIGNS: Record<string, string> = { lt: "<", gt: ">", amp: "&", quot: '"', apos: "'" };

const plain = (xml: string) =>
  xml.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, digits, hex, name) => {
    if (name) return SIGNS[name] ?? whole;
    return String.fromCodePoint(digits ? Number(digits) : Number.parseInt(hex, 16));
  });

const texts = (xml: string) =>
  [...xml.matchAll(/<t(?:\s[^>]*)?>([^<]*)<\/t>/g)].map(([, text = ""]) => plain(text)).join("");

const elements = (xml: string, name: string) =>
  [...xml.matchAll(new RegExp(`<${name}(\\s[^>]*?)?(?:/>|>(.*?)</${name}>)`, "gs"))].map(
    ([, attributes = "", content = ""]) => ({ attributes, content }),
  );

/** "C7" stands in the third column. */
const columnOf = (place: string) =>
  [...place.replace(/\d/g, "")].reduce((column, letter) => column * 26 + letter.charCodeAt(0) - 64, 0) - 1;

/** The first sheet of a workbook, without its empty lines; null when the file is no workbook. */
export function readSheet(bytes: Uint8Array): SheetRow[] | null {
  const files = unzip(bytes);
  const sheet = files.get("xl/worksheets/sheet1.xml")?.toString();
  if (sheet === undefined) return null;
  const shared = elements(files.get("xl/sharedStrings.xml")?.toString() ?? "", "si").map(({ content }) =>
    texts(content),
  );
  const rows = elements(sheet, "row").map(({ attributes, content }, index) => {
    const cells: string[] = [];
    for (const cell of elements(content, "c")) {
      const place = /\sr="([A-Z]+)\d+"/.exec(cell.attributes)?.[1];
      const type = /\st="(\w+)"/.exec(cell.attributes)?.[1];
      const value = plain(/<v>([^<]*)<\/v>/.exec(cell.content)?.[1] ?? "");
      const text =
        type === "s" ? (shared[Number(value)] ?? "") : type === "inlineStr" ? texts(cell.content) : value;
      cells[place ? columnOf(place) : cells.length] = text.trim();
    }
    return {
      row: Number(/\sr="(\d+)"/.exec(attributes)?.[1] ?? index + 1),
      cells: Array.from(cells, (cell) => cell ?? ""),
    };
  });
  return rows.filter(({ cells }) => cells.some(Boolean));
}
