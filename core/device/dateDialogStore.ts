import { create } from "zustand";
import type { IsoDay } from "../format";

/** A time of day on a 24-hour clock: "09:30". */
export type ClockTime = string;

export type DateQuestion = { value?: IsoDay; min?: IsoDay; max?: IsoDay };

export type DateDialog = ({ mode: "date" } & DateQuestion) | { mode: "time"; value?: ClockTime };

type Waiting = { shown: DateDialog | null; answer: (value: string | null) => void };

/** The question that waits for an answer, where the system draws no date dialog. */
export const useDateDialog = create<Waiting>(() => ({ shown: null, answer: () => undefined }));

/** Takes the dialog away with what was chosen, or null. */
export function answerDateDialog(value: string | null): void {
  const { answer } = useDateDialog.getState();
  useDateDialog.setState({ shown: null, answer: () => undefined });
  answer(value);
}
