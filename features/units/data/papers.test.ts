import { api } from "@/core/api";
import { ReportFailed, statementFileId } from "./statement";
import { ExportFailed, unitsExportFileId } from "./unitsExport";

const get = jest.spyOn(api, "get");
const post = jest.spyOn(api, "post");
const answers = (...list: object[]) => {
  for (const answer of list) get.mockResolvedValueOnce(answer);
};
const pace = { every: 0, tries: 3 };

beforeEach(() => {
  get.mockReset();
  post.mockReset();
});

describe("a statement", () => {
  test("that is made at once is not asked for again", async () => {
    post.mockResolvedValueOnce({ id: "r1", status: "READY", file_id: "f1" });
    await expect(statementFileId("u1", "ar", { from: "", to: "2025-03-01" }, pace)).resolves.toBe("f1");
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
    answers({ id: "r1", status: "READY", file_id: null }, { id: "r1", status: "READY", file_id: "f1" });
    await expect(statementFileId("u1", "fr", {}, pace)).resolves.toBe("f1");
  });

  test.each([
    ["FAILED", "FAILED", 1],
    ["EXPIRED", "EXPIRED", 1],
    ["RUNNING", "TIMEOUT", 3],
  ])("that stays %s ends as %s", async (status, told, reads) => {
    post.mockResolvedValueOnce({ id: "r1", status: "QUEUED", file_id: null });
    get.mockResolvedValue({ id: "r1", status, file_id: null });
    await expect(statementFileId("u1", "fr", {}, pace)).rejects.toEqual(new ReportFailed(told));
    expect(get).toHaveBeenCalledTimes(reads);
  });
});

describe("the list of units as a file", () => {
  test("comes at once, or from the job that makes it", async () => {
    answers({ file: { id: "f1", content_type: "application/pdf" } });
    await expect(unitsExportFileId("pdf", "fr", { building: "b1" })).resolves.toBe("f1");
    expect(get.mock.calls[0]?.[1]).toEqual({ query: { building: "b1", format: "pdf", lang: "fr" } });

    answers({ job_id: "j1" }, { status: "RUNNING" }, { status: "SUCCEEDED", result: { file_id: "f2" } });
    await expect(unitsExportFileId("xlsx", "fr", {}, pace)).resolves.toBe("f2");
  });

  test("fails with its job", async () => {
    answers({ job_id: "j1" }, { status: "FAILED" });
    await expect(unitsExportFileId("xlsx", "fr", {}, pace)).rejects.toBeInstanceOf(ExportFailed);
  });
});
