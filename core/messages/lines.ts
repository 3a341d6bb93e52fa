import { isRtl } from "../device/direction";

const ARABIC = /[\u0590-\u08FF]/;
const [LEFT_TO_RIGHT, RIGHT_TO_LEFT] = ["\u200e", "\u200f"];
/** Around a part that keeps its own reading order. */
const [ISOLATE, END] = ["\u2068", "\u2069"];

/**
 * What stands side by side in one line; missing parts take no room. The line runs as the app does and each part as
 * its own first letter says: otherwise a Latin name and the date after it change places in Arabic.
 */
export function inLine(...parts: readonly (string | false | null | undefined)[]): string {
  const kept = parts.filter((part) => typeof part === "string" && part !== "");
  const line = kept.join(" · ");
  if (kept.length < 2 || !(isRtl() || ARABIC.test(line))) return line;
  return (isRtl() ? RIGHT_TO_LEFT : LEFT_TO_RIGHT) + kept.map((part) => ISOLATE + part + END).join(" · ");
}
