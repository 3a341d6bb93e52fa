/** Reading and writing a font file as its tables. */

const padded = (table) => Buffer.concat([table, Buffer.alloc((4 - (table.length % 4)) % 4)]);

/**
 * Adds up the table as big-endian words of 32 bits. Padding completes the last word, and `>>> 0`
 * keeps the sum within 32 bits.
 */
function checksum(table) {
  const whole = padded(table);
  let sum = 0;
  for (let i = 0; i < whole.length; i += 4) sum = (sum + whole.readUInt32BE(i)) >>> 0;
  return sum;
}

/**
 * Entries of 16 bytes follow a header of 12. Each table is copied, so changing one leaves `font`
 * as it was.
 */
export function tablesOf(font) {
  const tables = new Map();
  for (let at = 12; at < 12 + font.readUInt16BE(4) * 16; at += 16) {
    const start = font.readUInt32BE(at + 8);
    tables.set(
      font.toString("latin1", at, at + 4),
      Buffer.from(font.subarray(start, start + font.readUInt32BE(at + 12))),
    );
  }
  return tables;
}

/** A font of the same kind as `like`, from the same number of tables. */
export function fontOf(tables, like) {
  // The table count and search fields of the header are reused, so `tables` must have as many
  // entries as `like`.
  const directory = Buffer.from(like.subarray(0, 12 + tables.size * 16));
  const parts = [directory];
  let offset = directory.length;
  for (const [i, [tag, table]] of [...tables].entries()) {
    const at = 12 + i * 16;
    directory.write(tag, at, "latin1");
    // The length is entered without padding, while `offset` moves on by the padded size.
    for (const [j, value] of [checksum(table), offset, table.length].entries())
      directory.writeUInt32BE(value, at + 4 + j * 4);
    parts.push(padded(table));
    offset += parts.at(-1).length;
  }
  return Buffer.concat(parts);
}
