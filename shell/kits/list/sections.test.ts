/*
 * Checks that rows are cut where the title changes, not gathered by title.
 */
import { sectionsOf } from "./sections";

test("a title that comes back after another one opens a section of its own", () => {
  const days = ["2026-03-02", "2026-03-02", "2026-03-01", "2026-03-02"];
  const sections = sectionsOf(days, (day) => day);
  expect(sections.map(({ data }) => data.length)).toEqual([2, 1, 1]);
  // The keys start with the section's position: 0-2026-03-02 and 2-2026-03-02 differ.
  expect(new Set(sections.map(({ key }) => key)).size).toBe(3);
});
