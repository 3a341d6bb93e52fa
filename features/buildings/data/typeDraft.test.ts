/*
 * Checks when the amount typed for a unit type is wrong, and when it is sent along with the names.
 */
import { yearlyAmountOf } from "@/features/units/data/amounts";
import { type EditedType, typeAmountWrong, typeBody } from "./typeDraft";
import type { UnitTypeRecord } from "./unitTypes";

const type = { id: "1", name: "Cave", name_ar: "" } as UnitTypeRecord;
const edited = (amount: string | null): EditedType => ({ type, year: 2027, amount });

// Null stands for a new type; `edited(null)` is an existing one without an amount.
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
  // "12,5" is read as 12.50, the amount already held, so it is left out. `toEqual` treats an
  // undefined `default_amount` as absent.
  expect(typeBody(draft, edited("12.50"), true)).toEqual(names);
  expect(typeBody(draft, edited("13.00"), false)).toEqual(names);
  expect(typeBody(draft, edited("13.00"), true)).toEqual({ ...names, default_amount: "12.50" });
  // For a new type the amount goes along even without the right to change amounts.
  expect(typeBody(draft, null, false)).toEqual({ ...names, default_amount: "12.50" });
  expect(yearlyAmountOf("douze")).toBeNull();
});
