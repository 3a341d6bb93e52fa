/*
 * Writes and reads zip archives in memory. Writing puts a local header and the deflated data of
 * each file one after the other, collects a matching directory entry on the way, and ends with the
 * directory and the record that locates it. Reading goes the other way: from the end record to the
 * directory, and from each directory entry to its data.
 */
import { crc32, deflateRawSync, inflateRawSync } from "node:zlib";

/** A zip archive; texts are written as UTF-8. */
export function zip(files: Readonly<Record<string, string | Uint8Array>>): Uint8Array {
  const parts: Buffer[] = [];
  const index: Buffer[] = [];
  // Offset of the next local header from the start of the archive; the directory entry needs it,
  // so it moves on only after that entry is written.
  let start = 0;
  for (const [name, content] of Object.entries(files)) {
    const path = Buffer.from(name);
    const data = typeof content === "string" ? Buffer.from(content) : content;
    const packed = deflateRawSync(data);
    // From the version needed to the length of the extra field: the same in both headers.
    const facts = Buffer.alloc(26);
    // Offsets here count from after the signature and, in the directory, the writer's version.
    // Sizes and counts must fit their fields: a larger number makes the write throw.
    facts.writeUInt16LE(20, 0);
    // The names are UTF-8, too.
    facts.writeUInt16LE(0x800, 2);
    facts.writeUInt16LE(8, 4);
    // The date field packs month and day as 1 * 32 + 1 = 33, which is 1 January 1980, the earliest
    // a zip can hold. A fixed date keeps the clock out of the archive.
    facts.writeUInt16LE(0x21, 8);
    facts.writeUInt32LE(crc32(data), 10);
    facts.writeUInt32LE(packed.length, 14);
    facts.writeUInt32LE(data.length, 18);
    facts.writeUInt16LE(path.length, 22);
    parts.push(Buffer.from("PK\x03\x04"), facts, path, packed);

    const place = Buffer.alloc(14);
    // These 14 bytes follow 4 + 2 + 26 others, so offset 10 here is byte 42 of the entry, where
    // unzip reads it.
    place.writeUInt32LE(start, 10);
    index.push(Buffer.from("PK\x01\x02\x14\x00"), facts, place, path);
    start += 4 + facts.length + path.length + packed.length;
  }
  const table = Buffer.concat(index);
  const end = Buffer.alloc(18);
  end.writeUInt16LE(Object.keys(files).length, 4);
  end.writeUInt16LE(Object.keys(files).length, 6);
  end.writeUInt32LE(table.length, 8);
  end.writeUInt32LE(start, 12);
  return Buffer.concat([...parts, table, Buffer.from("PK\x05\x06"), end]);
}

const MOST_UNPACKED = 50 * 1024 * 1024;

/** The files of an archive, by name; empty for what is no archive. */
export function unzip(bytes: Uint8Array): Map<string, Buffer> {
  const archive = Buffer.from(bytes);
  const files = new Map<string, Buffer>();
  // Searched from the back, as the end record closes the archive and the same bytes may occur
  // earlier in the data.
  const end = archive.lastIndexOf("PK\x05\x06");
  if (end < 0) return files;
  let at = archive.readUInt32LE(end + 16);
  for (let left = archive.readUInt16LE(end + 10); left > 0; left -= 1) {
    const [name, extra, comment] = [28, 30, 32].map((place) => archive.readUInt16LE(at + place));
    const start = archive.readUInt32LE(at + 42);
    // The local header has its own name and extra lengths, and its extra field may differ from the
    // directory's. With a name of 8 bytes and no extra field, data begins at start + 38.
    const from = start + 30 + archive.readUInt16LE(start + 26) + archive.readUInt16LE(start + 28);
    const packed = archive.subarray(from, from + archive.readUInt32LE(at + 20));
    const isPacked = archive.readUInt16LE(at + 10) === 8;
    // The limit counts for one entry at a time, and inflating beyond it throws. A stored entry is
    // a view into the archive's copy, not a buffer of its own.
    const data = isPacked ? inflateRawSync(packed, { maxOutputLength: MOST_UNPACKED }) : packed;
    files.set(archive.toString("utf8", at + 46, at + 46 + (name ?? 0)), data);
    at += 46 + (name ?? 0) + (extra ?? 0) + (comment ?? 0);
  }
  return files;
}
