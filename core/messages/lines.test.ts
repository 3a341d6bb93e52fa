/*
 * Pins the exact strings, invisible direction marks included, that the line helpers build for
 * lists, labels, addresses and names. The app's direction is their only outside input, so `isRtl`
 * is a mock here, and a test sets it before it calls a helper. The helpers ask for it on each
 * call, which lets one test change direction halfway.
 */
import { isRtl } from "../device/direction";
import { above, asAppRuns, byItself, inAddress, inLine, inList, labelled, numbered } from "./lines";

// Jest lifts this call above the imports, so the helpers receive the mock as well.
jest.mock("../device/direction", () => ({ isRtl: jest.fn() }));

// Two kept parts with one Arabic letter between them are enough to wrap both; a part left alone
// gets no marks, even from the right.
test.each<[rtl: boolean, parts: (string | false | null | undefined)[], line: string]>([
  [false, ["Espèces", null, "", false, undefined, "23/12/2026"], "Espèces · 23/12/2026"],
  [false, ["فاطمة", "Étage 2"], "\u200e\u2068فاطمة\u2069 · \u2068Étage 2\u2069"],
  [true, ["A10", "Omar"], "\u200f\u2068A10\u2069 · \u2068Omar\u2069"],
  [true, [null, "Omar"], "Omar"],
  [false, [], ""],
])("a line runs as the app does, whatever it begins with (from the right: %p, %p)", (rtl, parts, line) => {
  jest.mocked(isRtl).mockReturnValue(rtl);
  expect(inLine(...parts)).toBe(line);
});

test("a list has the comma of its language", () => {
  jest.mocked(isRtl).mockReturnValue(true);
  expect(inList("A10", "A11")).toBe("\u200f\u2068A10\u2069، \u2068A11\u2069");
  jest.mocked(isRtl).mockReturnValue(false);
  expect(inList("A10", "A11")).toBe("A10, A11");
});

// The date holds Arabic letters, so it comes back unchanged.
test("a reference keeps its groups of digits in order from the right", () => {
  jest.mocked(isRtl).mockReturnValue(true);
  expect(byItself("88 120 MR")).toBe("\u200f\u206888 120 MR\u2069");
  expect(byItself("12 مارس 2026")).toBe("12 مارس 2026");
});

// Each line is a function because the table is built before the mock has its value.
test.each<[rtl: boolean, what: string, line: () => string, written: string]>([
  [false, "a value", () => labelled("Pays", "Maroc"), "Pays\u00a0: Maroc"],
  [true, "a value", () => labelled("البلد", "المغرب"), "البلد: المغرب"],
  [true, "a Latin value", () => labelled("البلد", "Maroc"), "البلد: \u2068Maroc\u2069"],
  [true, "a Latin name above a text", () => above("Otis", "يبقى."), "\u200f\u2068Otis\u2069\nيبقى."],
  [true, "a number in groups", () => numbered("الوصل", "2026-14"), "الوصل \u20682026-14\u2069"],
  [true, "an address that nobody gave", () => inAddress("", null), ""],
  [true, "a Latin address", () => inAddress("12, rue X", "Rabat"), "\u200f\u206812, rue X, Rabat\u2069"],
  [
    true,
    "an Arabic address",
    () => inAddress("زنقة 3", "الرباط"),
    "\u200f\u2068زنقة 3\u2069، \u2068الرباط\u2069",
  ],
  [true, "opening hours", () => asAppRuns("9:00 – 18:00"), "\u200f9:00 – 18:00"],
])("what is put together keeps its order (from the right: %p, %s)", (rtl, _what, line, written) => {
  jest.mocked(isRtl).mockReturnValue(rtl);
  expect(line()).toBe(written);
});
