const NARROW_SPACE = 0x202f;

/**
 * Gives digits their glyphs, and the space between their groups: the Latin face lacks it, and the one borrowed from
 * another face can hardly be seen in small text. Here it is as wide as the space between words.
 */
export function mapNumbers(tables, digits) {
  const glyphs = glyphsOfCharacters(tables.get("cmap"));
  for (const [code, glyph] of digits) glyphs.set(code, glyph);
  if (!glyphs.has(NARROW_SPACE)) glyphs.set(NARROW_SPACE, glyphs.get(0x20));
  tables.set("cmap", characterMap(glyphs));
}

/** Reads the table's map of the basic plane. */
function glyphsOfCharacters(table) {
  const starts = Array.from({ length: table.readUInt16BE(2) }, (_, i) => table.readUInt32BE(8 + i * 8));
  const map = table.subarray(starts.find((at) => table.readUInt16BE(at) === 4));
  const size = map.readUInt16BE(6);
  const glyphs = new Map();
  for (let at = 14; at < 14 + size; at += 2) {
    const [last, first] = [map.readUInt16BE(at), map.readUInt16BE(at + size + 2)];
    const [shift, offsetAt] = [map.readUInt16BE(at + 2 * size + 2), at + 3 * size + 2];
    const offset = map.readUInt16BE(offsetAt);
    for (let code = first; code <= last && code < 0xffff; code++) {
      const glyph = offset ? map.readUInt16BE(offsetAt + offset + 2 * (code - first)) : code;
      if (glyph) glyphs.set(code, (glyph + shift) & 0xffff);
    }
  }
  return glyphs;
}

/** The smallest table that every phone and browser reads: runs of characters whose glyphs follow each other. */
function characterMap(glyphs) {
  const runs = [];
  for (const [code, glyph] of [...glyphs].sort(([a], [b]) => a - b)) {
    const run = runs.at(-1);
    const shift = (glyph - code) & 0xffff;
    if (run && run.last === code - 1 && run.shift === shift) run.last = code;
    else runs.push({ first: code, last: code, shift });
  }
  runs.push({ first: 0xffff, last: 0xffff, shift: 1 });

  const depth = Math.floor(Math.log2(runs.length));
  const words = [
    ...[4, 16 + 8 * runs.length, 0, 2 * runs.length],
    ...[2 ** (depth + 1), depth, 2 * runs.length - 2 ** (depth + 1)],
    ...runs.map(({ last }) => last),
    0,
    ...runs.map(({ first }) => first),
    ...runs.map(({ shift }) => shift),
    ...runs.map(() => 0),
  ];
  // One map under the names by which phones and browsers look for it.
  const head = [0, 2, 0, 3, 0, 20, 3, 1, 0, 20];
  const table = Buffer.alloc(2 * (head.length + words.length));
  for (const [i, word] of [...head, ...words].entries()) table.writeUInt16BE(word, 2 * i);
  return table;
}
