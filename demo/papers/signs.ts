import bidiFactory from "bidi-js";
import { type Language, ltr } from "@/core/format";

const bidi = bidiFactory();

/** Its letters, and the comma after a Latin name. */
const ARABIC = /\p{Script_Extensions=Arabic}/u;
const LATIN = /\p{Script=Latin}/u;

/** A text runs as its paper does; one without a sign of the paper's script stands alone and runs its own way. */
const directionOf = (text: string, paper: Language) =>
  ARABIC.test(text) && (paper === "ar" || !LATIN.test(text)) ? "rtl" : "ltr";

/** A letter with its marks, as it is drawn; lam and alef are drawn as one. */
const SIGN = /ل\p{M}*[آأإا]\p{M}*|.\p{M}*/gsu;
/** Marks that say how a text runs. */
const UNSEEN = /^[\u061c\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/;

const JOINING = /^[\p{Script=Arabic}ـ]/u;
/** Letters that don't reach for the next one. */
const APART = /^[ءآأؤإاةدذرزژوٱ]|^ل\p{M}*[آأإا]/u;

const isJoined = (one = "", next = "") =>
  JOINING.test(one) && JOINING.test(next) && !APART.test(one) && !next.startsWith("ء");

/** The number of a receipt or a day: beside Arabic, its parts would change places. */
const NUMBER = /(?<![\p{L}\d-])\d+(?:-\d+)+(?![\p{L}\d-])/gu;

export interface Sign {
  text: string;
  /** An Arabic letter looks otherwise where it holds on to the one before or after it. */
  joinsBefore: boolean;
  joinsAfter: boolean;
}

/** The signs of a line in the order in which they stand on the paper, from left to right. */
export function signsInSight(text: string, paper: Language): Sign[] {
  const line = text.replace(NUMBER, ltr);
  const { levels } = bidi.getEmbeddingLevels(line, directionOf(line, paper));
  const mirrored = bidi.getMirroredCharactersMap(line, levels);
  const found = [...line.matchAll(SIGN)];
  let signs = found.map(({ 0: text, index }, at) => ({
    text: mirrored.get(index) ?? text,
    joinsBefore: isJoined(found[at - 1]?.[0], text),
    joinsAfter: isJoined(text, found[at + 1]?.[0]),
    level: levels[index] ?? 0,
  }));
  // What runs the other way is turned round, from the innermost on.
  for (let level = Math.max(0, ...levels); level > 0; level -= 1) {
    const stretches: (typeof signs)[] = [];
    for (const sign of signs) {
      const last = stretches.at(-1);
      if (last?.[0] && last[0].level >= level && sign.level >= level) last.unshift(sign);
      else stretches.push([sign]);
    }
    signs = stretches.flat();
  }
  return signs.filter(({ text }) => !UNSEEN.test(text));
}
