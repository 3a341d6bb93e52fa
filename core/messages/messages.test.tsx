/*
 * Follows messages from the choice of a plural branch to the text on a screen. The first tests
 * hand literal messages to `writeMessage`; the later ones go through the hooks, which look texts
 * up in the catalogues. Those must be loaded for both languages before any hook runs. Expected
 * strings spell out no-break spaces and direction marks, since a wrong one would not show in the
 * output.
 */
import { render, renderHook, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Text } from "react-native";
import type { Language } from "../format";
import { I18nProvider, loadMessages, useLanguage, useMoment, useMoney, useT } from ".";
import { writeMessage } from "./write";

/**
 * Options for `renderHook`. Without the provider a hook would fall back to the context's default,
 * French.
 */
const within = (language: Language) => ({
  wrapper: ({ children }: { children: ReactNode }) => (
    <I18nProvider language={language}>{children}</I18nProvider>
  ),
});

beforeAll(async () => {
  await loadMessages("fr");
  await loadMessages("ar");
});

/**
 * Each branch has its own word, so the result tells which one was taken. The first three leave out
 * `#`, so no figure appears for 0, 1 and 2.
 */
const ARABIC = "{count, plural, zero {صفر} one {واحد} two {اثنان} few {# قليل} many {# كثير} other {# آخر}}";

// All three runs expect the same texts: neither the plural category nor the grouping of digits may
// depend on what the engine offers.
describe.each([
  ["as they are", (intl: typeof Intl) => intl],
  ["without plural rules", (intl: typeof Intl) => ({ ...intl, PluralRules: undefined })],
  ["missing altogether", () => undefined],
])("with the engine's own formats %s", (_name, change) => {
  // Read while the tests are being collected, before any `beforeAll` has replaced the global, so
  // each run starts from the real object and puts it back.
  const real = Intl;
  beforeAll(() => void Object.assign(globalThis, { Intl: change(real) }));
  afterAll(() => {
    globalThis.Intl = real;
  });

  // Past 2 the last two digits decide: 103 leaves 3 and is "few", while 102 leaves 2 and is
  // "other", because "two" is for exactly 2.
  test.each([
    [0, "صفر"],
    [1, "واحد"],
    [2, "اثنان"],
    [3, "3 قليل"],
    [103, "103 قليل"],
    [11, "11 كثير"],
    [99, "99 كثير"],
    [100, "100 آخر"],
    [102, "102 آخر"],
    [12300, "12\u202f300 آخر"],
  ])("Arabic counts %d", (count, text) => {
    expect(writeMessage(ARABIC, "ar", { count })).toBe(text);
  });

  // Zero falls under "one" in French, hence "0 lot". A branch written `=0` is looked up before the
  // category, so it wins when both would fit.
  test("French takes the exact branch first, and zero as one", () => {
    const lots = "{count, plural, one {# lot} other {# lots}}";
    expect([0, 1, 2].map((count) => writeMessage(lots, "fr", { count }))).toEqual([
      "0 lot",
      "1 lot",
      "2 lots",
    ]);
    const none = "{count, plural, =0 {aucun} one {# lot} other {# lots}} de {name}";
    expect(writeMessage(none, "fr", { count: 0, name: "Sara" })).toBe("aucun de Sara");
  });
});

// Only the chosen branch is written, so the missing `year` does no harm for "GIFT". Grouping
// starts at five digits: 2025 stays whole, 10000 is split.
test("a select without a branch for the value takes the other one; a year is not grouped, a count is", () => {
  const message = "{kind, select, YEAR {Année {year}} other {Autre}}";
  expect(writeMessage(message, "fr", { kind: "YEAR", year: 2025 })).toBe("Année 2025");
  expect(writeMessage("Tous · {count}", "fr", { count: 10000 })).toBe("Tous · 10\u202f000");
  expect(writeMessage(message, "fr", { kind: "GIFT" })).toBe("Autre");
});

test("a number written in a text keeps its groups in order from right to left", () => {
  expect(writeMessage("مبلغ من 0 إلى 100 000 درهم.", "ar")).toBe("مبلغ من 0 إلى 100\u202f000 درهم.");
});

// The spaces are replaced in the message before it is filled, so the values themselves are not
// touched.
test("no line begins with the end of a French sentence, or with a number without its sign", () => {
  expect(writeMessage("Chèque n° {number}", "fr", { number: "12" })).toBe("Chèque n°\u00a012");
  expect(writeMessage("« {name} » existe déjà :", "fr", { name: "A1" })).toBe(
    "«\u00a0A1\u00a0» existe déjà\u00a0:",
  );
});

// The wording belongs to the catalogue, so only the amount and the absence of leftover tags or
// braces are checked. "*5*" shows that the function receives text that is already filled in.
test("tags give way to what their function makes of the text", async () => {
  const { result } = await renderHook(() => useT("syndics.unitForm.history"), within("fr"));
  const plain = result.current.rich("balanceOwes", { amount: "5,00 DH", strong: (text) => text });
  expect(plain).toContain("5,00 DH");
  expect(plain).not.toMatch(/[<>{}]/);
  expect(result.current.rich("balanceOwes", { amount: "5", strong: (text) => `*${text}*` })).toContain("*5*");
});

