import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { formatTime, type IsoDay } from "../format";
import { onReset } from "../session/resets";
import { type ClockTime, type DateQuestion, inOrder, openingDay, ZONE } from "./dateDialogStore";

export { answerDateDialog, type ClockTime, type DateDialog, useDateDialog } from "./dateDialogStore";

onReset(() => {
  for (const mode of ["date", "time"] as const) DateTimePickerAndroid.dismiss(mode).catch(() => undefined);
});

const two = (number: number) => String(number).padStart(2, "0");

const dayOf = (date: Date): IsoDay =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** The dialog thinks in the phone's own zone: noon is the same day in all of them. */
const noonOf = (day: IsoDay) => new Date(`${day}T12:00:00`);

/** The system's calendar; null when it was closed without a choice. */
export const pickDate = (question: DateQuestion): Promise<IsoDay | null> => {
  const { value, min, max } = inOrder(question);
  return new Promise((resolve) =>
    DateTimePickerAndroid.open({
      mode: "date",
      value: noonOf(openingDay({ value, min, max })),
      minimumDate: min ? noonOf(min) : undefined,
      maximumDate: max ? noonOf(max) : undefined,
      onValueChange: (_event, date) => resolve(dayOf(date)),
      onDismiss: () => resolve(null),
      onError: () => resolve(null),
    }),
  );
};

/**
 * The system's clock; null when it was closed without a choice. The dialog and the script know the phone's zone from
 * different tables, which may be an hour apart: both count in the one zone that has no rules.
 */
export const pickTime = ({ value }: { value?: ClockTime }): Promise<ClockTime | null> =>
  new Promise((resolve) =>
    DateTimePickerAndroid.open({
      mode: "time",
      is24Hour: true,
      timeZoneName: "GMT",
      value: new Date(`2000-01-01T${value ?? formatTime(new Date(), "fr", ZONE)}:00Z`),
      onValueChange: (_event, time) => resolve(time.toISOString().slice(11, 16)),
      onDismiss: () => resolve(null),
      onError: () => resolve(null),
    }),
  );
