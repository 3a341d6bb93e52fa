/*
 * Pins down how amounts, numbers, phones, days and times are read and written, mostly as tables of
 * input and expected text. The text functions are called directly. The clock tests replace the
 * global `Intl` and load their own copy of the clock module inside `isolateModules`, so nothing
 * that the module keeps from one case can answer for the next. The real `Intl` has to be put back
 * afterwards, because later tests share the global.
 */
import {
  balanceState,
  dayIn,
  formatDate,
  formatMoney,
  formatNumber,
  formatPhone,
  formatTime,
  ltr,
  parseMoneyInput,
  todayIn,
  typedPhone,
  unsigned,
} from ".";
import { moroccoOffset } from "./morocco";

const CASABLANCA = "Africa/Casablanca";
const HOUR = 3_600_000;

// Rounding works on the digits, half away from zero: 999.995 has a 5 in the third place, so 99999
// hundredths become 100000 and the carry gives 1 000,00. A result of nothing but zeros loses its
// minus, as -0.004 does. The last amount has more digits than a float holds exactly.
test.each([
  ["1234.5", "1\u202f234,50"],
  ["999.995", "1\u202f000,00"],
  ["-2.675", "-2,68"],
  ["-0.004", "0,00"],
  [" 7.1 ", "7,10"],
  ["0012", "12,00"],
  ["-1234567.005", "-1\u202f234\u202f567,01"],
  ["90071992547409931.10", "90\u202f071\u202f992\u202f547\u202f409\u202f931,10"],
])("the amount %s reads %s", (amount, text) => {
  expect(formatMoney(amount, "fr", { currency: false })).toBe(text);
});

test("an amount ends with the currency in the language's own script", () => {
  expect(formatMoney("5", "fr")).toBe("5,00\u00a0DH");
  expect(formatMoney("5", "ar")).toBe("5,00\u00a0درهم");
});

test.each(["+5.00", "1e3", "1 000.00", "", ".5", "5."])("%j is no decimal", (text) => {
  expect(() => formatMoney(text, "fr")).toThrow(`Not a decimal: ${text}`);
});

// Without `decimals` the places are counted from the text, so 3.50 keeps its zero. With "auto",
// grouping starts at five digits.
test.each([
  [1234, {}, "1234"],
  [12345, {}, "12\u202f345"],
  ["3.50", {}, "3,50"],
  ["1234", { group: "always" }, "1\u202f234"],
  ["12345", { group: "never" }, "12345"],
  ["2.5", { decimals: 0 }, "3"],
  ["-0.4", { decimals: 0 }, "0"],
  ["2", { decimals: 2 }, "2,00"],
] as const)("the number %j with %j reads %s", (value, options, text) => {
  expect(formatNumber(value, "ar", options)).toBe(text);
});

// Exactly three digits after the last separator may mean thousands, so 12.345 is refused. 12,5000
// has four and passes: two are kept and the rest are zeros.
test.each([
  ["1 234,5", "1234.50"],
  ["1 500", "1500.00"],
  ["1\u202f234\u00a0567", "1234567.00"],
  ["0.5", "0.50"],
  ["1.50", "1.50"],
  ["12,5000", "12.50"],
  ["1,500", null],
  ["0,500", null],
  ["١٫٥٠٠", null],
  ["1.500", null],
  ["-1.500", null],
  ["12 345.000", null],
  ["1.500,50", null],
  ["1,500.50", null],
  ["12.345", null],
  ["٣٥٠", "350.00"],
  ["۱۲,۵", "12.50"],
  ["٢٥٠٫٥", "250.50"],
  ["١.٥٠٠", null],
  ["١٬٥٠٠", null],
  ["\u20661\u202f234,50\u2069", "1234.50"],
  ["1 234,50 DH", null],
  ["007,1", "7.10"],
  ["5.", "5.00"],
  ["-0", "0.00"],
  ["-3,2", "-3.20"],
  ["+5", null],
  [",5", null],
  ["1,2,3", null],
  ["12a", null],
  ["", null],
])("typing %j gives the amount %s", (typed, amount) => {
  expect(parseMoneyInput(typed)).toBe(amount);
});

