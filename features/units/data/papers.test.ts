/*
 * Checks how a statement and an export of units arrive at the id of their file, with the API
 * replaced by spies. A statement is posted once and then asked for until it has a file, fails or
 * takes too long. Fake timers let the waiting pass at once, so work that waits has to go through
 * `ended`.
 */
import { api, isUnanswered } from "@/core/api";
import { makingStatement, ReportFailed } from "./statement";
import { makingUnitsExport } from "./unitsExport";

const get = jest.spyOn(api, "get");
const post = jest.spyOn(api, "post");

// The spies are shared by all tests, so answers and calls left from one must not reach the next.
beforeEach(() => {
  jest.useFakeTimers();
  get.mockReset();
  post.mockReset();
});

/** What becomes of it, however long it takes. */
async function ended(work: Promise<string>) {
  // The catch is attached before the clock moves, so a failure on the way is already handled; the
  // error comes back as a value to compare.
  const end = work.catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(200_000);
  return end;
}

describe("a statement", () => {
  // Gives back a function that does the work. Calling that same function again is another try for
  // the same statement.
  const make = () => makingStatement("u1", "ar", { from: "", to: "2025-03-01" });

  test("that is made at once is not asked for again", async () => {
    post.mockResolvedValueOnce({ id: "r1", status: "READY", file_id: "f1" });
    await expect(ended(make()())).resolves.toBe("f1");
    expect(post.mock.calls[0]?.[1]?.body).toEqual({
      unit_id: "u1",
      format: "PDF",
      language: "ar",
      to: "2025-03-01",
    });
    expect(get).not.toHaveBeenCalled();
  });

  test("is waited for until its file is there", async () => {
    post.mockResolvedValueOnce({ id: "r1", status: "QUEUED", file_id: null });
    // READY without a file id is not the end yet: one more read follows.
    get.mockResolvedValueOnce({ id: "r1", status: "READY", file_id: null });
    get.mockResolvedValueOnce({ id: "r1", status: "READY", file_id: "f1" });
    await expect(ended(make()())).resolves.toBe("f1");
  });

  test.each(["FAILED", "EXPIRED"])("that ends as %s has failed", async (status) => {
    post.mockResolvedValueOnce({ id: "r1", status: "QUEUED", file_id: null });
    get.mockResolvedValue({ id: "r1", status, file_id: null });
    await expect(ended(make()())).resolves.toEqual(new ReportFailed(status));
    // One read is enough, as a state that can't lead to a file stops the waiting.
    expect(get).toHaveBeenCalledTimes(1);
  });

  test("that takes too long says so, and the next try waits on for the same one", async () => {
    // These answers are not `Once`, because the number of reads before giving up is not fixed
    // here.
    post.mockResolvedValue({ id: "r1", status: "QUEUED", file_id: null });
    get.mockResolvedValue({ id: "r1", status: "RUNNING", file_id: null });
    const file = make();
    expect(isUnanswered(await ended(file()))).toBe(true);
    get.mockResolvedValue({ id: "r1", status: "READY", file_id: "f1" });
    await expect(ended(file())).resolves.toBe("f1");
    // The second try went on with report r1 instead of ordering another.
    expect(post).toHaveBeenCalledTimes(1);
  });
});

test("the list of units is exported as it is filtered", async () => {
  get.mockResolvedValueOnce({ file: { id: "f1", content_type: "application/pdf" } });
  await expect(ended(makingUnitsExport("pdf", "fr", { building: "b1" })())).resolves.toBe("f1");
  expect(get.mock.calls[0]?.[1]).toEqual({ query: { building: "b1", format: "pdf", lang: "fr" } });
});
