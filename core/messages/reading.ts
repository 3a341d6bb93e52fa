import { type Language, ltr } from "../format";

/** Around a part that keeps its own reading order. */
const [ISOLATE, END] = ["\u2068", "\u2069"];
const ISOLATED = /[\u2066-\u2069]/;
/** As in an amount: the words after the number follow it as the sentence runs. */
const NUMBER_THEN_ARABIC = /^\P{L}*\d\P{L}*\s\p{Script=Arabic}/u;

/** A part of a line or sentence that is read by itself, whatever stands around it. */
export function isolate(part: string): string {
  if (ISOLATED.test(part)) return part;
  return NUMBER_THEN_ARABIC.test(part) ? ltr(part) : ISOLATE + part + END;
}

/** "2 / 3" says two of three in both languages. */
const SHARE = /^[\d\s]+\/[\d\s]+$/;

type Reading = {
  /** In a value: what the sentence around it would turn round or pull apart. */
  foreign: RegExp;
  /** In a text: what could make it run the wrong way, unless it begins with a letter of its own. */
  doubtful: RegExp;
  ownLetterFirst: RegExp;
  mark: string;
};

const READING: Record<Language, Reading> = {
  fr: {
    foreign: /\p{Script=Arabic}/u,
    doubtful: ISOLATED,
    ownLetterFirst: /^[^\p{L}\u2066-\u2069]*\p{Script=Latin}/u,
    mark: "\u200e",
  },
  ar: {
    // Latin words, signed numbers, and digits in groups, as in a phone. A plain number, date or time holds together.
    foreign: /\p{Script=Latin}|[-+]\d|\d[^\p{L}\d,.:/\u202f]\P{L}*\d/u,
    doubtful: /\p{Script=Arabic}|[\u2066-\u2069]|\d[ \u00a0]/u,
    ownLetterFirst: /^[^\p{L}\u2066-\u2069]*\p{Script=Arabic}/u,
    mark: "\u200f",
  },
};

/** A value as it may stand in any sentence of a language. */
export const within = (language: Language, value: string): string =>
  READING[language].foreign.test(value) ? isolate(value) : value;

/** "PNG، 10 ميغا": the number would join the Latin word, and stand before it. */
const NUMBER_AFTER_LATIN = /(?<=\p{Script=Latin}، )(?=\d)/gu;

/** A text runs as its first letter says: an Arabic sentence that begins with a Latin name would run the wrong way. */
export function inItsDirection(language: Language, text: string): string {
  if (language === "ar" && SHARE.test(text)) return ltr(text);
  const { doubtful, ownLetterFirst, mark } = READING[language];
  const ordered = text.replace(NUMBER_AFTER_LATIN, mark);
  return doubtful.test(text) && !ownLetterFirst.test(text) ? mark + ordered : ordered;
}
