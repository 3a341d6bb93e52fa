/*
 * Checks which typed texts count as floors, as nothing or as wrong.
 */
import { floorsOf } from "./names";

test.each([
  ["", null],
  [" 007 ", 7],
  ["0", 0],
  ["1.5", undefined],
  ["-1", undefined],
  ["1 2", undefined],
  ["٣", undefined],
])("the floors %j", (text, floors) => expect(floorsOf(text)).toBe(floors));
