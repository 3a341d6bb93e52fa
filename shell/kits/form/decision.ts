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
  way: Pick<AnyWay<Draft>, "sendsAll" | "leaves" | "issues">;
  body: object;
  /**
   * There was something to save, though nothing is left to send: a mandate was to end today, and a colleague has ended it
   * today; or the user has typed what a colleague had put there. "Nothing has changed" would be no answer to that.
   */
  isDue?: boolean;
};

/**
 * What a press of a form does that changes a record: it sends; it is done already; it first shows what a colleague has
 * changed; or it says that there is nothing to save.
 */
export function decide<Draft extends object>({
  shown,
  read,
  lost,
  way: { sendsAll, leaves, issues },
  body,
  isDue,
}: Pressed<Draft>): "send" | "done" | "show" | "unchanged" {
  const { now, draft, seen } = read;
  const isNews = !isSameIn(now, shown.now);
  if (leaves && isNews && isSameIn({ ...now, ...leaves }, now)) return "done";
  if (unseen(read, lost).length) return "show";
  // The user has put back what the lost request has changed: nothing would take it back.
  const isBack = (name: keyof Draft) => !(name in seen) && !isAlike(shown.draft[name], now[name]);
  if (arrived(lost, now).some(isBack)) return "show";
  // The whole record goes out, or away.
  if (sendsAll || leaves !== undefined) return isSameIn(draft, shown.draft) ? "send" : "show";

  const isTyped = fieldsOf(seen).length > 0;
  if (isTyped ? isRecorded(read) : lost && isSameIn(lost.draft, now)) return "done";
  if (!isTyped || !fieldsOf(body).length) return isNews ? "show" : isDue ? "done" : "unchanged";
  // What the user typed may no longer fit the rest.
  return isNews && wrongFields(issues).length ? "show" : "send";
}

/** The record has come to hold all that the user typed. */
export const isRecorded = <Draft extends object>({ now, draft, seen }: Held<Draft>): boolean =>
  fieldsOf(seen).length > 0 &&
  fieldsOf(seen).every((name) => same(draft[name], seen[name]) && isAlike(draft[name], now[name]));

/** Where the user typed, and the record holds neither what they know of nor what they have sent. */
export const unseen = <Draft extends object>({ now, seen }: Held<Draft>, lost?: Lost<Draft>) => {
  const own = arrived(lost, now);
  return fieldsOf(seen).filter((name) => !isAlike(seen[name], now[name]) && !own.includes(name));
};

/** The fields that hold what only this request has put there, as far as anybody can tell. */
export const arrived = <Draft extends object>(lost: Lost<Draft> | undefined, now: Draft) =>
  fieldsOf(now).filter(
    (name) => lost && !isAlike(lost.now[name], now[name]) && isAlike(lost.draft[name], now[name]),
  );
