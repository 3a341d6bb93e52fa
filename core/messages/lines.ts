import { isRtl } from "../device/direction";
import { isolate } from "./reading";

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

/** Things of one kind, such as the references of several units, as they may stand in a sentence. */
export const inList = (...items: readonly Part[]): string => join(items, isRtl() ? "، " : ", ");

/** What stands alone, such as a reference: its groups of digits would change places in Arabic. */
export const byItself = (value: string): string =>
  isRtl() && !ARABIC.test(value) ? RIGHT_TO_LEFT + isolate(value) : value;
