/*
 * Checks dayWord across the end of a month and of a year, for tomorrow and for two days back.
 */
import { dayWord } from "./notifications";

test.each([
  ["2026-03-01", "2026-03-01", "today"],
  ["2026-02-28", "2026-03-01", "yesterday"],
  ["2025-12-31", "2026-01-01", "yesterday"],
  ["2026-03-02", "2026-03-01", undefined],
  ["2026-02-27", "2026-03-01", undefined],
])("%s, seen on %s, is %s", (day, today, word) => expect(dayWord(day, today)).toBe(word));
