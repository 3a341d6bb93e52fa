import { fieldsOf, type Held, isAlike, isSameIn, same, wrongFields } from "./draft";
import type { AnyWay } from "./howToSend";

/** A request without an answer: the record that it went out over, and what that holds if it arrived. */
export type Lost<Draft> = Pick<Held<Draft>, "now" | "draft">;

type Pressed<Draft> = {
  /** The form as the user saw it when they pressed. */
  shown: Held<Draft>;
  /** The same, now that its record was read again. */
  read: Held<Draft>;
  lost?: Lost<Draft>;
  way: Pick<AnyWay<Draft>, "unchanged" | "leaves" | "issues">;
  body: object;
};

/**
 * What a press of a form does that changes a record: it sends; it is done already; it first shows what a colleague has
 * changed; or it says that there is nothing to save.
 */
export function decide<Draft extends object>({
  shown,
  read,
  lost,
  way: { unchanged, leaves, issues },
  body,
}: Pressed<Draft>): "send" | "done" | "show" | "unchanged" {
  const { now, draft, seen } = read;
  const isNews = !isSameIn(now, shown.now);
  if (leaves && isNews && isSameIn({ ...now, ...leaves }, now)) return "done";
  if (unseen(read, lost).length) return "show";
  // The whole record goes out, or away.
  if (unchanged === null || leaves !== undefined) return isSameIn(draft, shown.draft) ? "send" : "show";

  const typed = fieldsOf(seen);
  const isHeld = typed.length
    ? typed.every((name) => same(draft[name], seen[name]))
    : lost && isSameIn(lost.draft, now);
  if (isHeld) return "done";
  if (!typed.length || !fieldsOf(body).length) return isNews ? "show" : "unchanged";
  // What the user typed may no longer fit the rest.
  return isNews && wrongFields(issues).length ? "show" : "send";
}

/** Where the user typed, and the record holds neither what they know of nor what they have sent. */
export const unseen = <Draft extends object>({ now, seen }: Held<Draft>, lost?: Lost<Draft>) =>
  fieldsOf(seen).filter(
    (name) => !isAlike(seen[name], now[name]) && !(lost && isAlike(lost.draft[name], now[name])),
  );

/** The record holds something that only this request has put there, as far as anybody can tell: it arrived. */
export const hasArrived = <Draft extends object>({ now: before, draft }: Lost<Draft>, now: Draft): boolean =>
  fieldsOf(now).some((name) => !isAlike(before[name], now[name]) && isAlike(draft[name], now[name]));
