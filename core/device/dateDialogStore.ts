import { create } from "zustand";
import { type IsoDay, todayIn } from "../format";
import { onReset } from "../session/resets";

/** A time of day on a 24-hour clock: "09:30". */
export type ClockTime = string;

export type DateQuestion = { value?: IsoDay; min?: IsoDay; max?: IsoDay };

/** Every residence is there, whatever clock the phone is set to. */
export const ZONE = "Africa/Casablanca";

/**
 * The phone's calendar doesn't open when its first day is after its last. That happens to whoever starts next week and
 * leaves today: they choose among the days between, and the form says what is wrong with theirs.
 */
export const inOrder = ({ value, min, max }: DateQuestion): DateQuestion =>
  min && max && min > max ? { value, min: max, max: min } : { value, min, max };

/** The day that the calendar opens at: the field's own, else today, or the nearest day that may be chosen. */
export function openingDay({ value, min, max }: DateQuestion): IsoDay {
  if (value) return value;
  const today = todayIn(ZONE);
  if (max && today > max) return max;
  return min && today < min ? min : today;
}

export type DateDialog =
  ({ mode: "date"; value: IsoDay } & DateQuestion) | { mode: "time"; value?: ClockTime };

type Waiting = { shown: DateDialog | null; answer: (value: string | null) => void };

/** The question that waits for an answer, where the system draws no date dialog. */
export const useDateDialog = create<Waiting>(() => ({ shown: null, answer: () => undefined }));

/** Takes the dialog away with what was chosen, or null. */
export function answerDateDialog(value: string | null): void {
  const { answer } = useDateDialog.getState();
  useDateDialog.setState({ shown: null, answer: () => undefined });
  answer(value);
}

onReset(() => answerDateDialog(null));
