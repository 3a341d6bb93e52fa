/*
 * Tests which paper of a kind is current, how papers are sorted, and which page is read next while
 * one may be missing. The casts let papers and the assembly carry just the fields that matter
 * here.
 */
import type { Assembly } from "./assemblies";
import { type AssemblyPaper, currentPaper, nextPapers, type PaperKind, sortPapers } from "./papers";

const paper = (id: string, kind: PaperKind, produced_at = "2026-01-01T09:00:00Z", replaced = false) =>
  ({ id, kind, produced_at, replaced }) as AssemblyPaper;

test("the newest paper that stands is the current one, and the units' own invitations are left out", () => {
  const papers = [
    paper("list", "ATTENDANCE_LIST"),
    paper("unit", "INVITATION"),
    paper("old", "MONEY_OUT", "2026-01-01T09:00:00Z"),
    paper("new", "MONEY_OUT", "2026-01-02T09:00:00Z"),
    paper("replaced", "MONEY_OUT", "2026-01-03T09:00:00Z", true),
  ];
  expect(currentPaper(papers, "MONEY_OUT")?.id).toBe("new");
  expect(currentPaper(papers, "MONEY_IN")).toBeUndefined();
  // The sort is stable, so the three of one kind keep their given order, the replaced one
  // included.
  expect(sortPapers(papers).map(({ id }) => id)).toEqual(["old", "new", "replaced", "list"]);
});

describe("of an assembly with 300 units, beside whose invitations there are two papers,", () => {
  // Of the 302 listed, 300 belong to units, so reading stops once two other kinds were seen,
  // provided that INVITATIONS is among them.
  const assembly = { counts: { count: 300 }, invitations_produced_at: "2026-01-01T09:00:00Z" } as Assembly;
  const units = paper("unit", "INVITATION");
  const file = paper("file", "INVITATIONS");
  const money = paper("money", "MONEY_IN");
  const pages = (...all: AssemblyPaper[][]) =>
    all.map((results) => ({ results, count: 302, page: 1, total_pages: 4 }));

  // Four pages are read in the order 1, 4, 2, 3: after two pages 2 / 2 + 1 gives 2, after three 4
  // - 1 gives 3.
  test.each([
    ["the other end is read, even when nothing is known to be missing", pages([file, money]), 4],
    ["both ends are enough when they hold all", pages([file, units], [units, money]), undefined],
    ["the search for one goes on from both ends to the middle", pages([file, units], [units]), 2],
    ["and on", pages([file, units], [units], [units]), 3],
    ["to the last page", pages([file], [units], [units], [units]), undefined],
    [
      "the file of the invitations has to be somewhere",
      pages([money], [paper("list", "ATTENDANCE_LIST")]),
      2,
    ],
  ])("%s", (_, read, next) => {
    expect(nextPapers(read, assembly)).toBe(next);
  });
});
