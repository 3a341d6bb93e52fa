import { yearlyAmountOf, yearsOffered } from "./amounts";
import { correctionAmount } from "./corrections";
import { floorsOf } from "./names";
import { type EditedType, typeAmountWrong, typeBody } from "./typeDraft";
import type { UnitTypeRecord } from "./unitTypes";

test.each([
  ["", null],
  [" 007 ", 7],
  ["0", 0],
  ["1.5", undefined],
  ["-1", undefined],
  ["1 2", undefined],
  ["٣", undefined],
])("the floors %j", (text, floors) => expect(floorsOf(text)).toBe(floors));

test("a year that was charged is no longer offered", () => {
  expect(yearsOffered(2026)).toEqual([2027, 2028, 2029, 2030, 2031]);
  expect(yearsOffered(2026, true)[0]).toBe(2026);
});

test.each([
  ["credit", "100", "100.00"],
  ["debit", "1 250,5", "-1250.50"],
  ["debit", "0", null],
  ["credit", "-3", null],
] as const)("a %s of %j", (direction, text, amount) => {
  expect(correctionAmount(direction, text)).toBe(amount);
});

const type = { id: "1", name: "Cave", name_ar: "" } as UnitTypeRecord;
const edited = (amount: string | null): EditedType => ({ type, year: 2027, amount });

test.each([
  ["a new type needs an amount", null, "", true],
  ["zero is one", null, "0", false],
  ["a negative one is none", null, "-5", true],
  ["a type without one may stay without", edited(null), " ", false],
  ["one that has an amount keeps one", edited("12.50"), "", true],
])("%s", (_what, type, text, wrong) => expect(typeAmountWrong(type, text)).toBe(wrong));

test("the amount of a type goes along only where it is new and may be set", () => {
  const draft = { name: " Cave ", nameAr: "", amount: "12,5" };
  const names = { name: "Cave", name_ar: "" };
  expect(typeBody(draft, edited("12.50"), true)).toEqual(names);
  expect(typeBody(draft, edited("13.00"), false)).toEqual(names);
  expect(typeBody(draft, edited("13.00"), true)).toEqual({ ...names, default_amount: "12.50" });
  expect(typeBody(draft, null, false)).toEqual({ ...names, default_amount: "12.50" });
  expect(yearlyAmountOf("douze")).toBeNull();
});
