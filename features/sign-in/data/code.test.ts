/*
 * Separators and letters fall away, and Arabic digits become Western ones.
 */
import { codeOf } from "./code";

test.each([
  ["12 34-567", "123456"],
  ["١٢٣٤٥٦", "123456"],
  ["code", ""],
])("a code typed as %p is %p", (typed, code) => expect(codeOf(typed)).toBe(code));
