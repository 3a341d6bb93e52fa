import { fieldsOf, type Held, isAlike, isSameRecord, same } from "./draft";

/** A request without an answer: the record that it went out over, and what that holds if it arrived. */
export type Lost<Draft> = Pick<Held<Draft>, "now" | "draft">;

type Pressed<Draft> = {
  /** The form as the user saw it when they pressed. */
  shown: Held<Draft>;
  /** The same, now that its record was read again. */
  read: Held<Draft>;
  lost?: Lost<Draft>;
  /** All that is in sight is sent, whether the user typed it or not. */
  isWhole?: boolean;
  /** What the record holds afterwards, where that isn't the draft; null where it is gone. */
  leaves?: object | null;
  /** What was typed makes no difference to what is sent. */
  isEmpty?: boolean;
  /** What was typed no longer goes with the rest. */
  isWrong?: boolean;
};

/**
 * What a press of a form does that changes a record: it sends; it is done already; it first shows what a colleague has
 * changed; or it says that there is nothing to save.
 */
export function decide<Draft extends object>(
  pressed: Pressed<Draft>,
): "send" | "done" | "show" | "unchanged" {
  const { shown, read, lost, isWhole, leaves, isEmpty, isWrong } = pressed;
  const { now, draft, seen } = read;
  const isNews = !isSameRecord(now, shown.now);
  if (leaves && isNews && isSameRecord({ ...now, ...leaves }, now)) return "done";
  if (unseen(read, lost).length) return "show";
  if (isWhole || leaves !== undefined) return isSameRecord(draft, shown.draft) ? "send" : "show";

  const typed = fieldsOf(seen);
  const isHeld = typed.length
    ? typed.every((name) => same(draft[name], seen[name]))
    : !!lost && isSameRecord(lost.draft, now);
  if (isHeld) return "done";
  if (!typed.length || isEmpty) return isNews ? "show" : "unchanged";
  return isNews && isWrong ? "show" : "send";
}

/** Where the user typed, and the record holds neither what they know of nor what they have sent. */
export const unseen = <Draft extends object>({ now, seen }: Held<Draft>, lost?: Lost<Draft>) =>
  fieldsOf(seen).filter(
    (name) => !isAlike(seen[name], now[name]) && !(lost && isAlike(lost.draft[name], now[name])),
  );

/** The record holds something that only this request has put there, as far as anybody can tell: it arrived. */
export const hasArrived = <Draft extends object>({ now: before, draft }: Lost<Draft>, now: Draft): boolean =>
  fieldsOf(now).some((name) => !isAlike(before[name], now[name]) && isAlike(draft[name], now[name]));
