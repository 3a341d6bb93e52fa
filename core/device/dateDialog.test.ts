import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { pickTime } from "./dateDialog";

test.each([
  ["09:30", "09:30"],
  // Nothing chosen yet: the time in Morocco.
  [undefined, "00:40"],
])("the time %s opens the clock at %s, whatever zone the phone is set to", async (value, shown) => {
  jest.useFakeTimers({ now: new Date("2025-06-01T23:40:00Z") });
  const open = jest.mocked(DateTimePickerAndroid.open);
  const picked = pickTime({ value });
  const [props] = open.mock.lastCall ?? [];
  expect(props).toMatchObject({ timeZoneName: "GMT", value: new Date(`2000-01-01T${shown}:00Z`) });
  const chosen = new Date("2000-01-01T17:45:00Z");
  props?.onValueChange?.({ nativeEvent: { timestamp: chosen.getTime(), utcOffset: 0 } }, chosen);
  await expect(picked).resolves.toBe("17:45");
});
