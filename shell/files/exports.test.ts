/*
 * Checks how the answer to an export becomes a file id: at once, after polling a job, or not at
 * all, with an error code. Each result queued on the mocked `get` serves one poll, and fake timers
 * move from poll to poll.
 */
import { ApiError, api, NETWORK_ERROR } from "@/core/api";
import { POLL_MS } from "../kits/poll";
import { exportFileId } from "./exports";

// The rest of the module stays real, as the tests need the true `ApiError` and `NETWORK_ERROR`.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));
const get = jest.mocked(api.get);

const QUEUED = { status: "QUEUED" };
const RUNNING = { status: "RUNNING" };
const done = (file_id?: string) => ({ status: "SUCCEEDED", result: { file_id } });
const failed = { status: "FAILED", error: { code: "TOO_MANY_ROWS", message: "…" } };

beforeEach(() => {
  jest.useFakeTimers();
  // Also drops the answers set by an earlier test, which would otherwise serve the next one.
  jest.resetAllMocks();
});

test.each([
  ["a file made at once", { file: { id: "f1", content_type: "application/pdf" } }, [], "f1"],
  ["a job that ends well", { job_id: "j1" }, [QUEUED, RUNNING, done("f2")], "f2"],
  ["a job that does not say how it stands yet", { job_id: "j1" }, [{}, done("f3")], "f3"],
  ["a job that fails", { job_id: "j1" }, [RUNNING, failed], "TOO_MANY_ROWS"],
  ["a job that ends in a way unknown to the app", { job_id: "j1" }, [{ status: "EXPIRED" }], "EXPIRED"],
  ["a job that made no file", { job_id: "j1" }, [done()], "EXPORT_NO_FILE"],
  ["a job with an empty file id", { job_id: "j1" }, [done("")], "EXPORT_NO_FILE"],
  ["neither file nor job", {}, [], "EXPORT_UNREADABLE"],
  ["nothing", null, [], "EXPORT_UNREADABLE"],
  ["a file without an id", { file: {} }, [], "EXPORT_UNREADABLE"],
])("%s", async (_case, answer, jobs, outcome) => {
  for (const job of jobs) get.mockResolvedValueOnce(job);
  // Not awaited yet, since the job only moves on with the timers below. The code of an error takes
  // the place of the id, so one column holds both outcomes.
  const ended = exportFileId(answer).catch(({ code }) => code);
  for (const index of jobs.keys()) {
    // One millisecond short of the interval no new poll may have gone out; the last one brings it.
    // With three answers, `get` stands at 0, 1 and 2 before each poll.
    await jest.advanceTimersByTimeAsync(POLL_MS - 1);
    expect(get).toHaveBeenCalledTimes(index);
    await jest.advanceTimersByTimeAsync(1);
  }
  expect(await ended).toBe(outcome);
  expect(get).toHaveBeenCalledTimes(jobs.length);
});

test("a job is followed however long it takes, also over a line that is gone for a moment", async () => {
  get.mockResolvedValue(RUNNING);
  const ended = exportFileId({ job_id: "j1" });
  await jest.advanceTimersByTimeAsync(30 * 60_000);
  // The first of the two intervals meets the lost line, the second the finished job.
  get.mockRejectedValueOnce(new ApiError({ status: 0, code: NETWORK_ERROR })).mockResolvedValue(done("f1"));
  await jest.advanceTimersByTimeAsync(2 * POLL_MS);
  expect(await ended).toBe("f1");

  // Unlike a lost line, a 404 ends the wait at the first poll.
  get.mockRejectedValue(new ApiError({ status: 404, code: "NOT_FOUND" }));
  const gone = exportFileId({ job_id: "j1" }).catch(({ code }) => code);
  await jest.advanceTimersByTimeAsync(POLL_MS);
  expect(await gone).toBe("NOT_FOUND");
});
