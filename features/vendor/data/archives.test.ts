/*
 * Checks which unit `sizeParts` picks on both sides of its limits, and how it rounds.
 */
import { sizeParts } from "./archives";

const MB = 1024 * 1024;

// The unit is chosen before rounding: one byte under a megabyte is 1023.999 kb, shown as 1024 kb.
// Above gb there is no further unit, hence 3072 gb.
test.each([
  [512, 0.5, "kb"],
  [MB - 1, 1024, "kb"],
  [MB, 1, "mb"],
  [1.5 * MB, 1.5, "mb"],
  [3 * MB * MB, 3072, "gb"],
])("%d bytes are %d %s", (bytes, n, unit) => expect(sizeParts(bytes)).toEqual({ unit, n }));
