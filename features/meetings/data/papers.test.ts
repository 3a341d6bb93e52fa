import { type AssemblyPaper, currentPaper, type PaperKind, sortPapers } from "./papers";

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
  expect(sortPapers(papers).map(({ id }) => id)).toEqual(["old", "new", "replaced", "list"]);
});
