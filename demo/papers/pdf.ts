const WIDTH = 595;
const HEIGHT = 842;
const LINES_PER_PAGE = 46;

/** The standard fonts know Latin letters only: a name in Arabic is told as such rather than drawn wrong. */
const drawable = (text: string) =>
  text
    .replace(/[\u2066-\u2069]/g, "")
    .replace(/[\u00a0\u202f]/g, " ")
    .replace(/’/g, "'")
    .replace(/[–—]/g, "-")
    .replace(/œ/g, "oe")
    .replace(/[\u0600-\u06ff][\u0600-\u06ff\s]*/g, "(en arabe) ")
    .replace(/[^\u0020-\u007e\u00a1-\u00ff]/g, "")
    .replace(/[\\()]/g, "\\$&");

function pageContent(title: string, lines: readonly string[]): string {
  const rows = lines.map((line) => `(${drawable(line)}) Tj T*`).join("\n");
  return `BT /F2 16 Tf 50 ${HEIGHT - 60} Td (${drawable(title)}) Tj ET
BT /F1 10 Tf 15 TL 50 ${HEIGHT - 90} Td
${rows}
ET`;
}

/** Among the lines of a document: the next one stands on a page of its own. */
export const NEXT_PAGE = "\f";

function pagesOf(lines: readonly string[]): string[][] {
  let page: string[] = [];
  const pages = [page];
  for (const line of lines) {
    if (line === NEXT_PAGE || page.length === LINES_PER_PAGE) {
      page = [];
      pages.push(page);
    }
    if (line !== NEXT_PAGE) page.push(line);
  }
  return pages;
}

/** A plain A4 document: a title and lines of text. */
export function pdf(title: string, lines: readonly string[]): Uint8Array {
  const pages = pagesOf(lines);
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const firstPage = 5;
  const kids = pages.map((_, index) => `${firstPage + 2 * index} 0 R`).join(" ");
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    font("Helvetica"),
    font("Helvetica-Bold"),
    ...pages.flatMap((page, index) => {
      const content = pageContent(title, page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents ${firstPage + 2 * index + 1} 0 R /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
        `<< /Length ${Buffer.byteLength(content, "latin1")} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let text = "%PDF-1.4\n";
  const starts = objects.map((object, index) => {
    const start = text.length;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return String(start).padStart(10, "0");
  });
  const table = starts.map((start) => `${start} 00000 n \n`).join("");
  const size = objects.length + 1;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF\n`;
  return Buffer.from(`${text}xref\n0 ${size}\n0000000000 65535 f \n${table}${end}`, "latin1");
}
