/**
 * The licence of a text face reserves its name to the whole font, so a cut one carries a name of ours.
 * Copyright (0) and licence (13, 14) stay.
 */
const KEPT = new Set([0, 13, 14]);

function nameTable(old, name) {
  const strings = old.readUInt16BE(4);
  const records = [];
  for (let i = 0; i < old.readUInt16BE(2); i++) {
    const at = 6 + i * 12;
    const [platform, encoding, language, id, length, offset] = [0, 2, 4, 6, 8, 10].map((o) =>
      old.readUInt16BE(at + o),
    );
    if (platform !== 3) continue;
    const kept = old.subarray(strings + offset, strings + offset + length);
    const text = KEPT.has(id)
      ? kept
      : Buffer.from(id === 6 ? name.replaceAll(" ", "") : name, "utf16le").swap16();
    records.push({ head: [platform, encoding, language, id], text });
  }
  const head = Buffer.alloc(6 + records.length * 12);
  head.writeUInt16BE(records.length, 2);
  head.writeUInt16BE(head.length, 4);
  let offset = 0;
  records.forEach(({ head: fields, text }, i) => {
    for (const [j, value] of [...fields, text.length, offset].entries()) {
      head.writeUInt16BE(value, 6 + i * 12 + j * 2);
    }
    offset += text.length;
  });
  return Buffer.concat([head, ...records.map((record) => record.text)]);
}

function checksum(table) {
  const padded = Buffer.concat([table, Buffer.alloc((4 - (table.length % 4)) % 4)]);
  let sum = 0;
  for (let i = 0; i < padded.length; i += 4) sum = (sum + padded.readUInt32BE(i)) >>> 0;
  return sum;
}

/** The same font under another name. */
export function rename(font, name) {
  const count = font.readUInt16BE(4);
  const directory = Buffer.from(font.subarray(0, 12 + count * 16));
  const tables = [];
  let offset = directory.length;
  for (let i = 0; i < count; i++) {
    const at = 12 + i * 16;
    const start = font.readUInt32BE(at + 8);
    const old = font.subarray(start, start + font.readUInt32BE(at + 12));
    const table = directory.toString("latin1", at, at + 4) === "name" ? nameTable(old, name) : old;
    directory.writeUInt32BE(checksum(table), at + 4);
    directory.writeUInt32BE(offset, at + 8);
    directory.writeUInt32BE(table.length, at + 12);
    const padded = Buffer.concat([table, Buffer.alloc((4 - (table.length % 4)) % 4)]);
    tables.push(padded);
    offset += padded.length;
  }
  return Buffer.concat([directory, ...tables]);
}