// The Latin name is isolated and the sentence gets a right-to-left mark in front. The Arabic name
// already sets the direction, so nothing is added.
test("an Arabic sentence runs from the right, whatever the name it begins with", async () => {
  const { result } = await renderHook(() => useT("syndics.auth.addResidence.done"), within("ar"));
  expect(result.current("description", { name: "Al Yasmine" })).toMatch(/^\u200f\u2068Al Yasmine\u2069 /);
  expect(result.current("description", { name: "الياسمين" })).toMatch(/^الياسمين /);
});

// Only what the sentence could reorder is wrapped. In a signed amount that is the number alone, so
// the currency still follows it; a value that already carries isolates is not wrapped twice.
test.each<[language: Language, value: string | number, text: string]>([
  ["ar", "A-12", "أداء \u2068A-12\u2069 اليوم"],
  ["ar", "06 00 00 00 01", "أداء \u206806 00 00 00 01\u2069 اليوم"],
  ["ar", "-5,00\u00a0درهم", "أداء \u2066-5,00\u2069\u00a0درهم اليوم"],
  ["ar", "1\u202f234,50\u00a0درهم", "أداء 1\u202f234,50\u00a0درهم اليوم"],
  ["ar", "1 مارس 2025", "أداء 1 مارس 2025 اليوم"],
  ["ar", "عمارة B", "أداء \u2068عمارة B\u2069 اليوم"],
  ["ar", "\u2066A-12\u2069", "أداء \u2066A-12\u2069 اليوم"],
  ["ar", "فاطمة", "أداء فاطمة اليوم"],
  ["ar", 2025, "أداء 2025 اليوم"],
  ["fr", "فاطمة", "Payé \u2068فاطمة\u2069 ce jour"],
  ["fr", "-5,00\u00a0DH", "Payé -5,00\u00a0DH ce jour"],
])("in a sentence (%s) %j is read in its own order", (language, value, text) => {
  const message = { fr: "Payé {value} ce jour", ar: "أداء {value} اليوم" }[language];
  expect(writeMessage(message, language, { value })).toBe(text);
});

// "2 / 3" is kept from left to right as a whole, whereas "3 ← 5" gets the Arabic mark. After a
// Latin word and an Arabic comma, a number gets a mark of its own.
test("a text runs as its language does, also when all that it holds was put in", () => {
  expect(writeMessage("{from} ← {to}", "ar", { from: 3, to: 5 })).toBe("\u200f3 ← 5");
  expect(writeMessage("{seen} / {total}", "ar", { seen: 2, total: 3 })).toBe("\u20662 / 3\u2069");
  expect(writeMessage("{name} a payé", "fr", { name: "فاطمة" })).toMatch(/^\u200e\u2068/);
  expect(writeMessage("PDF أو Excel", "ar")).toBe("\u200fPDF أو Excel");
  expect(writeMessage("PDF أو Excel، 20 ميغا", "ar")).toBe("\u200fPDF أو Excel، \u200f20 ميغا");
  expect(writeMessage("Français", "ar")).toBe("Français");
});

// "toString" stands for the names that every object inherits: they must not pass for texts.
test("a text that is missing is the last word of its key, and codes can be asked for first", async () => {
  const { result } = await renderHook(() => useT("enums.paymentMethod"), within("fr"));
  const label = (code: string) => (result.current.has(code) ? result.current(code) : code);
  expect(label("BARTER")).toBe("BARTER");
  expect(result.current.has("toString")).toBe(false);
  const { result: mobile } = await renderHook(() => useT("mobile"), within("fr"));
  // The key type refuses unknown keys, so the cast is needed to try one.
  const t = mobile.current as unknown as (key: string) => string;
  expect(t("payment.status.REFUNDED")).toBe("REFUNDED");
});

function Samples() {
  const t = useT("mobile.tab");
  // 23:05 UTC on 30 June is already 00:05 on 1 July in `ZONE`; a date taken in UTC would show the
  // wrong day and month.
  const moment = useMoment().full("2025-06-30T23:05:00Z");
  return <Text>{[useLanguage(), t("more"), useMoney().full("12"), moment].join(" | ")}</Text>;
}

test("everything below the provider speaks its language", async () => {
  const { rerender } = await render(
    <I18nProvider language="fr">
      <Samples />
    </I18nProvider>,
  );
  screen.getByText("fr | Plus | 12,00\u00a0DH | 1 juillet 2025 à 00:05");
  // The same tree is drawn again with another language, so each hook has to follow the context.
  await rerender(
    <I18nProvider language="ar">
      <Samples />
    </I18nProvider>,
  );
  screen.getByText("ar | المزيد | 12,00\u00a0درهم | 1 يوليوز 2025 على الساعة 00:05");
});
