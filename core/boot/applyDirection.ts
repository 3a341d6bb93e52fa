import { forceRtl, isRtl } from "../device/direction";
import { keyValue } from "../device/keyValue";
import { oneByOne } from "../device/queue";
import { restartApp } from "../device/restart";
import type { Language } from "../format";

const KEY = "nelvo.direction-restart";

type Direction = "rtl" | "ltr";

const directionOf = (language: Language): Direction => (language === "ar" ? "rtl" : "ltr");

/** The marker holds the direction for which the app last restarted itself: it does so only once for each. */
function directionDecision(
  language: Language,
  laidOutRtl: boolean,
  marker: Direction | null,
): "none" | "restart" | "keep" {
  const wanted = directionOf(language);
  if ((wanted === "rtl") === laidOutRtl) return "none";
  return marker === wanted ? "keep" : "restart";
}

/** Nobody waits until the marker is gone, but it has to be before it is read or written again. */
const inTurn = oneByOne();

async function readMarker(): Promise<Direction | null> {
  try {
    const marker = await inTurn(() => keyValue.read(KEY));
    return marker === "rtl" || marker === "ltr" ? marker : null;
  } catch {
    return "rtl";
  }
}

/** Without the marker the app could restart for ever. */
const writeMarker = (direction: Direction) =>
  inTurn(() => keyValue.write(KEY, direction)).then(
    () => true,
    () => false,
  );

const deleteMarker = () => void inTurn(() => keyValue.remove(KEY)).catch(() => undefined);

let restarting = false;

/**
 * Lays the app out for a language, which takes a restart when the direction changes.
 * True when that restart is under way. `asked`: the user has just chosen the language.
 */
export async function applyDirection(
  language: Language,
  { asked = false }: { asked?: boolean } = {},
): Promise<boolean> {
  forceRtl(language === "ar");
  // Whatever the marker says, a layout that is right stays.
  const isRight = directionDecision(language, isRtl(), null) === "none";
  if (asked || isRight) deleteMarker();
  if (isRight || directionDecision(language, isRtl(), await readMarker()) !== "restart" || restarting)
    return false;
  restarting = true;
  restarting = (await writeMarker(directionOf(language))) && (await restartApp());
  return restarting;
}
