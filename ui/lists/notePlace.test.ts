/*
 * Checks the choice of line with a note of 50 in a room of 200: 90 + 60 + 50 just fits.
 */
import { notePlace } from "./notePlace";

test.each<[string, number[][], number]>([
  ["beside the first line", [[90, 60], [50]], 0],
  ["beside the second, where the first is full", [[90, 90], [100]], 1],
  [
    "never beside a part of a line that wraps",
    [
      [120, 100],
      [180, 50],
    ],
    -1,
  ],
])("a note stands %s", (_where, written, place) => {
  expect(notePlace(written, 50, 200)).toBe(place);
});
