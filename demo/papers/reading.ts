/**
 * Reads text back from the PDFs that this server writes, by the marks its own writer leaves. The
 * character maps tell what each font's codes mean; the codes in each marked block are then looked
 * up and joined into a line.
 */
const textOf = (hex: string) => Buffer.from(hex, "hex").swap16().toString("utf16le");

/**
 * Arabic is drawn from left to right, so these stretches are reversed, spaces included, to be read
 * as words.
 */
const ARABIC_WORDS = /\p{Script=Arabic}(?:[\p{Script=Arabic}\p{M} ]*[\p{Script=Arabic}\p{M}])?/gu;

/** What is read in a PDF of this server, line by line: the words of each from left to right. */
export function readPaper(bytes: Uint8Array): string {
  const file = Buffer.from(bytes).toString("latin1");
  const fonts = new Map(
    [...file.matchAll(/\/CMapName \/(F\d+) def(.*?)endcmap/gs)].map(([, name, signs = ""]) => [
      name,
      new Map([...signs.matchAll(/<(..)> <(\w{4,})>/g)].map(([, code, text = ""]) => [code, textOf(text)])),
    ]),
  );
  const written = (drawn: string) =>
    [...drawn.matchAll(/\/(F\d+) \S+ Tf <(\w*)> Tj/g)]
      .flatMap(([, font, codes = ""]) => codes.match(/../g)?.map((code) => fonts.get(font)?.get(code)))
      .join("")
      .replace(ARABIC_WORDS, (words) => [...words].reverse().join(""));
  const lines = [...file.matchAll(/\/P BMC\n(.*?)EMC/gs)].map(([, line = ""]) =>
    [...line.matchAll(/BT (.*?) ET/g)].map(([, drawn = ""]) => written(drawn)).join(" "),
  );
  return lines.join("\n").replace(/[\u00a0\u202f]/g, " ");
}
