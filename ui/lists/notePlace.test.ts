import { notePlace } from "./notePlace";

test.each<[string, number[][], { line: number; after: number } | null]>([
  ["beside the first line", [[90, 60], [50]], { line: 0, after: 2 }],
  ["beside the second, where the first is full", [[90, 90], [100]], { line: 1, after: 1 }],
  ["beside the first part of a line that wraps", [[120, 100]], { line: 0, after: 1 }],
  ["beside the last part of a line that wraps", [[180, 100]], { line: 0, after: 2 }],
  ["where a line can hand on a fact", [[100, 90], [190]], { line: 0, after: 1 }],
  ["where only the second can hand on a fact", [[190], [100, 90]], { line: 1, after: 1 }],
  ["after all lines, when each is full", [[190], [180]], null],
])("a note stands %s", (_where, written, place) => {
  expect(notePlace(written, 50, 200)).toEqual(place);
});