test("in a sentence a number keeps its order, and the Arabic currency follows it", () => {
  expect(ltr("06 12")).toBe("\u206606 12\u2069");
  expect(ltr(ltr("06 12"))).toBe(ltr("06 12"));
  // The isolate closes before the space that precedes an Arabic word, so only -5,00 is held in its
  // order.
  expect(ltr(formatMoney("-5", "ar"))).toBe("\u2066-5,00\u2069\u00a0درهم");
});

test.each([
  ["+212 (0)6 61 55 66 78", "+212 6 61 55 66 78"],
  ["\u202a+212 661-556678\u202c", "+212 661-556678"],
  ["(0)661", "(0)661"],
])("of the phone %j that was pasted, %s stays", (pasted, typed) => {
  expect(typedPhone(pasted)).toBe(typed);
});

test("a signed balance tells who owes", () => {
  expect(["-12.00", "-0.00", "0.50", "0"].map(balanceState)).toEqual(["owes", "zero", "advance", "zero"]);
  expect(unsigned("-12.00")).toBe("12.00");
});

// Only +212 with exactly nine digits after it is written in pairs; ten digits, or a number typed
// from 06, come out as they are dialled.
test.each([
  ["+212 6 00 00 00 01", "06 00 00 00 01"],
  ["+212-600000001", "06 00 00 00 01"],
  ["06 00 00 00 01", "0600000001"],
  ["+33 1 00 00 00 01", "+33100000001"],
  ["+2126000000012", "+2126000000012"],
  ["+212 (0)6 61 55 66 78", "06 61 55 66 78"],
  ["00 33 (0) 1 00 00 00 01", "0033100000001"],
  ["+٢١٢ ٦ ٠٠ ٠٠ ٠٠ ٠١", "06 00 00 00 01"],
])("the phone %s reads %s", (phone, text) => {
  expect(formatPhone(phone)).toBe(text);
});

test("a day in its four forms", () => {
  const day = "2025-03-01";
  expect(formatDate(day, "fr")).toBe("01/03/2025");
  expect(formatDate(day, "fr", "long")).toBe("1 mars 2025");
  expect(formatDate(day, "ar", "long")).toBe("1 مارس 2025");
  expect(formatDate(day, "fr", "weekday")).toBe("samedi 1 mars 2025");
  expect(formatDate("2025-03", "fr", "month")).toBe("mars 2025");
  expect(() => formatDate("2025-03-01T10:00:00Z", "fr")).toThrow("Not a date: 2025-03-01T10:00:00Z");
  expect(() => formatDate("2025", "fr", "month")).toThrow("Not a month: 2025");
});

/** Noon in UTC is one o'clock in Morocco, but noon in Ramadan and since the reform of September 2026. */
const NOONS = [
  ["2025-02-10T12:00:00Z", "13:00"],
  ["2025-03-15T12:00:00Z", "12:00"],
  ["2026-07-01T12:00:00.123456+00:00", "13:00"],
  ["2026-12-01T12:00:00Z", "12:00"],
  ["2010-01-05T12:00:00Z", "12:00"],
] as const;

// A London formatter would read 12:00 on 10 February 2025 where 13:00 is expected, so a
// formatter's answer can't simply be taken.
describe.each([
  ["of this machine", () => Intl],
  ["of a phone without any", () => undefined],
  ["of a phone whose zone data is years old", () => oldIntl()],
])("with the time zones %s", (_name, intl) => {
  const real = Intl;
  afterEach(() => {
    globalThis.Intl = real;
  });

  test("the wall clock in Casablanca follows every change of the rule", () => {
    jest.isolateModules(() => {
      const clock: typeof import("./clock") = require("./clock");
      Object.assign(globalThis, { Intl: intl() });
      expect(NOONS.map(([instant]) => clock.formatTime(instant, "fr", CASABLANCA))).toEqual(
        NOONS.map(([, time]) => time),
      );
      expect(clock.dayIn("2025-06-30T23:30:00Z", CASABLANCA)).toBe("2025-07-01");
      expect(clock.dayIn("2025-03-15T23:30:00Z", CASABLANCA)).toBe("2025-03-15");
    });
  });
});

