/**
 * The licence of a text face reserves its name to the whole font, so a cut one carries a name of ours.
 * Copyright (0) and licence (13, 14) stay.
 */
const KEPT = new Set([0, 13, 14]);

/** Gives the tables of a font another name. */
export function rename(tables, name) {
  const old = tables.get("name");
  const strings = old.readUInt16BE(4);
  const records = [];
  for (let at = 6; at < 6 + old.readUInt16BE(2) * 12; at += 12) {
    const [platform, encoding, language, id, length, offset] = [0, 2, 4, 6, 8, 10].map((o) =>
      old.readUInt16BE(at + o),
    );
    if (platform !== 3) continue;
    const kept = old.subarray(strings + offset, strings + offset + length);
    const text = KEPT.has(id)
      ? kept
      : Buffer.from(id === 6 ? name.replaceAll(" ", "") : name, "utf16le").swap16();
    records.push({ fields: [platform, encoding, language, id], text });
  }
  const head = Buffer.alloc(6 + records.length * 12);
  head.writeUInt16BE(records.length, 2);
  head.writeUInt16BE(head.length, 4);
  let offset = 0;
  for (const [i, { fields, text }] of records.entries()) {
    for (const [j, value] of [...fields, text.length, offset].entries())
      head.writeUInt16BE(value, 6 + i * 12 + j * 2);
    offset += text.length;
  }
  tables.set("name", Buffer.concat([head, ...records.map((record) => record.text)]));
}
