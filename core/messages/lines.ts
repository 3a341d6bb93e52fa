import { isRtl } from "../device/direction";
import { inItsDirection, isolate, within } from "./reading";

const ARABIC = /[\u0590-\u08FF]/;
const [LEFT_TO_RIGHT, RIGHT_TO_LEFT] = ["\u200e", "\u200f"];

type Part = string | false | null | undefined;

function join(parts: readonly Part[], between: string): string {
  const kept = parts.filter((part): part is string => typeof part === "string" && part !== "");
  const line = kept.join(between);
  if (kept.length < 2 || !(isRtl() || ARABIC.test(line))) return line;
  return (isRtl() ? RIGHT_TO_LEFT : LEFT_TO_RIGHT) + kept.map(isolate).join(between);
}

/**
 * What stands side by side in one line; missing parts take no room. The line runs as the app does and each part as
 * its own first letter says: otherwise a Latin name and the date after it change places in Arabic.
 */
export const inLine = (...parts: readonly Part[]): string => join(parts, " · ");

/** The same, each on a line of its own. That runs as its own first letter says. */
export const onLines = (...parts: readonly Part[]): string => parts.filter(Boolean).join("\n");

/** Things of one kind, such as the references of several units, as they may stand in a sentence. */
export const inList = (...items: readonly Part[]): string => join(items, isRtl() ? "، " : ", ");

/** What stands alone, such as a reference: its groups of digits would change places in Arabic. Nothing stays nothing. */
export const byItself = (value: string): string =>
  isRtl() && value !== "" && !ARABIC.test(value) ? RIGHT_TO_LEFT + isolate(value) : value;

/** An address runs as its own letters do. */
export const inAddress = (...parts: readonly Part[]): string =>
  parts.some((part) => part && ARABIC.test(part))
    ? inList(...parts)
    : byItself(parts.filter(Boolean).join(", "));

function beside(name: string, mark: string, value: string): string {
  const language = isRtl() ? "ar" : "fr";
  return inItsDirection(language, `${name}${mark} ${within(language, value)}`);
}

/** What a sheet is about, on a line above what it says of it. That runs as the app does, whatever the name begins with. */
export function above(name: string, text: string): string {
  const language = isRtl() ? "ar" : "fr";
  return inItsDirection(language, `${within(language, name)}\n${text}`);
}

/** What something is called, and what it says: "Pays : Maroc". Arabic has no space before the colon. */
export const labelled = (name: string, value: string): string =>
  beside(name, isRtl() ? ":" : "\u00a0:", value);

/** A word with its number or amount: "Reçu 2026-14". */
export const numbered = (word: string, value: string): string => beside(word, "", value);

/** What has no letter of its own, such as opening hours, runs as the app does: from the right, the first hour first. */
export const asAppRuns = (text: string): string =>
  isRtl() && !/\p{L}/u.test(text) ? RIGHT_TO_LEFT + text : text;
