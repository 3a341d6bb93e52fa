/*
 * Puts a date or time question in the shared store and gives a promise that settles once
 * answerDateDialog runs.
 */
import type * as phone from "./dateDialog";
import { answerDateDialog, type DateDialog, inOrder, openingDay, useDateDialog } from "./dateDialogStore";

export { answerDateDialog, type ClockTime, type DateDialog, useDateDialog } from "./dateDialogStore";

/** A newer question takes the place of one that was never answered. */
const ask = (shown: DateDialog) =>
  new Promise<string | null>((answer) => {
    // Must come first: after the next line, it would take the new question away and answer that
    // one with null.
    answerDateDialog(null);
    useDateDialog.setState({ shown, answer });
  });

export const pickDate: typeof phone.pickDate = (question) => {
  const ordered = inOrder(question);
  return ask({ mode: "date", ...ordered, value: openingDay(ordered) });
};

export const pickTime: typeof phone.pickTime = (question) => ask({ mode: "time", ...question });
