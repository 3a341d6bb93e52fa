/*
 * Turns rows of texts and numbers into the bytes of an Excel workbook. Values become cell
 * elements, cells are joined into rows and rows into the one sheet, which zip then packs with the
 * XML parts that lead to it. A reader goes from the package relationships to the workbook, and
 * through the workbook's relationships to the sheet, so part names and relationship ids must agree
 * across these parts.
 */
import { zip } from "./zip";

export type Cell = string | number;

/**
 * A single pass keeps the ampersands it writes from being escaped again: A&B<C becomes
 * A&amp;B&lt;C. Quotes stay as they are, so the result fits between tags but not inside an
 * attribute.
 */
const escaped = (text: string) =>
  text.replace(/[&<>]/g, (sign) => (sign === "&" ? "&amp;" : sign === "<" ? "&lt;" : "&gt;"));

/**
 * Inline strings spare the workbook a shared string table. Without preserve, a reader may drop
 * spaces at the ends of a text.
 */
const cell = (value: Cell) =>
  typeof value === "number"
    ? `<c><v>${value}</v></c>`
    : `<c t="inlineStr"><is><t xml:space="preserve">${escaped(value)}</t></is></c>`;

const HEAD = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n';
const MAIN = "http://schemas.openxmlformats.org/spreadsheetml/2006/main";
const LINKS = "http://schemas.openxmlformats.org/package/2006/relationships";
const OFFICE = "http://schemas.openxmlformats.org/officeDocument/2006/relationships";
const TYPES = "application/vnd.openxmlformats-officedocument.spreadsheetml";

/** A workbook of one sheet. */
export function xlsx(rows: readonly (readonly Cell[])[], rightToLeft: boolean): Uint8Array {
  // Cells and rows carry no address, so order alone places them: an empty text must still be
  // passed to keep later values in their columns.
  const lines = rows.map((row) => `<row>${row.map(cell).join("")}</row>`).join("");
  const view = `<sheetViews><sheetView workbookViewId="0"${rightToLeft ? ' rightToLeft="1"' : ""}/></sheetViews>`;
  return zip({
    "[Content_Types].xml": `${HEAD}<Types xmlns="http://schemas.openxmlformats.org/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Default Extension="xml" ContentType="application/xml"/><Override PartName="/xl/workbook.xml" ContentType="${TYPES}.sheet.main+xml"/><Override PartName="/xl/worksheets/sheet1.xml" ContentType="${TYPES}.worksheet+xml"/></Types>`,
    "_rels/.rels": `${HEAD}<Relationships xmlns="${LINKS}"><Relationship Id="rId1" Type="${OFFICE}/officeDocument" Target="xl/workbook.xml"/></Relationships>`,
    "xl/workbook.xml": `${HEAD}<workbook xmlns="${MAIN}" xmlns:r="${OFFICE}"><sheets><sheet name="Nelvo" sheetId="1" r:id="rId1"/></sheets></workbook>`,
    "xl/_rels/workbook.xml.rels": `${HEAD}<Relationships xmlns="${LINKS}"><Relationship Id="rId1" Type="${OFFICE}/worksheet" Target="worksheets/sheet1.xml"/></Relationships>`,
    "xl/worksheets/sheet1.xml": `${HEAD}<worksheet xmlns="${MAIN}">${view}<sheetData>${lines}</sheetData></worksheet>`,
  });
}
