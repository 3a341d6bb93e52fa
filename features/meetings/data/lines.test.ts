import { holdsOlder } from "./lines";

const invitation = { paper_id: "p1", produced_at: "2026-12-21T12:00:00Z", language: "fr" } as const;

test.each([
  ["after it was made", "2026-12-23", false],
  ["on the day on which it was made", "2026-12-21", false],
  ["before the one that counts now was made", "2026-12-20", true],
])("an invitation handed over %s", (_, given_on, older) => {
  expect(holdsOlder({ given_how: "BY_HAND", given_on, invitation })).toBe(older);
});
