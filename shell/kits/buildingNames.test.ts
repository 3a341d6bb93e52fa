/*
 * Checks that a building's title gets the word for building just once, and that sentences get the
 * name without it.
 */
import { bareName, buildingTitle } from "./buildingNames";

test.each([
  ["B", "Immeuble", "Immeuble B"],
  ["immeuble B", "Immeuble", "immeuble B"],
  ["Immeuble B", "العمارة", "Immeuble B"],
  ["عمارة النخيل", "Immeuble", "عمارة النخيل"],
])("the building %p under the word %p is titled %p", (name, word, title) => {
  expect(buildingTitle(name, word)).toBe(title);
});

// The word is cut only before a space and more text, so "Immeuble" alone stays.
test.each([
  ["Immeuble B", "B"],
  ["عمارة النخيل", "النخيل"],
  ["Les Palmiers", "Les Palmiers"],
  ["Immeuble", "Immeuble"],
  ["Immeubles du port", "Immeubles du port"],
])("a sentence about the building %p calls it %p", (name, bare) => {
  expect(bareName(name)).toBe(bare);
});
