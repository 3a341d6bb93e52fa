import { holdsOlder, type ListedLine } from "./lines";

const line: ListedLine = {
  id: "1",
  unit: { reference: "A1" },
  owner_name: "Salma",
  given_how: "BY_HAND",
  given_on: "2026-12-22",
  given_note: "",
  invitation: { paper_id: "p1", produced_at: "2026-12-21T09:00:00Z", language: "fr" },
  represented_by: null,
  proxy_scan_count: 0,
  debt_shown: null,
  isDue: false,
};

test.each<[string, Partial<ListedLine>, boolean]>([
  ["given after it was made", {}, false],
  ["given on the day on which it was made", { given_on: "2026-12-21" }, false],
  ["given before the paper that counts now", { given_on: "2026-12-20" }, true],
  ["given, and listed with those that are not", { isDue: true }, true],
  ["not given", { given_how: null, given_on: null, isDue: true }, false],
])("an invitation %s", (_, fields, older) => {
  expect(holdsOlder({ ...line, ...fields })).toBe(older);
});
