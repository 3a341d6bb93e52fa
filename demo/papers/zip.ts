import { crc32, deflateRawSync } from "node:zlib";

/** A zip archive of text files. */
export function zip(files: Record<string, string>): Uint8Array {
  const parts: Buffer[] = [];
  const index: Buffer[] = [];
  let start = 0;
  for (const [name, text] of Object.entries(files)) {
    const path = Buffer.from(name);
    const data = Buffer.from(text);
    const packed = deflateRawSync(data);
    // From the version needed to the length of the extra field: the same in both headers.
    const facts = Buffer.alloc(26);
    facts.writeUInt16LE(20, 0);
    facts.writeUInt16LE(8, 4);
    facts.writeUInt16LE(0x21, 8);
    facts.writeUInt32LE(crc32(data), 10);
    facts.writeUInt32LE(packed.length, 14);
    facts.writeUInt32LE(data.length, 18);
    facts.writeUInt16LE(path.length, 22);
    parts.push(Buffer.from("PK\x03\x04"), facts, path, packed);

    const place = Buffer.alloc(14);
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
