/*
 * Checks with which values the date and time dialogs open, on the phone through the mocked Android
 * picker and in a browser through the store behind its dialog. The clock is set to a moment when
 * the day in UTC and the day in Morocco differ.
 */
import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { pickDate, pickTime } from "./dateDialog";
import * as browser from "./dateDialog.web";

test.each([
  ["09:30", "09:30"],
  // Nothing chosen yet: the time in Morocco.
  [undefined, "00:40"],
])("the time %s opens the clock at %s, whatever zone the phone is set to", async (value, shown) => {
  // Morocco is an hour ahead of UTC on this date, so 23:40 there is already 00:40 on 2 June.
  jest.useFakeTimers({ now: new Date("2025-06-01T23:40:00Z") });
  const open = jest.mocked(DateTimePickerAndroid.open);
  const picked = pickTime({ value });
  const [props] = open.mock.lastCall ?? [];
  // The time travels as GMT on a fixed day, so the zone of the phone can't shift it on the way in
  // or out.
  expect(props).toMatchObject({ timeZoneName: "GMT", value: new Date(`2000-01-01T${shown}:00Z`) });
  const chosen = new Date("2000-01-01T17:45:00Z");
  props?.onValueChange?.({ nativeEvent: { timestamp: chosen.getTime(), utcOffset: 0 } }, chosen);
  await expect(picked).resolves.toBe("17:45");
});

// Without a value the calendar opens today, moved into the limits: a max of 20 May pulls it back,
// a min of 1 July pushes it on.
test.each([
  [{ value: "2025-03-05", min: "2025-01-01", max: "2025-12-31" }, "2025-03-05"],
  // Already the next day in Morocco.
  [{ value: "" }, "2025-06-02"],
  [{ value: "", min: "2025-06-02", max: "2026-06-02" }, "2025-06-02"],
  [{ value: "", min: "2000-01-01", max: "2025-06-02" }, "2025-06-02"],
  [{ value: "", max: "2025-05-20" }, "2025-05-20"],
  [{ value: "", min: "2025-07-01" }, "2025-07-01"],
])("the calendar of %j opens at %s, on the phone and in a browser", (question, shown) => {
  jest.useFakeTimers({ now: new Date("2025-06-01T23:40:00Z") });
  void pickDate(question);
  const [props] = jest.mocked(DateTimePickerAndroid.open).mock.lastCall ?? [];
  // Noon in the phone's own zone keeps a good distance from midnight on both sides, so the day
  // stays the one that was meant.
  expect(props?.value).toEqual(new Date(`${shown}T12:00:00`));
  void browser.pickDate(question);
  expect(browser.useDateDialog.getState().shown).toMatchObject({ value: shown });
});

test("the calendar opens for a first day after the last one, too: the phone's would refuse", () => {
  const question = { value: "2025-06-02", min: "2025-06-09", max: "2025-06-02" };
  void pickDate(question);
  // The two limits change places, so the earlier day is the minimum.
  expect(jest.mocked(DateTimePickerAndroid.open).mock.lastCall?.[0]).toMatchObject({
    minimumDate: new Date("2025-06-02T12:00:00"),
    maximumDate: new Date("2025-06-09T12:00:00"),
  });
  void browser.pickDate(question);
  expect(browser.useDateDialog.getState().shown).toMatchObject({ min: "2025-06-02", max: "2025-06-09" });
});
