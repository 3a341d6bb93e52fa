import * as hb from "harfbuzzjs";

/**
 * Numbers stand under each other everywhere in the app, so the digits are of equal width without being asked. The
 * Latin face draws that set like program code: a struck zero, a one on a foot. These two take their usual shape,
 * centred. Returns the glyph of each digit.
 */
export function quietDigits(font, tables) {
  const shaper = new hb.Font(new hb.Face(new hb.Blob(new Uint8Array(font))));
  const glyphOf = (digit, features) => {
    const buffer = new hb.Buffer();
    buffer.addText(digit);
    buffer.guessSegmentProperties();
    hb.shape(shaper, buffer, features);
    return buffer.getGlyphInfos()[0].codepoint;
  };
  const equalGlyph = (digit) => glyphOf(digit, [new hb.Feature("tnum", 1)]);
  const glyphs = glyphsOf(tables);
  const metrics = tables.get("hmtx");
  for (const digit of ["0", "1"]) {
    const usual = glyphOf(digit, []);
    const equal = equalGlyph(digit);
    const shift = Math.round((metrics.readUInt16BE(equal * 4) - metrics.readUInt16BE(usual * 4)) / 2);
    glyphs[equal] = shifted(usual, glyphs[usual], shift);
    metrics.writeInt16BE(glyphs[equal].readInt16BE(2), equal * 4 + 2);
  }
  writeGlyphs(tables, glyphs);
  return new Map([..."0123456789"].map((digit) => [digit.charCodeAt(0), equalGlyph(digit)]));
}

const MOVED_BY_WORDS = 0x0003;

/** A glyph that is another one, moved sideways. */
function shifted(id, glyph, shift) {
  const composite = Buffer.alloc(18);
  composite.writeInt16BE(-1, 0);
  glyph.copy(composite, 2, 2, 10);
  for (const side of [2, 6]) composite.writeInt16BE(glyph.readInt16BE(side) + shift, side);
  composite.writeUInt16BE(MOVED_BY_WORDS, 10);
  composite.writeUInt16BE(id, 12);
  composite.writeInt16BE(shift, 14);
  return composite;
}

function glyphsOf(tables) {
  const [places, outlines] = [tables.get("loca"), tables.get("glyf")];
  const long = tables.get("head").readInt16BE(50) === 1;
  const at = (i) => (long ? places.readUInt32BE(i * 4) : places.readUInt16BE(i * 2) * 2);
  return Array.from({ length: tables.get("maxp").readUInt16BE(4) }, (_, i) =>
    outlines.subarray(at(i), at(i + 1)),
  );
}

function writeGlyphs(tables, glyphs) {
  const whole = glyphs.map((glyph) => Buffer.concat([glyph, Buffer.alloc((4 - (glyph.length % 4)) % 4)]));
  const places = Buffer.alloc((glyphs.length + 1) * 4);
  let offset = 0;
  for (const [i, glyph] of whole.entries()) {
    offset += glyph.length;
    places.writeUInt32BE(offset, (i + 1) * 4);
  }
  tables.set("glyf", Buffer.concat(whole));
  tables.set("loca", places);
  tables.get("head").writeInt16BE(1, 50);
  const limits = tables.get("maxp");
  // Composite glyphs: at least one part, one level deep.
  for (const field of [28, 30]) limits.writeUInt16BE(Math.max(1, limits.readUInt16BE(field)), field);
}
