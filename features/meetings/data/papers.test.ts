import { ApiError, api, TIMEOUT } from "@/core/api";
import { type AssemblyPaper, currentPaper, type PaperKind, produce, sortPapers } from "./papers";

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

const LOST = new ApiError({ status: 0, code: TIMEOUT });

test("a paper whose answer was lost is asked for again with the same key, the next one with another", async () => {
  const keys: unknown[] = [];
  const answers = [LOST, {}, {}];
  jest.spyOn(api, "post").mockImplementation(async (_path, ...[options]) => {
    keys.push(options?.idempotencyKey);
    const answer = answers.shift();
    if (answer instanceof Error) throw answer;
    return answer;
  });
  await expect(produce("1", "money-in", "fr")).rejects.toBe(LOST);
  await produce("1", "money-in", "fr");
  await produce("1", "money-in", "fr");
  expect(keys[1]).toBe(keys[0]);
  expect(keys[2]).not.toBe(keys[0]);
});
