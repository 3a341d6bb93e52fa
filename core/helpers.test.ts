/*
 * Checks small helpers on fixed input: keys for form submissions, sums of amounts, calendar steps,
 * contact links, the server's origin and the phone's user agent. Most cases call the functions
 * directly; the user agent needs the phone's data mocked before its module is loaded.
 */
import { add, compare, isPositive, subtract } from "./amounts";
import { smsUrl, telUrl, whatsappUrl } from "./contact";
import { addDays, addMonths, daysBetween, monthTitle } from "./days";
import { phoneUserAgent, resolveApiOrigin } from "./settings";
import { submissionKeys } from "./submission";

test("a form keeps its key as long as its body stays, and never takes an old one again", () => {
  const keyOf = submissionKeys();
  const [first, again, changed, back] = [{ a: 1 }, { a: 1 }, { a: 2 }, { a: 1 }].map(keyOf);
  expect(again).toBe(first);
  // Five calls give four keys: the repeated body keeps its key though it is another object, the
  // return to the first body gets a new one, and a second `submissionKeys()` doesn't share the
  // first one's.
  expect(new Set([first, changed, back, submissionKeys()({ a: 1 })]).size).toBe(4);
});

test("amounts add up to the cent", () => {
  expect(add("0.10", "0.20", "-1000000000000000.05")).toBe("-999999999999999.75");
  expect(add()).toBe("0.00");
  expect(subtract("0.05", "0.10")).toBe("-0.05");
  // As text, 10 would sort before 9.50, so `compare` has to go by value.
  expect(["10", "9.50", "-3"].sort(compare)).toEqual(["-3", "9.50", "10"]);
  expect(["0.01", "0.00", "-5.00", null].map(isPositive)).toEqual([true, false, false, false]);
  expect(() => add("1.005")).toThrow("Not an amount: 1.005");
});

test.each([
  ["2020-01-31", 1, "2020-02-29"],
  ["2026-05-31", 1, "2026-06-30"],
  ["2029-08-31", 6, "2030-02-28"],
  ["2032-02-29", 48, "2036-02-29"],
  ["2020-12-31", 60, "2025-12-31"],
])("%s and %d months later is %s", (day, months, later) => {
  expect(addMonths(day, months)).toBe(later);
});

test("days are counted on the calendar, whatever the clocks do", () => {
  expect(addDays("2024-02-28", 2)).toBe("2024-03-01");
  expect(addDays("2025-01-01", -1)).toBe("2024-12-31");
  expect(daysBetween("2025-01-31", "2025-01-01")).toBe(-30);
  expect(daysBetween("2025-03-01", "2025-04-01T08:00:00Z")).toBe(31);
  expect([monthTitle("2025-03", "fr"), monthTitle("2025-03", "ar")]).toEqual(["Mars 2025", "مارس 2025"]);
});

test("a phone number becomes a link without its spaces", () => {
  const phone = "+212 6 00-00-00-01";
  expect([telUrl(phone), smsUrl(phone)]).toEqual(["tel:+212600000001", "sms:+212600000001"]);
  expect(whatsappUrl(phone)).toMatch(/\/212600000001$/);
});

// An explicit origin wins and loses its spaces and trailing slashes. Otherwise the address that
// served the app is taken with port 8000, or localhost for abc.exp.direct and for no host at all.
test.each([
  [" https://api.test// ", "x:8081", "https://api.test"],
  ["", "192.168.1.5:8081", "http://192.168.1.5:8000"],
  [null, "exp://[fe80::1]:8081/path", "http://[fe80::1]:8000"],
  [null, "abc.exp.direct:80", "http://localhost:8000"],
  [null, undefined, "http://localhost:8000"],
])("a developer's app with the origin %j, served from %s, calls %s", (explicit, hostUri, origin) => {
  expect(resolveApiOrigin({ isDevelopment: true, explicit, hostUri })).toBe(origin);
});

test("the phone's model names itself without breaking the header", () => {
  jest.isolateModules(() => {
    // `doMock` isn't hoisted, so it must run before the `require`. Brackets delimit a comment in
    // the header, so those around 2024 have to go.
    jest.doMock("./device/phone", () => ({ phone: { system: "34", model: "Galaxy A05 (2024)" } }));
    expect(require("./settings").phoneUserAgent("1.4.0")).toBe(
      "Nelvo-Mobile/1.4.0 (Android 34; Galaxy A05 2024)",
    );
    jest.doMock("./device/phone", () => ({ phone: { system: "34", model: null } }));
  });
  expect(phoneUserAgent("1.4.0")).toMatch(/^Nelvo-Mobile\/1\.4\.0 \(Android /);
});
