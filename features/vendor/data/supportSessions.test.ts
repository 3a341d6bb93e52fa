import { minutesOf, type SupportSession } from "./supportSessions";

test.each([
  ["10:22:29", 22],
  ["10:22:30", 23],
  // Still open: how long it may last.
  [null, 60],
  // A clock that was set back.
  ["09:58:00", 0],
])("a visit from 10:00 that ended at %s lasts %p minutes", (end, minutes) => {
  const session = {
    started_at: "2026-03-05T10:00:00Z",
    ended_at: end && `2026-03-05T${end}Z`,
    expires_at: "2026-03-05T11:00:00Z",
  } as SupportSession;
  expect(minutesOf(session)).toBe(minutes);
});