/** Morocco at UTC all year but in summer, as before October 2018. */
function oldIntl() {
  // Kept under its own name: once the replacement is global, `Intl.DateTimeFormat` inside it would
  // call itself without end.
  const real = Intl;
  return {
    DateTimeFormat: function DateTimeFormat(locale: string, options: Intl.DateTimeFormatOptions) {
      return new real.DateTimeFormat(locale, { ...options, timeZone: "Europe/London" });
    },
  };
}

/** As if Morocco had moved its clock once more since this app was made. */
const newRule = (at: number) => (at > Date.parse("2027-01-01") ? HOUR : moroccoOffset(at));
/**
 * An hour ahead before 25 October 2026 even in Ramadan, when Morocco isn't, so it can match
 * Morocco's offset at one instant and differ at another.
 */
const london = (at: number) => (at < Date.parse("2026-10-25") ? HOUR : 0);

// The last column is how many formatters get built: none in the first case, where the phone's
// offset and the built-in table are the same function.
test.each([
  ["in Morocco tells its time without a formatter", moroccoOffset, "2026-12-01T12:00:00Z", "12:00", 0],
  ["that knows a newer rule is believed", newRule, "2027-02-01T12:00:00Z", "13:00", 1],
  ["abroad that agrees by chance is not", london, "2027-02-01T12:00:00Z", "13:00", 1],
])("a phone %s", (_name, phone, instant, time, formatters) => {
  const real = Intl;
  // `getTimezoneOffset` counts minutes and is negative east of UTC, so an hour ahead gives -60. A
  // `function` is needed for `this`, the date that is asked.
  const offset = jest.spyOn(Date.prototype, "getTimezoneOffset").mockImplementation(function (this: Date) {
    return -phone(this.getTime()) / 60_000;
  });
  const DateTimeFormat = jest.fn(() => ({
    formatToParts: (at: number) => {
      // Shifting the instant and reading it as UTC gives the wall clock: 12:00 on 1 February 2027
      // plus an hour splits into 2027, 02, 01, 13, 00, 00.
      const values = new Date(at + newRule(at)).toISOString().split(/\D/);
      return ["year", "month", "day", "hour", "minute", "second"].map((type, place) => ({
        type,
        value: values[place],
      }));
    },
  }));
  jest.isolateModules(() => {
    const clock: typeof import("./clock") = require("./clock");
    Object.assign(globalThis, { Intl: { DateTimeFormat } });
    expect(clock.formatTime(instant, "fr", CASABLANCA)).toBe(time);
    expect(DateTimeFormat).toHaveBeenCalledTimes(formatters);
  });
  globalThis.Intl = real;
  offset.mockRestore();
});

test("midnight is 00, and a day stays the day that it is", () => {
  expect(formatTime("2025-06-30T23:05:07Z", "fr", CASABLANCA, { seconds: true })).toBe("00:05:07");
  expect(dayIn("2025-06-30", CASABLANCA)).toBe("2025-06-30");
  expect(todayIn("Asia/Tokyo", new Date("2025-06-30T15:00:00Z"))).toBe("2025-07-01");
  // An unknown zone doesn't throw: the answer is 1 July, as in Morocco at 00:30, while UTC still
  // has 30 June.
  expect(todayIn("Africa/Atlantis", new Date("2025-06-30T23:30:00Z"))).toBe("2025-07-01");
  expect(() => dayIn("yesterday", CASABLANCA)).toThrow("Not an instant: yesterday");
});
